/*
 * The man comes out only where the ribbon can mark his page. Bringing him to the ribbon or the
 * right bank, or the ribbon to him, wins with ClimbOut, and the other banks make him dive in
 * again. Taps on the book and the librarian change nothing for good.
 */
#include "game/levels/framework/Level.h"

// He's far too deep in his book to leave it without a bookmark.
class Level661 : public LevelBase {
    PIECE(Person, man, librarian);
    PIECE(Node, ribbon, rightBank, book, shut, fin, shark, keys, ripple);
    PIECES(Node, wrongBanks, 3);

    void Start() override {
        WhenBrought(man, wrongBanks, [this] { Res(DiveAgain()); });
        WhenBrought(man, Pieces{ribbon, rightBank}, [this] { Win(ClimbOut()); });
        WhenBrought(ribbon, man, [this] { Win(ClimbOut()); });
        WhenTaken(man, [this] {
            Play("splash");
            fin->ReplaceWith(shark);
        });
        WhenTapped(book, [this] { TurnPage(); });
        WhenTapped(librarian, [this] {
            Play("bell");
            keys->Shake(16);
            Say(librarian, "He can't hear a thing.");
        });
    }

    // On the next one he's in it up to his nose.
    Routine TurnPage() {
        // The man is held as well, so he can't be pulled out while the water is up.
        Lock lock(man, book);
        Play("paper");
        Say(man, "Not now! It's just getting good.");
        co_await ripple->ScaleTo({1, 1.25f}, 0.4f);
        co_await Wait(1.2f);
        co_await ripple->ScaleTo(1, 0.4f);
    }

    Routine DiveAgain() {
        Say(man, "Now I've lost my place!");
        co_await Wait(1.5f);
        Play("splash");
        co_await man->JumpTo(man->Home(), 120, 0.5f);
        // He was in front while he was being moved, so the ripple has to cover him again.
        ripple->ToFront();
    }

    Routine ClimbOut() {
        SendHome(ribbon);
        man->ToFront();
        // He starts from the ribbon's side wherever he was dropped, so all the ways to win look
        // the same from here on.
        co_await man->MoveTo(Vec2{ribbon->Home().x, -330}, 0.4f);
        Play("splash");
        co_await man->JumpTo({270, -300}, 100, 0.6f);
        ribbon->ToFront();
        co_await ribbon->MoveTo(Vec2{60, -240}, 0.5f);
        Say(man, "Page 212. See you tomorrow!");
        co_await Wait(1.2f);
        Play("boom");
        Play("splash");
        // These two lie in the open book and would otherwise still show on the shut one.
        for (Node& piece : Pieces{ribbon, ripple}) piece.Hide();
        book->ReplaceWith(shut);
        shut->Punch(0.1f);
        librarian->SetFace("relieved-face");
    }
};
LEVEL(Level661);
