/*
 * The box is pushed off, which wins, by swiping it left or down or by swiping the cat left. Other
 * swipes of the cat, and a tap on her, only make her try it in Touch.
 */
#include "game/levels/framework/Level.h"

#include <utility>

// What stands on a desk with a cat goes the way of all cups.
class Level302 : public LevelBase {
    PIECE(Node, box, floor, cat, medal, puff);
    PIECE(Node, sadFace, happyFace);
    PIECE(Person, villain);

    void Start() override {
        // One handler for each direction; the lambda doesn't use the loop variable, so nothing
        // dangles once the loop has ended.
        for (const char* edge : {"left", "down"}) WhenSwiped(box, edge, [this] { Win(PushOff()); });
        WhenSwiped(cat, "left", [this] { Win(PushOff()); });
        for (const char* way : {"right", "up", "down"}) WhenSwiped(cat, way, [this] { Touch(); });
        WhenTapped(cat, [this] { Touch(); });
    }

    // First she only tries how it slides.
    void Touch() {
        Play("cat");
        cat->Nudge({-40, 0}, 0.5f);
        box->Nudge({-30, 0}, 0.5f);
        Say(villain, "No, Kitty! Not that as well!");
    }

    Routine PushOff() {
        Play("cat");
        cat->Nudge({-50, 0}, 0.5f);
        co_await box->MoveBy({-90, 0}, 0.5f);
        Play("fall");
        // Not awaited, so the box tumbles while it falls; both take 0.6 seconds.
        box->TurnBy(150, 0.6f);
        co_await box->MoveTo(floor, 0.6f, Ease::InQuad);
        Play("explosion");
        villain->FadeOut(1);
        puff->Appear(1);
        // Lasts as long as the villain's fading, so the faces change only when he has gone.
        co_await Wait(1);
        sadFace->ReplaceWith(happyFace);
        medal->PopIn();
        Play("tada");
    }
};
LEVEL(Level302);
