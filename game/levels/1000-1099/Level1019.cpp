/*
 * Has the player drag everything out of the sky, with the sun last. Step looks for held pieces
 * that have passed exitBounds: Leave sends the others off and counts them in out, while the sun,
 * if taken out too early, leads to GoDark and Res. Once the others are gone, Close sets the sun
 * and brings up the night.
 */
#include "game/levels/framework/Level.h"

// The sun is the light, so it is the last one out.
class Level1019 : public LevelBase {
    PIECE(Node, sun, moon, night, stars, exitBounds, hill);
    PIECES(Node, others, 6);
    static constexpr int angel = 5;
    int out = 0;

    void Start() override {
        WhenTapped(others, [this](Node& other) { other.Nudge(Outwards(other) * 50); });
    }

    void Step() override {
        if (IsOver()) return;
        for (Node& other : others)
            if (other.IsHeld() && !exitBounds->Holds(other.Place())) Leave(other);
        if (sun->IsHeld() && !exitBounds->Holds(sun->Place())) GoDark();
    }

    Vec2 Outwards(const Node& piece) {
        Vec2 way = piece.Place() - exitBounds->Place();
        // Measures against the size of the bounds, to find the nearer side. In bounds of 400 by
        // 200, an offset of (100, 90) gives 0.25 against 0.45, so the way out is up.
        bool sideways = std::abs(way.x) / exitBounds->size.x > std::abs(way.y) / exitBounds->size.y;
        return sideways ? Vec2{std::copysign(1.f, way.x), 0} : Vec2{0, std::copysign(1.f, way.y)};
    }

    void Leave(Node& other) {
        Play("swish");
        // Step only counts held pieces. Letting go and barring further touches keeps this one from
        // being counted again.
        other.LetGo();
        other.SetTouchable(false);
        other.MoveBy(Outwards(other) * 1000, 0.7f);
        if (++out == others.size()) return Win(Close());
        // He speaks when five of six are out and he is the one still inside.
        bool sweeps = exitBounds->Holds(others[angel].Place());
        if (sweeps && out == others.size() - 1) Say(others[angel], "I've only got this corner left!");
    }

    void GoDark() {
        Play("switch");
        night->Show();
        Say(others[1], "Ow! Who was that?");
        Res();
    }

    Routine Close() {
        co_await Wait(0.6f);
        Say(sun, "Everybody out? Good night!");
        co_await Wait(1.4f);
        co_await sun->MoveTo(hill, 1.2f, Ease::InQuad);
        sun->Hide();
        Play("switch");
        night->FadeIn(0.4f);
        stars->FadeIn(1);
        co_await moon->MoveBy({0, 130}, 0.8f);
    }
};
LEVEL(Level1019);
