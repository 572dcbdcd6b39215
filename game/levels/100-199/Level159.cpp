/*
 * Watches in every frame how three bricks and the disguise lie on each other. Step() lets Huff()
 * throw a brick off the disguise, or the disguise off a brick, before IsTower() looks at the three
 * bricks alone. Both tests go through Rests() and IsStep(), so a held or moving piece never
 * counts.
 */
#include "engine/physics/Body.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// A tower counts once its bricks lie still, one squarely on the other. The fourth brick is a wolf, who blows off whatever
// lies on him.
class Level159 : public LevelBase {
    PIECES(Node, bricks, 3);
    PIECE(Node, disguise, eyes, pig, wolf, breath);
    static constexpr float lowestStep = 116, highestStep = 120;
    static constexpr float still = 0.03f;        // metres a second

    void Step() override {
        if (IsOver()) return;
        for (Node& brick : bricks) {
            if (IsOn(brick, disguise)) Huff(brick);
            if (IsOn(disguise, brick)) Huff(disguise);
        }
        if (IsTower()) Blow();
    }

    static bool Rests(const Node& piece) { return !piece.IsHeld() && Length(piece.Get<Body>()->velocity) < still; }
    // 118 passes, while 0 for neighbours and -118 for the piece underneath don't, so IsOn() can
    // tell upper from lower.
    static bool IsStep(float step) { return step > lowestStep && step < highestStep; }

    static bool IsOn(const Node& upper, const Node& lower) {
        Vec2 way = upper.position - lower.position;
        return Rests(upper) && Rests(lower) && IsStep(way.y) && std::abs(way.x) < lowestStep;
    }

    bool IsTower() {
        std::vector<float> heights;
        for (Node& brick : bricks) {
            if (!Rests(brick)) return false;
            heights.push_back(brick.position.y);
        }
        // They may be stacked in any order: 236, 0 and 118 become 0, 118 and 236, two steps of
        // 118.
        std::ranges::sort(heights);
        return IsStep(heights[1] - heights[0]) && IsStep(heights[2] - heights[1]);
    }

    void Huff(Node& upper) {
        Play("wind");
        Say(disguise, "Huff ... I mean, I'm a brick.");
        eyes->Appear(1.5f);
        // Up and towards the middle. At speed 5 it no longer rests, so it isn't blown again in the
        // next frame.
        upper.Get<Body>()->velocity = {upper.position.x > 0 ? -3.f : 3.f, 4};
    }

    void Blow() {
        Win();
        Play("wind");
        wolf->SetPlace(disguise->Place());
        wolf->PopIn();
        breath->SetPlace(wolf->Place());
        breath->Show();
        breath->MoveTo(bricks[0], 0.8f);
        breath->FadeOut(0.8f);
        pig->JumpTo(pig->position, 60, 0.4f);
    }
};
LEVEL(Level159);
