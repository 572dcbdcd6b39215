/*
 * The tie can't be dragged until a swipe over it or the man has run Untie; bringing it to the word
 * then hands Mend to Win.
 */
#include "game/levels/framework/Level.h"

// What is a tie for? For tying.
class Level848 : public LevelBase {
    PIECE(Node, word, tie, bow);
    PIECE(Person, man);
    PIECES(Node, halves, 2);
    bool isLoose = false;

    void Start() override {
        SetDraggable(tie, false);
        WhenSwiped(Pieces{man, tie}, [this] { Untie(); });
        WhenBrought(tie, word, [this] { Win(Mend()); });
        WhenHome(halves, [this] { if (!IsOver()) tie->Shake(12); });
    }

    Routine Untie() {
        // The exchange sets the flag and returns its old value, so a second swipe ends here.
        if (std::exchange(isLoose, true)) co_return;
        Lock lock(tie);
        Play("swish");
        tie->TurnTo(-70, 0.4f);
        co_await tie->MoveBy({130, -60}, 0.4f);
        SetDraggable(tie, true);
    }

    Routine Mend() {
        tie->MoveTo(word, 0.3f);
        for (Node& half : halves) {
            half.TurnTo(0, 0.4f);
            // IndexOf gives 0 for the first half, which goes to x -150, and 1 for the second,
            // which goes to 150.
            half.MoveTo({halves.IndexOf(half) ? 150.f : -150.f, 180}, 0.4f);
        }
        co_await Wait(0.4f);
        Play("zip");
        tie->Hide();
        co_await bow->PopIn();
        Play("tada");
        man->SetFace("beaming-face-with-smiling-eyes");
        co_await Wait(1);
        Say(man, "Here is the news. In one piece.");
    }
};
LEVEL(Level848);
