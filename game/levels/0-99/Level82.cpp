/*
 * Runs a puzzle in which six bubbles must be tapped from the last to the first. Count compares two
 * tallies, the taps so far and those that came in the right order; while they agree the boxer
 * rises, and after the sixth tap the level is won through Rise or ends in the referee's count.
 */
#include "game/levels/framework/Level.h"

// Counted back from six, he's up again at zero.
class Level82 : public LevelBase {
    PIECES(Node, bubbles, 6);
    PIECES(Node, stars, 3);
    PIECE(Person, boxer, referee, opponent);
    int counted = 0, back = 0;

    void Start() override {
        WhenTapped(bubbles, [this](int i) { Count(i); });
    }

    void Count(int number) {
        // A bubble that has been counted stays dimmed, so a second tap on it changes nothing.
        if (bubbles[number].opacity < 1) return;
        Play("bell");
        bubbles[number].opacity = 0.25f;
        // The bubbles due are 5, 4, 3 and so on. One wrong tap leaves back behind counted for
        // good: after 5, 4, 0 they are 2 and 3, and he lies flat again.
        if (number == bubbles.size() - 1 - counted) back++;
        bool rising = ++counted == back;
        // Each right tap lifts him 15 degrees, so two bring him to 60 and six to 0, upright.
        boxer->TurnTo(rising ? 90 - 15.0f * float(back) : 90, 0.3f);
        boxer->SetFace(rising ? "face-with-raised-eyebrow" : "face-with-spiral-eyes");
        if (counted < bubbles.size()) return;
        if (rising) return Win(Rise());
        Say(referee, "Seven, eight, nine, ten. Out!");
        Res();
    }

    Routine Rise() {
        Say(referee, "Zero!");
        co_await Wait(0.4f);
        boxer->SetFace("grinning-face");
        for (Node& star : stars) star.MoveYTo(10, 0.5f, Ease::InQuad);
        co_await Wait(0.8f);
        Play("fall");
        opponent->SetFace("face-with-spiral-eyes");
        opponent->TurnTo(90, 0.5f, Ease::InQuad);
    }
};
LEVEL(Level82);
