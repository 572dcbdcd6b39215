#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// It is a sliding door: it opens by itself when the house leans to the left.
class Level33 : public LevelBase {
    PIECE(Node, door, cat, garden);
    static constexpr float slope = -25;          // degrees, on which a door rolls
    static constexpr float grip = 80;            // until it slips out of the finger

    void Start() override {
        Meow();
        WhenTapped(door, [this] {
            Play("knock");
            door->Nudge({-30, 0});
            Complain();
        });
    }

    void Complain() { Say(cat, "Nothing to grab! If only it'd slide open by itself!"); }

    void Step() override {
        float tilt = Phone().Tilt();
        if (IsOver() || tilt <= -150) return;
        if (tilt <= slope) return Win(Open());
        if (door->IsHeld()) {
            if (std::abs(door->position.x - door->Home().x) < grip) return;
            SendHome(door);
            return Complain();
        }
        constexpr float give = 1.5f;             // units that it rolls for each degree before that
        door->position.x = door->Home().x + std::min(tilt, 0.f) * give;
    }

    Routine Meow() {
        while (!IsOver()) {
            Play("cat");
            cat->Punch(0.08f);
            co_await Wait(3);
        }
    }

    Routine Open() {
        Play("slide");
        co_await door->MoveBy({-320, 0}, 0.7f, Ease::InQuad);
        Play("bounce");
        cat->SetMood("happy");
        cat->ScaleTo(0.8f, 1);
        co_await cat->MoveTo(garden, 1);
        Say(cat, "Let me in!");
    }
};
LEVEL(Level33);
