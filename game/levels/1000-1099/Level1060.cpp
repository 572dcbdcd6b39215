#include "game/levels/framework/Level.h"

// He was told to be home when it gets dark. A squid that is pricked can make it dark at noon.
class Level1060 : public LevelBase {
    PIECE(Node, squid, urchin, crab, jellyfish, ink, shark, ball, night, eyes);
    PIECE(Person, diver);
    PIECES(Node, puffs, 11);
    static constexpr float below = 135, reach = 110;     // where its ink goes, and how far it spreads

    void Start() override {
        WhenDropped(squid, [this] { if (IsNear()) Say(squid, "Dark? Here? Give me a fright, then!"); });
        WhenTapped(squid, [this] { if (IsNear()) Say(squid, "You call that a fright? You're not even sharp!"); });
        WhenBrought(Pieces{urchin, crab, jellyfish}, squid, [this] { IsNear() ? Win(GoHome()) : Res(Miss()); });
    }

    Vec2 Spot() const { return squid->position - Vec2{0, below}; }

    bool IsNear() const {
        Vec2 between = (diver->position + shark->position) * 0.5f;
        for (Vec2 goal : {diver->position, between, shark->position})
            if (Distance(Spot(), goal) <= reach) return true;
        return false;
    }

    Routine Squirt() {
        Play("squirt");
        ink->position = Spot();
        squid->Punch(0.1f);
        for (Node& puff : puffs) {
            puff.PopIn();
            co_await Wait(0.03f);
        }
        squid->MoveTo(squid->Home(), 0.8f, Ease::InOutSine);
    }

    Routine Miss() {
        co_await Squirt();
        Say(shark, "Ha! It's still light down here!");
    }

    // All that is seen of the shark are his eyes: left, right, and off.
    Routine GoHome() {
        co_await Squirt();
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
