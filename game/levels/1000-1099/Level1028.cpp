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
        WhenDropped(man, [this] { Say(man, hasBumped ? "Five metres high! I'm very thorough." : "It's very cosy. And very shut."); });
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

    bool IsOpen() const {
        Vec2 place = hut->position, edge = picture->size * 0.5f;
        return std::abs(place.x) + wall > edge.x || std::abs(place.y) + wall > edge.y;
    }

    void Slide() {
        Play("slide");
        Say(man, IsOpen() ? "Is there a draught?" : "Push it where you like! Wherever you look, it's got four walls.");
    }

    Routine GetOut() {
        man->LetGo();
        Play("jump");
        Vec2 way = man->position - hut->position;
        co_await man->MoveBy(way * (200 / std::max(Length(way), 1.f)), 0.4f);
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
