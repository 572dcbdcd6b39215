/*
 * The mouth is stretched between two corners, which can be dragged singly or pushed apart by
 * scaling the lips. Each step takes the width between them, fits the mouth to it and wins beyond
 * 300.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// No joke makes her smile, but the corners of her mouth aren't nailed down.
class Level421 : public LevelBase {
    PIECE(Node, lips, mouth, braces);
    PIECES(Node, corners, 2);
    PIECE(Person, painter, jester);
    static constexpr float wideEnough = 300;
    float spread = 1;                    // by two fingers beside the corners

    void Start() override {
        for (Node& corner : corners) {
            WhenTaken(corner, [this] { Play("slide"); });
            WhenDropped(corner, [this] { Say(painter, "Wider!"); });
        }
        WhenTapped(jester, [this] { Tumble(); });
    }

    void Step() override {
        // Without this the grin would start again at each step, as the width stays beyond the
        // limit.
        if (IsOver()) return;
        // Half of the growth since the last step goes to each corner: lips 200 wide, scaled from 1
        // to 1.2, give 20 a side.
        float pull = (lips->scale.x - std::exchange(spread, lips->scale.x)) * lips->size.x / 2;
        corners[0].position.x -= pull;
        corners[1].position.x += pull;
        float width = corners[1].position.x - corners[0].position.x;
        // Corners dragged past each other give a negative width, which is cut to 0.
        mouth->size.x = std::max(0.f, width);
        mouth->position.x = corners[0].position.x + width / 2;
        if (width > wideEnough) Win(Grin());
    }

    Routine Tumble() {
        Lock lock(jester);
        Play("fall");
        co_await jester->TurnTo(-90, 0.4f, Ease::InQuad);
        corners[1].Nudge({14, 0});
        co_await jester->TurnTo(0, 0.5f);
    }

    Routine Grin() {
        Play("glass");
        mouth->Hide();
        for (Node& corner : corners) corner.Hide();
        braces->PopIn();
        painter->SetFace("astonished-face");
        co_await Wait(0.8f);
        Say(painter, "Perhaps a little less.");
    }
};
LEVEL(Level421);
