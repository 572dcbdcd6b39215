#include "game/levels/framework/Level.h"

// Mountains grow. This one only has to hurry.
class Level284 : public LevelBase {
    PIECE(Node, mountainsLow, mountainsHigh, village, explosion);
    PIECES(Node, meteors, 4);
    static constexpr Speed meteorSpeed{150};
    static constexpr Vec2 dir{-0.72f, -0.69f};
    int count = 0;

    void Start() override {
        WhenSwiped(mountainsLow, "up", [this] { Grow(); });
        for (Node& meteor : meteors) {
            meteor.SetHome(meteor.position);
            WhenMeet(meteor, mountainsHigh, [this, &meteor] { Crash(meteor); });
            WhenMeet(meteor, village, [this, &meteor] { Strike(meteor); });
        }
        Fly();
    }

    void Fly() {
        for (Node& meteor : meteors) {
            meteor.position = meteor.Home();
            meteor.Show();
            meteor.MoveTo(meteor.position + dir * 5000, meteorSpeed);
        }
    }

    void Grow() {
        Play("roll");
        mountainsLow->Hide();
        mountainsHigh->PopIn(0.5f);
    }

    Routine Explode(Node& meteor) {
        Play("explosion");
        meteor.Hide();
        explosion->SetPlace(meteor.Place());
        co_await explosion->PopIn();
        co_await explosion->FadeOut(0.3f);
    }

    void Crash(Node& meteor) {
        Explode(meteor);
        if (++count == meteors.size()) Win(1);
    }

    Routine Strike(Node& meteor) {
        for (Node& other : meteors) other.KillTweens();
        co_await Explode(meteor);
        Wrong(village, [this] { Reset(); });
    }

    void Reset() {
        count = 0;
        mountainsHigh->ReplaceWith(mountainsLow);
        Fly();
    }
};
LEVEL(Level284);
