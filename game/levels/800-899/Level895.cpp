#include "engine/scene/Stroke.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// Pocket money pulls Dad's mouth down, unless a finger keeps the corner up.
class Level895 : public LevelBase {
    PIECES(Node, corners, 2);
    PIECE(Node, coin);
    PIECE(Stroke, mouth);
    PIECE(Person, father, boy);
    static constexpr float goal = 220, sag = 90, safe = 0.25f;      // two lines up; how deep a corner hangs then

    void Start() override { DrawMouth(0); }

    // From 0 to 1 and more: how far up the coin is, and how far down the mouth.
    float Rise() const { return (coin->position.y - coin->Home().y) / goal; }
    static float Drop(const Node& corner) { return (corner.Home().y - corner.position.y) / sag; }

    void LateStep() override {
        if (IsOver()) return;
        auto held = std::ranges::find_if(corners, [](Node& corner) { return corner.IsHeld(); });
        float drop = std::clamp(held == corners.end() ? Rise() : Drop(*held), 0.f, 1.f);
        if (held != corners.end() && !coin->IsHeld()) coin->position.y = coin->Home().y + drop * goal;
        coin->position.y = std::clamp(coin->position.y, coin->Home().y, coin->Home().y + goal);
        DrawMouth(drop);
        if (Rise() > 0.99f) drop < safe ? Win(Agree()) : Res(Forbid());
    }

    void DrawMouth(float drop) {
        for (Node& corner : corners) corner.position.y = corner.Home().y - drop * sag;
        std::vector<Vec2> points;
        for (float x = -1; x <= 1.01f; x += 0.1f) points.push_back({x * 95, (x * x - 0.5f) * sag * (1 - 2 * drop)});
        mouth->SetPoints(points);
    }

    Routine Forbid() {
        Play("no");
        father->Shake(12);
        Say(father, "NO!");
        co_await Wait(1);
        Say(boy, "He always says no with that face on.");
    }

    Routine Agree() {
        DrawMouth(0);
        Play("coin");
        Say(father, "With ... pleasure.");
        boy->SetFace("star-struck");
        boy->SetPose("cheer");
        co_await Wait(1);
    }
};
LEVEL(Level895);
