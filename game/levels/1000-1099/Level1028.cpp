#include "game/levels/framework/Level.h"

#include <algorithm>

// Where the picture ends, his walls end, too. Push the hut half out of it, and he can get out there.
class Level1028 : public LevelBase {
    PIECE(Node, picture, hut, arm, lunch);
    PIECE(Person, man);
    static constexpr float room = 80, wall = 125;        // from the middle of the hut: as far as he gets, and to its walls
    static constexpr float brink = 30, bump = 60;
    bool hasBumped = false;

    void Start() override {
        WhenDropped(hut, [this] { Slide(); });
        WhenDropped(man, [this] {
            if (hasBumped) Say(man, "Five-metre walls! I'm very thorough.");
            else if (Outside() != Vec2{}) Win(GetOut());
            else Say(man, "It's very cosy. And very shut.");
        });
    }

    void LateStep() override {
        if (IsOver()) return;
        Vec2 wanted = man->position, edge = picture->size * 0.5f;
        man->position = {Keep(wanted.x, hut->position.x, edge.x), Keep(wanted.y, hut->position.y, edge.y)};
        if (man->IsHeld()) hasBumped = Distance(wanted, man->position) > bump;
        if (std::abs(man->position.x) > edge.x - brink || std::abs(man->position.y) > edge.y - brink) Win(GetOut());
    }

    // A wall beyond the edge isn't there.
    static float Keep(float place, float middle, float edge) {
        float low = middle - wall < -edge ? -2 * edge : middle - room, high = middle + wall > edge ? 2 * edge : middle + room;
        return std::clamp(place, low, high);
    }

    // The way to where a wall isn't there; none while he has got all four.
    Vec2 Outside() const {
        Vec2 place = hut->position, edge = picture->size * 0.5f;
        if (std::abs(place.x) + wall > edge.x) return {std::copysign(1.f, place.x), 0};
        if (std::abs(place.y) + wall > edge.y) return {0, std::copysign(1.f, place.y)};
        return {};
    }

    void Slide() {
        Play("slide");
        Say(man, Outside() != Vec2{} ? "Is that a draught?" : "Push it where you like! It's four walls wherever you look.");
    }

    Routine GetOut() {
        man->LetGo();
        Play("jump");
        co_await man->MoveBy(Outside() * 200, 0.4f);
        man->Hide();
        Play("steps");
        co_await Wait(0.8f);
        Play("slide");
        co_await hut->GoHome();
        arm->Show();
        co_await arm->MoveBy({-330, 0}, 0.6f);
        Play("swish");
        lunch->SetParent(arm);
        co_await arm->MoveBy({400, 0}, 0.6f);
        Play("eat");
        co_await Wait(0.8f);
    }
};
LEVEL(Level1028);
