/*
 * Two taps push a dancer to opposite sides, and the sixth turn decides the level. Turn counts each
 * side in turns and places the dancer by the difference, so the player can see which side is
 * ahead. Finish then compares the counts: three of each lead to Bow and a win, anything else to
 * Leave and Res.
 */
#include "game/levels/framework/Level.h"

// These tap shoes have water taps. Hot on one foot and cold on the other make anybody dance.
class Level880 : public LevelBase {
    PIECE(Node, dancer, wrench, shower);
    PIECE(Person, girl, shoemaker);
    PIECES(Node, taps, 2);               // hot and cold
    PIECES(Node, jets, 2);
    PIECES(Person, audience, 3);
    static constexpr int each = 3;
    static constexpr float hop = 45;
    std::vector<int> turns = {0, 0};

    void Start() override {
        WhenTapped(taps, [this](int side) { Turn(side); });
        WhenBrought(wrench, taps, [this](int side) { Turn(side); });
    }

    Routine Turn(int side) {
        // The lock lives until the coroutine ends, so the wait at the bottom holds this tap for
        // the 0.3 seconds of the hop. The other tap isn't part of it.
        Lock lock(taps[side]);
        bool hot = side == 0;
        turns[size_t(side)]++;
        Play("squirt");
        taps[side].Punch(0.2f);
        jets[side].Appear(0.5f);
        girl->SetFace(hot ? "hot-face" : "cold-face", 1);
        Say(girl, hot ? "Ouch!" : "Brrr!");
        // Measured from home and not from where the dancer stands, so the place depends on the
        // counts alone: three hot and one cold put her at 90, two of each back at 0.
        dancer->JumpTo(dancer->Home() + Vec2{hop * float(turns[0] - turns[1]), 0}, 45, 0.3f).Then([this] { Play("knock"); });
        // The total decides, not one side: with each at 3, four hot and two cold also end here,
        // and lose.
        if (turns[0] + turns[1] == 2 * each) Finish();
        co_await Wait(0.3f);
    }

    void Finish() {
        if (turns[0] == turns[1]) Win(Bow());
        else Res(Leave());
    }

    Routine Leave() {
        co_await Wait(0.4f);
        // She leaves towards the side with more turns. Equal counts don't get here, as Finish
        // sends them to Bow.
        co_await dancer->MoveXTo(turns[0] > turns[1] ? 700 : -700, 0.8f, Ease::InQuad);
        Play("fall");
        Say(shoemaker, "Stay on the stage! You've got two feet!");
    }

    Routine Bow() {
        co_await Wait(0.5f);
        Play("music");
        girl->SetFace("grinning-face");
        girl->SetPose("cheer");
        // The last hop has offset 0 and brings her back to the middle.
        for (float side : {-40.f, 40.f, 0.f}) {
            Play("knock");
            co_await dancer->JumpTo(dancer->Home() + Vec2{side, 0}, 40, 0.25f);
        }
        for (Node& jet : jets) jet.Show();
        Play("splash");
        shower->FadeIn(0.3f);
        co_await Wait(0.5f);
        Play("clap");
        for (Person& guest : audience) {
            guest.SetPose("cheer");
            guest.MoveBy({0, 70}, 0.3f);
        }
        Say(audience[1], "Bravo! And where's my umbrella?");
    }
};
LEVEL(Level880);
