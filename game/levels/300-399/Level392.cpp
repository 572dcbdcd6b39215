/*
 * Swiping the three bars out of the window moves them onto their targets, and count keeps track of
 * how many have gone. Tapping the button or the phone gives only beeps until count reaches the
 * number of bars, and then wins.
 */
#include "game/levels/framework/Level.h"

// His phone has no bars, and his window has three.
class Level392 : public LevelBase {
    PIECES(Node, items, 3);
    PIECES(Node, targets, 3);
    PIECE(Node, button, phone);
    PIECE(Person, prisoner);
    int count = 0;

    void Start() override {
        WhenSwiped(items, [this](int i) { TakeOut(i); });
        WhenTapped(Pieces{button, phone}, [this] {
            if (count == items.size()) return Win(Call());
            Play("phone");
            Say(phone, "Beep. Beep. Beep.");
        });
    }

    void TakeOut(int bar) {
        Play("slide");
        // A bar that is out must not be swiped again, or it would be counted twice.
        items[bar].SetTouchable(false);
        items[bar].ToFront();
        items[bar].ScaleTo(0.6f, 1);
        items[bar].SeatOn(targets[bar], 1);
        After(0.75f, [this] { Play("laugh"); });
        if (++count < items.size()) return;
        prisoner->SetFace("star-struck");
        button->StartPlaying("pulse", 0.1f, 0.8f);
    }

    Routine Call() {
        Play("phone");
        button->Punch(0.2f);
        co_await Wait(0.8f);
        Say(prisoner, "Mum?");
        co_await Wait(1.2f);
        Say(prisoner, "I'll be home for dinner!");
    }
};
LEVEL(Level392);
