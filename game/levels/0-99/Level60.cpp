#include "game/levels/framework/Level.h"

// White, square, with round black spots: these cows are dice.
class Level60 : public LevelBase {
    PIECES(Node, cows, 3);
    PIECES(Node, spots, 3);
    PIECE(Node, cup);
    PIECE(Person, wife, judge);
    PICTURE(five, six);
    static constexpr float lazy = 3;             // seconds until a cow gets up
    int sixes = 0;

    void Start() override {
        WhenShaken([this] { Win(Tumble()); });
        WhenDropped(cows, [this](int i) { Roll(i); });
        WhenRubbed(cows, 1.5f, [this] { Win(Tumble()); });
        for (int i = 0; i < cows.size(); i++)
            for (int other = 0; other < i; other++) WhenBrought(cows[i], cows[other], [this] { Add(); });
    }

    // Tapped or pulled: once onto her side, and from there onto her back.
    Routine Roll(int i) {
        Play("cow");
        if (spots[i].Shows(six)) co_return;
        if (spots[i].Shows(five)) co_return Count(i);
        cows[i].TurnTo(-90, 0.5f);
        spots[i].SetPicture(five, lazy);
        co_await Wait(lazy);
        if (!IsOver() && !spots[i].Shows(six)) cows[i].TurnTo(0, 0.5f);
    }

    void Count(int i) {
        spots[i].SetPicture(six);
        cows[i].TurnTo(180, 0.5f);
        if (++sixes == cows.size()) Win(Faint());
        else Say(judge, sixes == 1 ? "That's one!" : "That's two!");
    }

    Routine Add() {
        Say(wife, "One and two and three make six!");
        co_await Wait(2);
        if (!IsOver()) Say(judge, "On every cow, madam!");
    }

    Routine Tumble() {
        Play("roll");
        Play("cow");
        for (int i = 0; i < cows.size(); i++) {
            cows[i].JumpTo(cows[(i + 1) % 3].Home(), 260, 1.2f);
            cows[i].TurnBy(i == 1 ? 360 : 540, 1.2f);
        }
        co_await Wait(0.6f);
        for (Node& side : spots) side.SetPicture(six);
        co_await Wait(1);
        co_await Faint();
    }

    Routine Faint() {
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
