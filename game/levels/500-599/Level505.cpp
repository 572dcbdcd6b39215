/*
 * A bill is unfolded line by line, by a tap, a swipe or by bringing it to the guest, and the third
 * line makes him flee. Pinching it open does so at once. Unfold keeps the count, and both ways end
 * in Flee; the milk only sends him to sleep for a moment and leaves the count alone.
 */
#include "game/levels/framework/Level.h"

// Nothing frightens a guest but the bill.
class Level505 : public LevelBase {
    PIECE(Node, bill, milk, spider, chair, hole);
    PIECES(Label, lines, 3);
    PIECE(Person, guest, page);
    int unfolded = 0;

    void Start() override {
        WhenTapped(bill, [this] { Unfold(); });
        WhenSwiped(bill, [this] { Unfold(); });
        WhenBrought(bill, guest, [this] { SendHome(bill); Unfold(); });
        WhenBrought(milk, guest, [this] { Doze(); });
        WhenPinched(bill, 1.6f, [this] { Win(Flee()); });
    }

    void Unfold() {
        Play("paper");
        lines[unfolded].Show();
        // Until here unfolded was the index of the line to show, now it's the number of lines
        // shown. At 3 the bill doesn't grow any more, since Flee scales it; before that its height
        // becomes 1.6 and then 2.56 times the first.
        if (++unfolded == lines.size()) return Win(Flee());
        bill->size.y *= 1.6f;
        bill->JumpTo(bill->Home(), 60, 0.4f);
        guest->SetFace(unfolded == 1 ? "slightly-smiling-face" : "face-with-open-mouth");
        Say(guest, unfolded == 1 ? "One night. Quite right." : "And breakfast ...");
    }

    Routine Doze() {
        SendHome(milk);
        Play("drink");
        guest->SetFace("sleeping-face", 3);
        co_await Wait(0.8f);
        Play("snore");
        Say(page, "Great. Now he'll never leave!");
    }

    Routine Flee() {
        bill->ToFront();
        bill->ScaleTo(1, 0.1f);
        co_await bill->ScaleTo(Vec2{3.4f, 3.4f}, 0.6f);
        Play("scream");
        guest->SetFace("face-screaming-in-fear");
        co_await Wait(1);
        guest->Hide();
        hole->Show();
        Play("crack");
        chair->StartPlaying("sway", 8, 0.5f);
        co_await bill->FadeOut(0.5f);
        Say(spider, "He's forgotten his slippers.");
    }
};
LEVEL(Level505);
