/*
 * Raises the singer book by book until the other head looks up to her. Each unused book goes to
 * Lift, which stacks it, moves her up and turns the head. The counter picks both the place in the
 * stack and the tilt, and the last book starts Admire.
 */
#include "game/levels/framework/Level.h"

// He looks up to her as soon as she stands high enough.
class Level733 : public LevelBase {
    PIECE(Node, feet);
    PIECE(Person, singer, head);
    PIECES(Node, books, 4);
    PIECES(Node, stack, 4);
    const std::vector<float> tilts = {12, -2, -16, -34};
    bool used[4] = {};
    int count = 0;

    void Start() override {
        WhenBrought(books, Pieces{singer, feet}, [this](int book) {
            // Testing and marking in one step lets each book count once, even if it is brought
            // again.
            if (!std::exchange(used[book], true)) Lift(books[book]);
            else Say(singer, "I need another one!");
        });
    }

    Routine Lift(Node& book) {
        Lock lock(singer);
        singer->LetGo();
        Play("hit");
        book.SeatOn(stack[count]);
        // The old count is used before it grows: the first book takes stack[0] and tilt 12, the
        // fourth stack[3] and tilt -34.
        float tilt = tilts[count++];
        if (count == books.size()) Win(Admire());
        else if (count == 1) Say(head, "Have you grown?");
        else if (count == 3) Say(head, "Where did you get those eyes?");
        // Her home rises by the height of the book, so the gains add up wherever she was dragged
        // meanwhile.
        singer->SetHome(singer->Home() + Vec2{0, book.size.y});
        singer->MoveTo(singer->Home(), 0.3f);
        co_await head->TurnTo(tilt, 0.5f);
        Play("crack");
    }

    Routine Admire() {
        head->SetFace("face-with-rolling-eyes");
        co_await Wait(0.9f);
        head->SetFace("smiling-face-with-heart-eyes");
        Say(head, "What wonderful nostrils!");
        singer->SetFace("smiling-face-with-smiling-eyes");
        singer->SetPose("cheer");
        Play("sing");
    }
};
LEVEL(Level733);
