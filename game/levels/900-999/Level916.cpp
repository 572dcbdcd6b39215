/*
 * Moves the phone from the man's hand to the giraffe's mouth and gathers four children in the
 * picture. Until Lift has swapped closeUp for selfie, a tap on a child goes to Squeeze, which
 * shows one at a time. Afterwards it goes to Join, and the fourth child wins with Click.
 */
#include "game/levels/framework/Level.h"

// The longest arm in the zoo is a neck.
class Level916 : public LevelBase {
    PIECE(Node, phone, giraffe, closeUp, selfie, flash, mouth);
    PIECE(Person, man);
    PIECES(Person, children, 4);
    PIECES(Node, squeezed, 4);
    PIECES(Node, heads, 4);
    int inPhoto = 0;

    void Start() override {
        WhenBrought(phone, giraffe, [this] { Lift(); });
        WhenTapped(children, [this](int i) { selfie->IsShown() ? Join(i) : Squeeze(i); });
    }

    // Beside his ear there is room for one.
    void Squeeze(int who) {
        Play("pop");
        for (int i = 0; i < children.size(); i++) {
            squeezed[i].SetShown(i == who);
            children[i].SetFace(i == who ? "grinning-face" : "unamused-face");
        }
        // Wraps round: after child 3 it is child 0 who complains.
        Say(children[(who + 1) % children.size()], "What about me?");
    }

    Routine Lift() {
        Lock lock(phone);
        closeUp->ReplaceWith(selfie);
        SetDraggable(giraffe, false);
        // The phone is seated after the giraffe is back, so that the mouth is no longer moving.
        co_await giraffe->GoHome();
        Play("slide");
        phone->SeatOn(mouth, 0.6f);
        man->SetPose("wave");
        man->SetFace("astonished-face");
        for (Person& child : children) child.SetFace("grinning-face");
        Say(man, "Now that's an arm! Who's first?");
    }

    void Join(int who) {
        // A head on show marks a child as counted, so a second tap doesn't raise inPhoto.
        if (heads[who].IsShown()) return Say(children[who], "I'm in! That's my ear.");
        Play("jump");
        children[who].SetPose("cheer");
        children[who].Nudge({0, 40});
        heads[who].PopIn();
        if (++inPhoto == heads.size()) Win(Click());
    }

    Routine Click() {
        co_await Wait(0.6f);
        Play("camera");
        flash->Appear(0.2f);
        man->SetPose("cheer");
        Say(man, "We're all in it! And so is the whole zoo.");
    }
};
LEVEL(Level916);
