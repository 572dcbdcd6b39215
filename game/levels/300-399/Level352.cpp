/*
 * A swipe across the arm or the thing below it wins through Reveal, while taking the plug only
 * changes the lady's face and the glow until it is home again.
 */
#include "game/levels/framework/Level.h"

// Everybody looks at her face. Her arm hides what she's looking at.
class Level352 : public LevelBase {
    PIECE(Node, arm, below, glow, plug, video);
    PIECE(Person, lady, professor);

    void Start() override {
        WhenSwiped(Pieces{arm, below}, [this] { Win(Reveal()); });
        WhenTaken(plug, [this] {
            lady->SetFace("unamused-face");
            glow->Hide();
            Say(professor, "She's stopped smiling! And that blue glow's gone!");
        });
        WhenHome(plug, [this] {
            lady->SetFace("slightly-smiling-face");
            glow->Show();
        });
    }

    Routine Reveal() {
        Play("swish");
        arm->MoveBy({170, -110}, 0.3f);
        arm->TurnBy(-50, 0.3f);
        video->PopIn();
        // None of the movements above is awaited, so they run together; this pause lets the 0.3
        // second swing of the arm finish before she laughs.
        co_await Wait(0.7f);
        Play("laugh");
        lady->SetFace("face-with-tears-of-joy");
        professor->SetFace("astonished-face");
    }
};
LEVEL(Level352);
