/*
 * Swiping the leaf opens the changing room, and tapping a pair of wings or bringing it to the
 * caterpillar leads to the same PutOn.
 */
#include "game/levels/framework/Level.h"

// The rolled-up leaf is a changing room, and he can't decide which wings to take.
class Level375 : public LevelBase {
    PIECE(Node, swipe, room, feet, caterpillar, leafOpen);
    PIECES(Node, wings, 3);

    void Start() override {
        WhenSwiped(swipe, [this] { Open(); });
        for (Node& pair : wings) {
            // The lambdas keep a reference to the element of wings, not to the loop variable, so
            // it outlives the loop.
            WhenTapped(pair, [this, &pair] { Win(PutOn(pair)); });
            WhenBrought(pair, caterpillar, [this, &pair] { Win(PutOn(pair)); });
        }
    }

    void Open() {
        Play("paper");
        swipe->ReplaceWith(leafOpen);
        feet->Hide();
        room->Show();
        Say(caterpillar, "Orange? Blue? Oh dear!");
    }

    Routine PutOn(Node& pair) {
        Play("snap");
        pair.ToFront();
        co_await pair.MoveTo(caterpillar, 0.3f);
        caterpillar->Hide();
        Play("magic");
        pair.ScaleTo(1.7f, 0.5f);
        co_await pair.TurnBy(360, 0.7f);
        // Not awaited, so the routine ends while they're still flying off.
        pair.MoveBy({350, 700}, 1.4f, Ease::InQuad);
    }
};
LEVEL(Level375);
