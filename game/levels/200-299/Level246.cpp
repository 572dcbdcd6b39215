/*
 * The window has to be opened and the blanket pulled over the wolf, in either order. Each routine
 * checks after its own animation whether the other is done, and the later one wins with Count.
 */
#include "game/levels/framework/Level.h"

// Under a woolly blanket the wolf looks like one of them, and the sheep jump.
class Level246 : public LevelBase {
    PIECE(Node, window, windowOpen, blanket, cover, wolf);
    PIECES(Node, sheep, 7);
    bool isOpen = false;

    void Start() override {
        WhenTapped(window, [this] { OpenWindow(); });
        WhenSwiped(blanket, "up", [this] { CoverUp(); });
    }

    Routine OpenWindow() {
        Play("door");
        window->ReplaceWith(windowOpen);
        co_await Wait(0.5f);
        // Set only after the wait: if the blanket lands meanwhile, CoverUp still sees a closed
        // window and leaves the win to this routine.
        isOpen = true;
        if (cover->IsShown()) Win(Count());
        else Say(sheep[2], "After you! No, after you!");
    }

    Routine CoverUp() {
        // Keeps a second swipe from starting the routine again during the move.
        blanket->SetTouchable(false);
        Play("swish");
        co_await blanket->MoveTo(cover, 1);
        blanket->ReplaceWith(cover);
        if (isOpen) Win(Count());
        else Say(sheep[2], "There's one of us in there! Let us in!");
    }

    Routine Count() {
        const char* numbers[] = {"One.", "Two.", "Three.", "Four.", "Five ...", "Six ...", "Zzz ..."};
        for (int i = 0; i < sheep.size(); i++) {
            Play("sheep");
            sheep[i].ToFront();
            sheep[i].MoveAlong({{-200, -60}, {0, 60}, {260, -250}, {700, -400}}, 1.4f, Ease::Linear);
            Say(wolf, numbers[i]);
            // Shorter than the 1.4 s flight, so the sheep follow each other closely.
            co_await Wait(0.55f);
        }
    }
};
LEVEL(Level246);
