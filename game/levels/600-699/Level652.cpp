/*
 * The island has to be pulled up before it can be tipped over. While it is down, a tap on a hole
 * only brings out the crab, and a short drag only makes a clink as a hint. Pulled far enough, it
 * is taken from the player's hand by Raise and stays up, and from then on a tap on it or on a hole
 * wins with Flee.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// They have looked on the island and in it, but nobody has ever looked below.
class Level652 : public LevelBase {
    PIECE(Node, island, crab, lair, octopus, away);
    PIECES(Node, holes, 5);
    PIECES(Node, drips, 3);
    PIECES(Node, sand, 3);
    PIECES(Person, pirates, 3);
    static constexpr float raiseThreshold = 140, raisedBy = 200;
    bool raised = false;

    void Start() override {
        WhenTapped(pirates, [this](int i) { OpenMouth(i); });
        WhenTapped(holes, [this](Node& hole) { raised ? Tip() : LookOut(hole); });
        WhenTapped(island, [this] { if (raised) Tip(); });
        // A drop within 20 of home is hardly a drag, so it gives no hint.
        WhenDropped(island, [this] { if (!raised && island->FromHome() > 20) Clink(); });
        // This is tested while the island is still held, so nobody has to let go. With a home at y
        // 100 it fires at 240, and Raise then takes the island on to 300.
        When([this] { return !raised && island->IsHeld() && island->position.y - island->Home().y >= raiseThreshold; },
             [this] { Raise(); });
    }

    void OpenMouth(int who) {
        Play("pop");
        pirates[who].SetFace("face-with-open-mouth", 1.5f);
        sand[who].Appear(1.5f);
    }

    void LookOut(Node& hole) {
        Play("no");
        crab->position = hole.position + Vec2{0, 30};
        crab->Appear(2);
        crab->Shake(14, 1);
    }

    // There's something below it.
    void Clink() {
        Play("coin");
        for (Person& pirate : pirates) pirate.SetFace("hushed-face", 1.5f);
        Say(pirates[1], "Sand doesn't clink!");
    }

    void Raise() {
        // Set before the island is let go, so that a drop caused by that can't clink. It also
        // keeps the condition in Start from firing again and turns taps on the holes into Tip.
        raised = true;
        Play("splash");
        island->LetGo();
        SetDraggable(island, false);
        // Measured from home and not from the hand, so it stops at the same height however far it
        // was pulled.
        island->MoveTo(island->Home() + Vec2{0, raisedBy}, 0.4f);
        for (Node& drip : drips) drip.Show();
        for (Person& pirate : pirates) pirate.SetFace("hushed-face");
    }

    void Tip() {
        Win(Flee());
    }

    Routine Flee() {
        Play("slide");
        for (Node& drip : drips) drip.Hide();
        lair->Show();
        // Not awaited: the island sinks while it turns, and both take 0.45 seconds.
        island->MoveTo(island->Home(), 0.45f);
        co_await island->TurnTo(180, 0.45f);
        co_await Wait(0.8f);
        Say(octopus, "Eeek! Can't you knock?");
        Play("scream");
        co_await Wait(1.5f);
        Play("coin");
        octopus->SetParent(GetNode());
        co_await octopus->MoveTo(away, 0.55f, Ease::InQuad);
        Play("laugh");
        for (Person& pirate : pirates) pirate.SetFace("pouting-face");
    }
};
LEVEL(Level652);
