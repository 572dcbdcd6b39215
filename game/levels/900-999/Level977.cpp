/*
 * Slides the shop aside to bring the cat into view, and wins when she is tapped or swiped. Swipes
 * on four of the pieces go through Look, which keeps in seen the side chosen last. A typed answer
 * never wins: whatever it says, it starts Stammer.
 */
#include "game/levels/framework/Level.h"

// The cat has got his tongue, and isn't in the picture yet.
class Level977 : public LevelBase {
    PIECE(Label, entry);
    PIECE(Node, submit, shop, pad, cat, tongue);
    PIECE(Person, boy, girl);
    static constexpr float way = 500;
    bool seen = false;

    void Start() override {
        for (Node& piece : Pieces{pad, boy, girl, tongue}) {
            WhenSwiped(piece, "left", [this] { Look(true); });
            WhenSwiped(piece, "right", [this] { Look(false); });
        }
        WhenTapped(cat, [this] { Win(LetGo()); });
        WhenSwiped(cat, [this] { Win(LetGo()); });
        WhenClicked(submit, [this] {
            Play("buttonClick");
            if (!entry->Text().empty()) Res(Stammer());
        });
    }

    void Look(bool outside) {
        // A second swipe the same way ends here, so neither the sound nor the slide starts again.
        if (outside == seen) return;
        seen = outside;
        Play("swish");
        cat->Show();                     // a wide screen shows her place from the start
        shop->MoveXTo(seen ? -way : 0, 0.5f);
    }

    Routine Stammer() {
        boy->Nudge({0, -16});
        Say(boy, "Nnng!");
        co_await Wait(1);
        Say(girl, "Nnng? What a funny name.");
    }

    Routine LetGo() {
        Play("cat");
        Say(cat, "Miaow?");
        co_await Wait(0.6f);
        Play("zip");
        // Only the width shrinks to nothing. The boy's face and the shop wait until that's done.
        co_await tongue->ScaleTo(Vec2{0, 1}, 0.3f, Ease::InQuad);
        boy->SetFace("grinning-face-with-big-eyes");
        co_await shop->MoveXTo(0, 0.5f);
        Say(boy, "TOM!");
        girl->SetFace("face-with-tears-of-joy");
        Play("laugh");
    }
};
LEVEL(Level977);
