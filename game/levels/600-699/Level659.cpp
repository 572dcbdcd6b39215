/*
 * The book may only be read once the witch has left it. Bringing the broom to the book starts
 * FlyAway, which sets isGone at the very end, and Tell goes by that: Read wins, and Pinch is what
 * happens while she is still in there. Both begin with Open, which lays the book on the lap.
 */
#include "game/levels/framework/Level.h"

// The witch would love to leave the book, but her broom is broken.
class Level659 : public LevelBase {
    PIECE(Node, book, broom, halves, saddle, window, lap, arm);
    PIECE(Person, boy, witch);
    bool isGone = false;

    void Start() override {
        WhenBrought(broom, book, [this] { FlyAway(); });
        WhenBrought(book, boy, [this] { Tell(); });
    }

    void Tell() { isGone ? Win(Read()) : Res(Pinch()); }

    Routine FlyAway() {
        // Covers the whole flight, so that nobody can bring the book to the boy before isGone is
        // set.
        Lock lock(GetNode());
        halves->Hide();
        witch->SetFace("star-struck");
        witch->SetPose("cheer");
        Play("wow");
        Say(witch, "A new one! Hee hee!");
        // The broom now hangs on the witch, so it flies and shrinks along with her.
        broom->SetParent(witch);
        broom->ToBack();
        broom->SeatOn(saddle);
        co_await Wait(1);
        witch->SetParent(GetNode());
        Play("magic");
        co_await witch->MoveBy({-60, 150}, 0.6f, Ease::OutQuad);
        // Not awaited: she grows smaller during the second it takes her to reach the window.
        witch->ScaleTo(0.3f, 1);
        co_await witch->MoveTo(window, 1, Ease::InQuad);
        witch->Hide();
        isGone = true;
        // Only now does a tap do the same as bringing the book, so an early tap can't lead to the
        // pinch.
        WhenTapped(Pieces{book, boy}, [this] { Tell(); });
        Say(boy, "She's gone! Quick, read it to me!");
    }

    Routine Open() {
        book->ScaleTo(0.7f, 0.3f);
        co_await book->SeatOn(lap);
    }

    Routine Pinch() {
        co_await Open();
        Play("magic");
        co_await arm->PopIn(0.6f);
        Play("scream");
        boy->SetFace("face-screaming-in-fear");
        boy->SetPose("scared");
        Say(boy, "AAAAH!");
        co_await Wait(1);
    }

    Routine Read() {
        co_await Open();
        boy->SetFace("smiling-face-with-smiling-eyes");
        Say(book, "Two children found a house made of gingerbread. They ate it. The end.");
        co_await Wait(3);
        boy->SetFace("sleeping-face");
        Play("snore");
    }
};
LEVEL(Level659);
