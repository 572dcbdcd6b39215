#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// It is a sliding door: it opens by itself when the house leans to the left.
class Level33 : public LevelBase {
    PIECE(Node, door, cat, garden);
    static constexpr float slope = -25;          // degrees, on which a door rolls

    void Start() override {
        Meow();
        WhenTapped(door, [this] {
            Play("knock");
            door->Nudge({-30, 0});
            Say(cat, "It rolls! But there's nothing to hold on to.");
        });
    }

    void Step() override {
        float tilt = Phone().Tilt();
        if (IsOver() || tilt <= -150) return;
        if (tilt <= slope) return Win(Open());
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
        cat->MoveTo(garden, 1);
    }
};
LEVEL(Level33);
