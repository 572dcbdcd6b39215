#include "game/levels/framework/Level.h"

#include <cmath>

// He was told to be home when it gets dark. A squid that is pricked can make it dark at noon.
class Level1060 : public LevelBase {
    PIECE(Node, squid, urchin, ink, shark, ball, night, eyes);
    PIECE(Person, diver);
    PIECES(Node, puffs, 11);
    static constexpr float below = 135, reach = 110;     // where its ink goes, and how far that may be from the diver

    void Start() override {
        WhenDropped(squid, [this] { Float(); });
        WhenBrought(urchin, squid, [this] { Squirt(); });
    }

    // Anywhere near the two of them it drifts to where its ink will reach them.
    void Float() {
        Vec2 above = diver->Home() + Vec2{40, below + 10};
        if (std::abs(squid->position.x - above.x) < 320) squid->MoveTo(above, 0.3f);
    }

    Routine Squirt() {
        Play("squirt");
        ink->position = squid->position - Vec2{0, below};
        if (Distance(ink->position, diver->position) <= reach) Win(GoHome());
        else StayHere();
        urchin->GoHome();
        squid->Punch(0.1f);
        for (Node& puff : puffs) {
            puff.PopIn();
            co_await Wait(0.03f);
        }
        squid->MoveTo(squid->Home(), 0.8f, Ease::InOutSine);
    }

    void StayHere() {
        Res();
        Say(shark, "Ha! Here it's still day!");
    }

    // All that is seen of the shark are his eyes: left, right, and off.
    Routine GoHome() {
        co_await Wait(0.4f);
        night->FadeIn(0.5f);
        eyes->FadeIn(0.5f);
        shark->FadeOut(0.4f);
        for (float side : {-40.f, 40.f, -40.f, 40.f}) {
            co_await Wait(0.5f);
            co_await eyes->MoveBy({side, 0}, 0.2f);
        }
        Play("steps");
        co_await eyes->MoveXTo(900, 1, Ease::InQuad);
        ink->Hide();
        diver->SetPose("lie");
        diver->SetFace("sleeping-face");
        diver->TurnTo(0, 0.1f);
        diver->MoveTo(ball->position + Vec2{0, 90}, 0.1f);
        night->FadeOut(0.7f);
        Play("snore");
    }
};
LEVEL(Level1060);
