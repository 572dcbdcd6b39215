#include "game/levels/framework/Level.h"

// A hen that has eaten lays an egg, and with an egg in it his hair is a nest.
class Level926 : public LevelBase {
    PIECE(Node, hen, corn, bowl, egg, hair, seat, glasses, stare);
    PIECE(Person, boy, emma);
    bool sits = false, fed = false;

    void Start() override {
        WhenBrought(corn, hen, [this] { Feed(); });
        WhenBrought(corn, bowl, [this] { Feed(); });
        WhenBrought(hen, hair, [this] { Sit(); });
        WhenBrought(egg, hair, [this] { Win(Brood()); });
    }

    void Feed() {
        fed = true;
        Play("eat");
        corn->Vanish();
        if (sits) Win(Brood());
        else Lay();
    }

    Routine Lay() {
        co_await hen->Nudge({0, -16}, 0.6f);
        Play("plop");
        egg->PopIn();
        Say(hen, "Cluck! An egg! Now where do I put it?");
    }

    void Sit() {
        sits = true;
        if (fed) Win(Brood());
        else Settle();
    }

    Routine Settle() {
        Play("chicken");
        co_await hen->SeatOn(seat);
        Say(hen, "Cosy! If only I'd eaten ...");
    }

    Routine Brood() {
        Play("chicken");
        // A hen that sat down hungry and was fed there never went through Lay, so the egg may
        // still be hidden.
        egg->Show();
        egg->SeatOn(hair);
        // Keeps her in front of the egg that she is to cover.
        hen->ToFront();
        co_await hen->SeatOn(seat);
        boy->SetFace("astonished-face");
        co_await Wait(0.8f);
        emma->SetFace("face-with-open-mouth");
        glasses->ReplaceWith(stare);
        co_await emma->MoveTo({-10, -130}, 1.2f);
        boy->SetFace("smiling-face-with-hearts");
        Say(emma, "Don't move!");
    }
};
LEVEL(Level926);
