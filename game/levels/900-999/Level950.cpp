/*
 * A door flaps in a loop while the bolt still hangs at the cloud. The first pull at the bolt or
 * tap on the cloud runs Drop, which lets it fall to the ground. From there it can be carried to
 * the doorway, and Bolt shuts the door for good.
 */
#include "game/levels/framework/Level.h"

// The missing bolt hangs in the sky: it's a bolt of lightning.
class Level950 : public LevelBase {
    PIECE(Node, cloud, bolt, ground, doorway, door, shut);
    PIECE(Person, grandpa);
    PIECES(Person, family, 2);
    PIECES(Node, sparks, 3);
    PIECES(Node, steam, 3);
    bool loose = false;

    void Start() override {
        WhenTapped(cloud, [this] { Drop(); });
        WhenTaken(bolt, [this] { if (!loose) Drop(); });
        WhenBrought(bolt, doorway, [this] { Win(Bolt()); });
        WhenPressed(door, [this] { Hold(); });
        Flap();
    }

    Routine Flap() {
        while (!IsOver()) {
            co_await Wait(1.4f);
            // Things may have changed during the wait. Going back to the loop's condition either
            // ends the flapping or waits another round.
            if (IsOver() || door->IsHeld()) continue;
            co_await door->ScaleTo({0.35f, 1}, 0.4f);
            co_await Wait(0.5f);
            Play("door");
            co_await door->ScaleTo({1, 1}, 0.15f);
        }
    }

    void Hold() {
        door->ScaleTo({1, 1}, 0.15f);
        Say(family[0], "Ah, that's better. Don't let go!");
    }

    // Whoever pulls at it only breaks it off.
    Routine Drop() {
        // The flag is set by the very call that reads it, so the bolt falls once and later taps
        // get the answer.
        if (std::exchange(loose, true)) co_return Say(cloud, "Rumble? That was my last one.");
        Lock lock(bolt);
        bolt->LetGo();
        Play("thunder");
        bolt->StopPlaying();
        // The ground becomes its home first, so GoHome below makes it fall there instead of flying
        // back up.
        bolt->SetHome(ground->position);
        cloud->TurnTo(-12, 0.4f);
        co_await bolt->GoHome();
    }

    Routine Bolt() {
        // Flap may have left the door narrowed to 0.35, so it's closed before the bolt slides in.
        door->ScaleTo({1, 1}, 0.15f);
        co_await bolt->SeatOn(shut);
        Play("electric");
        for (Node& spark : sparks) spark.PopIn();
        co_await Wait(0.8f);
        for (Person& eater : family) eater.SetFace("smiling-face-with-smiling-eyes");
        grandpa->SetFace("face-savoring-food");
        for (Node& cloudlet : steam) cloudlet.FadeIn(0.5f);
        Say(grandpa, "And the soup's hot again!");
        co_await Wait(1);
    }
};
LEVEL(Level950);
