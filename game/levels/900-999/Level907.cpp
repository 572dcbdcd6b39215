/*
 * Hands out three cards in a fixed order and judges each use at once. A tap on a card, or dropping
 * it on the place or the robot, ends in Use, which compares it with done. The right card moves the
 * scene on by one step, and the third wins with Meet. A wrong one goes to Shout, which ends in
 * Res.
 */
#include "game/levels/framework/Level.h"

// It helps every computer, and couples, too: off, wait a little, and on again.
class Level907 : public LevelBase {
    PIECES(Node, cards, 3);              // in that order
    PIECES(Person, couple, 2);
    PIECES(Node, red, 2);
    PIECE(Node, place, robot);
    int done = 0;

    void Start() override {
        WhenTapped(couple, [this](Person& one) { Disturb(one); });
        WhenTapped(cards, [this](int card) { Use(card); });
        for (auto* goal : {&place, &robot}) WhenBrought(cards, *goal, [this](int card) { Use(card); });
    }

    void Disturb(Person& one) {
        if (done == 0) Say(one, "AND ANOTHER THING!");
        else Say(robot, "Don't touch! They're switched off.");
    }

    void Use(int card) {
        // done is both the number of cards used and the index of the next right one, so card 1 is
        // wrong while done is 0.
        if (card != done) return Shout(card);
        cards[card].Vanish();
        if (++done == 3) Win(Meet());
        else if (done == 2) Stir();
        else SwitchOff();
    }

    void SwitchOff() {
        Play("switch");
        for (int i : {0, 1}) {
            couple[i].SetFace("sleeping-face");
            couple[i].SetPose("stand");
            red[i].Hide();
        }
    }

    void Stir() {
        Play("spin");
        Say(robot, "Shhh! Let them cool down.");
    }

    void Shout(int card) {
        Play("scream");
        // Card 1 is tested first. Card 2 gets the "ON?" line while done is 0, and the other one
        // once done is 1.
        Say(couple[0], card == 1 ? "I've been waiting for ten years!" : done ? "... EVER LISTEN TO ME!" : "ON? WE ARE ON!");
        Say(couple[1], card == 1 ? "So have I!" : done ? "... TIMES I'VE TOLD YOU!" : "TOO RIGHT!");
        for (int i : {0, 1}) {
            couple[i].SetFace("pouting-face");
            couple[i].SetPose("point");
            couple[i].Shake(10);
            // SwitchOff may have hidden these.
            red[i].Show();
        }
        Res();
    }

    Routine Meet() {
        Play("switch");
        for (Person& one : couple) one.SetFace("flushed-face");
        Say(couple[0], "Excuse me, have we met?");
        co_await Wait(2);
        Play("kiss");
        couple[1].SetFace("smiling-face-with-hearts");
        Say(couple[1], "I'd have remembered!");
    }
};
LEVEL(Level907);
