/*
 * Pressing one of her own children ticks that child off, and the third tick wins. Pressing a
 * visitor fails after a polite word of thanks.
 */
#include "game/levels/framework/Level.h"

// Visitors behave. Who has spaghetti on the head is at home.
class Level827 : public LevelBase {
    PIECES(Person, hers, 3);
    PIECES(Person, visitors, 3);
    PIECES(Node, ticks, 3);
    PIECE(Person, mother);
    PIECE(Node, noodles);
    int found = 0;

    void Start() override {
        WhenPressed(hers, [this](int i) { Recognise(i); });
        WhenPressed(visitors, [this](Person& visitor) { Res(Thank(visitor)); });
    }

    void Recognise(int child) {
        // The tick doubles as the memory of who was found, so pressing the same child twice can't
        // count twice.
        if (ticks[child].IsShown()) return;
        Play("sparkle");
        ticks[child].PopIn();
        hers[child].SetFace("grinning-face-with-big-eyes");
        // The first two children found call out for themselves. On the third Hug takes over, and
        // there child 1 speaks, whoever was found last.
        if (++found == hers.size()) Win(Hug());
        else Say(hers[child], "Muuum!");
    }

    Routine Thank(Person& visitor) {
        Say(visitor, "That was delicious, Mrs Miller.\nMay I go home now?");
        co_await Wait(0.5f);
    }

    Routine Hug() {
        Say(hers[1], "Muuum! What's for pudding?");
        co_await Wait(1.2f);
        mother->SetPose("hug");
        mother->SetFace("smiling-face-with-hearts");
        Play("kiss");
        noodles->PopIn();
        for (Person& visitor : visitors) visitor.SetFace("relieved-face");
        Say(visitors[0], "We'll do the washing-up!");
    }
};
LEVEL(Level827);
