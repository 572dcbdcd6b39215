/*
 * The hiccups fly from the customer's mouth to the sleeper's throat and back until the price board
 * frightens him. Frighten then sends them across one last time and looks whether the jar is at the
 * throat. If so, Shave wins; if not, the sleeper has caught them and the level fails.
 */
#include "game/levels/framework/Level.h"

// A fright drives the hiccups out, and straight into the next open mouth: that's where the jar belongs.
class Level952 : public LevelBase {
    PIECE(Node, board, jar, lid, hic, mouth, throat, shelf, foam);
    PIECE(Person, customer, sleeper, barber);
    static constexpr float flight = 1.15f;
    bool frightened = false;

    void Start() override {
        WhenBrought(board, customer, [this] { Frighten(); });
        // Dropped on the sleeper or on his throat, the jar ends up at the throat, where Frighten
        // looks for it.
        WhenBrought(jar, Pieces{throat, sleeper}, [this] {
            jar->MoveTo(throat, 0.2f);
            Say(barber, "Good idea! That mouth is wide open.");
        });
        WhenPasses(jar, hic, [this] { if (!frightened) Say(customer, "Got it! ... Hic! Here comes another."); });
        Hiccup();
    }

    // They have a look at the sleeper's mouth, and come back.
    Routine Hiccup() {
        co_await Wait(2.5f);
        for (; !frightened; co_await Wait(2)) {
            Play("pop");
            co_await hic->MoveTo(throat, flight);
            // The fright may have come during the flight, and then Frighten moves them.
            if (!frightened) co_await hic->MoveTo(mouth, flight);
        }
    }

    Routine Frighten() {
        SendHome(board);
        Lock lock(board);
        // Set before the tweens are killed, so Hiccup doesn't start another flight against the
        // last one.
        frightened = true;
        Play("scream");
        customer->SetFace("face-screaming-in-fear", 2);
        Say(customer, "HOW much?");
        hic->KillTweens();
        hic->SetPlace(mouth->Place());
        co_await hic->MoveTo(throat, flight);
        // Looked up after the flight, so the jar may still arrive during those 1.15 seconds.
        if (jar->Meets(throat)) co_return Win(Shave());
        Play("pop");
        sleeper->Shake(14);
        Say(sleeper, "Hic! Now I've got them!");
        Res();
    }

    Routine Shave() {
        Play("glass");
        hic->SetParent(jar);
        hic->MoveTo(Vec2{0, -10}, 0.2f);
        lid->PopIn();
        co_await jar->MoveTo(shelf, 0.7f);
        jar->StartPlaying("bob", 14, 0.5f);
        Play("swish");
        foam->Vanish();
        customer->SetFace("relieved-face");
        barber->SetFace("grinning-face");
        barber->SetPose("cheer");
    }
};
LEVEL(Level952);
