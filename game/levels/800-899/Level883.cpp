/*
 * Three mouths have to be shut, but the third can't be until its owner is awake. A press on a
 * talker or his word goes to Shut while the word is shown and to Poke otherwise. Poking the
 * sleeper uses up his snores, and the last one leads to Wake, which shows his word and so makes
 * him shuttable.
 */
#include "game/levels/framework/Level.h"

// Letters fall into the soup from open mouths.
class Level883 : public LevelBase {
    PIECES(Person, talkers, 3);              // the last one sleeps
    PIECES(Node, words, 3);
    PIECES(Node, snores, 3);
    PIECES(Person, silent, 2);
    PIECE(Node, pot, letters, thanks);
    PIECE(Person, guest);
    PIECE(Label, counter);
    // left counts the snores still to be poked, shut the mouths already closed.
    int left = 3, shut = 0;

    void Start() override {
        WhenTapped(silent, [this](Person& cook) { Accuse(cook); });
        for (int i = 0; i < talkers.size(); i++)
            WhenPressed(Pieces{talkers[i], words[i]}, [this, i] { words[i].IsShown() ? Shut(i) : Poke(i); });
        WhenPressed(snores, [this] { Poke(2); });
        // Ends by itself, as Poke(2) takes one off left on each pass while any remain. Shaking
        // does the same.
        WhenHeld(talkers[2], 1, [this] { while (left) Poke(2); });
        WhenShaken([this] { while (left) Poke(2); });
    }

    void Accuse(Person& cook) {
        Play("plop");
        cook.SetFace("face-with-open-mouth", 2);
        Say(cook, "Who, me? I haven't said a word!");
        Res();
    }

    void Poke(int cook) {
        // Snores belong to cook 2. Anyone else, or he himself once left is 0, just mumbles.
        if (cook != 2 || !left) return Say(talkers[cook], "Mm! Mm-mm!");
        Play("plop");
        // Counting down first gives the index: from 3, the snores go in the order 2, 1, 0.
        Node& snore = snores[--left];
        snore.MoveTo(pot, 0.4f);
        snore.FadeOut(0.4f);
        if (!left) After(0.28f, [this] { Wake(); });
    }

    void Wake() {
        talkers[2].SetFace("grinning-face");
        words[2].PopIn();
    }

    void Shut(int cook) {
        Play("hit");
        // Hiding the word sends later presses to Poke, so one mouth can't be counted twice.
        words[cook].Hide();
        talkers[cook].SetFace("face-with-hand-over-mouth");
        counter->SetText(std::to_string(++shut) + "/3");
        if (shut == talkers.size()) Win(Thank());
    }

    Routine Thank() {
        letters->FadeOut(0.5f);
        co_await Wait(1);
        guest->SetFace("smiling-face-with-smiling-eyes");
        Say(guest, "Thank you! Nothing but tomato!");
        co_await Wait(1);
        Play("plop");
        thanks->PopIn();
        guest->SetFace("face-with-open-mouth");
    }
};
LEVEL(Level883);
