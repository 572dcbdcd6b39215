/*
 * Three cows can each be laid on their side to show a five, but only shaking the phone or rubbing
 * them wins, and both gestures hand Tumble to Win. Roll and Add are mere reactions. Each asks
 * IsOver after its wait, because the win may have come in the meantime.
 */
#include "game/levels/framework/Level.h"

// White, square, with round black spots: these cows are dice.
class Level60 : public LevelBase {
    PIECES(Node, cows, 3);
    PIECES(Node, spots, 3);
    PIECE(Node, cup);
    PIECE(Person, wife, judge);
    PICTURE(five, six);
    static constexpr float lazy = 3;             // seconds until a cow gets up

    void Start() override {
        WhenShaken([this] { Win(Tumble()); });
        WhenDropped(cows, [this](int i) { Roll(i); });
        WhenRubbed(cows, 1.5f, [this] { Win(Tumble()); });
        // Since other stays below i, a pair is registered only once: 1 with 0, 2 with 0, 2 with 1.
        for (int i = 0; i < cows.size(); i++)
            for (int other = 0; other < i; other++) WhenBrought(cows[i], cows[other], [this] { Add(); });
    }

    // Tapped or pulled she only lies down on her side.
    Routine Roll(int i) {
        Play("cow");
        LetAnswer(judge, "tap");
        // While the five shows, another drop gets a moo but no second turn or timer.
        if (spots[i].Shows(five)) co_return;
        cows[i].TurnTo(-90, 0.5f);
        spots[i].SetPicture(five, lazy);
        co_await Wait(lazy);
        if (!IsOver()) cows[i].TurnTo(0, 0.5f);
    }

    Routine Add() {
        Say(wife, "One and two and three make six!");
        co_await Wait(2);
        if (!IsOver()) Say(judge, "On each cow, madam!");
    }

    Routine Tumble() {
        Play("roll");
        Play("cow");
        for (int i = 0; i < cows.size(); i++) {
            // The remainder closes the ring: cow 0 lands at the home of 1, 1 at that of 2, and 2
            // at that of 0.
            cows[i].JumpTo(cows[(i + 1) % 3].Home(), 260, 1.2f);
            cows[i].TurnBy(i == 1 ? 360 : 540, 1.2f);
        }
        // Half of the 1.2 second jump, so the sixes turn up in mid-air.
        co_await Wait(0.6f);
        for (Node& side : spots) side.SetPicture(six);
        co_await Wait(1);
        Play("wow");
        wife->SetPose("cheer");
        wife->SetFace("beaming-face-with-smiling-eyes");
        judge->SetFace("knocked-out-face");
        co_await Wait(0.6f);
        judge->TurnTo(-165, 0.6f);
        co_await judge->JumpTo(cup->position + Vec2{0, 110}, 90, 0.6f);
        Play("plop");
    }
};
LEVEL(Level60);
