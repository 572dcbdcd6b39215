/*
 * A declaration of love is passed along a row of speakers, and it reaches the girl once the kid
 * sits in the gap. Row lists who passes it on, and Confess and Toot both walk along it. Tapping
 * the suitor with the gap open plays the same Confess, but hands it to Res.
 */
#include "game/levels/framework/Level.h"

// One parrot is missing. The very small boy repeats every word, too.
class Level798 : public LevelBase {
    PIECES(Node, parrots, 3);
    PIECE(Node, gap, flower, trumpet);
    PIECE(Person, suitor, girl, kid);

    void Start() override {
        WhenBrought(kid, gap, [this] { Sit(); });
        WhenTapped(suitor, [this] {
            if (IsClosed()) Win(Confess());
            else Res(Confess());
        });
        WhenTapped(trumpet, [this] { Toot(); });
    }

    // The hidden gap is the flag; Sit hides it when the kid takes the place.
    bool IsClosed() const { return !gap->IsShown(); }

    // Now whatever is said on one side arrives on the other.
    Routine Sit() {
        Play("jump");
        kid->SeatOn(gap);
        gap->Hide();
        Say(kid, "Sit still!");
        // The flower gets its handlers only now, so before the gap is closed it brings no win.
        for (Node* speaker : Row()) WhenBrought(flower, *speaker, [this] { Win(Confess()); });
        co_await Wait(0.8f);
        // The player may have won during the wait, and the echo would then disturb the confession.
        if (!IsOver()) Say(parrots[2], "Sit still!");
    }

    Routine Toot() {
        Lock lock(trumpet);
        Play("horn");
        for (Node* speaker : Row()) {
            co_await Wait(0.5f);
            Say(*speaker, "Toot!");
        }
    }

    // Those who pass a word on, as far as it gets.
    std::vector<Node*> Row() const {
        if (!IsClosed()) return {&parrots[0], &parrots[1]};
        // The kid comes third, between the second and the last parrot, just where the word got
        // stuck before.
        return {&parrots[0], &parrots[1], &kid.Get(), &parrots[2]};
    }

    Routine Confess() {
        Say(suitor, "I love you.");
        for (Node* speaker : Row()) {
            co_await Wait(0.8f);
            Play("talk");
            speaker->Nudge({16, 10});
            Say(*speaker, "I love you!");
        }
        co_await Wait(1);
        if (!IsClosed()) {
            Say(suitor, "It didn't get past the gap!");
            co_return;
        }
        Play("kiss");
        girl->SetFace("smiling-face-with-hearts");
        suitor->SetFace("partying-face");
        co_await parrots[2].TurnTo(-30, 0.3f);
        co_await parrots[2].TurnTo(0, 0.3f);
    }
};
LEVEL(Level798);
