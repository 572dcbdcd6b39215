/*
 * Three wheels have to show 1, 0 and 5. Each turn goes through Turn, which changes the digit kept
 * in shown, writes it on the wheel and compares the whole row. The rolled-up piece on the side
 * only unrolls and has no say in the lock.
 */
#include "game/levels/framework/Level.h"

// A Roman writes numbers with letters: C and V are 105.
class Level968 : public LevelBase {
    PIECES(Label, wheels, 3);
    PIECE(Node, door, rolled, full, confetti, clerk, cap, torch);
    PIECE(Person, soldier);
    const std::vector<int> cv = {1, 0, 5};
    std::vector<int> shown = {0, 0, 0};
    int turns = 0;

    void Start() override {
        WhenTapped(wheels, [this](int i) { Turn(i, 1); });
        WhenSwiped(wheels, "up", [this](int i) { Turn(i, 1); });
        // Nine forward is one back: 0 becomes 9 without the remainder ever going negative.
        WhenSwiped(wheels, "down", [this](int i) { Turn(i, 9); });
        WhenTapped(rolled, [this] { RollDown(); });
    }

    void RollDown() {
        Play("konfeti");
        rolled->ReplaceWith(full);
        confetti->Appear(1);
    }

    void Turn(int wheel, int by) {
        Play("tick");
        int& digit = shown[size_t(wheel)];
        digit = (digit + by) % 10;
        wheels[wheel].SetText(std::to_string(digit));
        wheels[wheel].Punch(0.1f);
        // Each wrong turn starts its own three seconds and remembers its number. If a fourth turn
        // follows the third, the third finds turns at 4 and keeps quiet, so the hint comes only
        // after a pause.
        if (shown == cv) Win(Open());
        else After(3, [this, turn = ++turns] { if (turn == turns && !IsOver()) Cough(); });
    }

    void Cough() {
        Play("cough");
        // Just the first wheel is looked at, so the hint says nothing about the other two.
        Say(door, shown[0] == cv[0] ? "Ahem. There's the C. And the rest?" : "Ahem. I can't see a C.");
    }

    Routine Open() {
        co_await Wait(0.4f);
        Play("door");
        co_await door->ScaleTo({0.3f, 1}, 0.5f);
        clerk->Show();
        torch->PopIn();
        co_await Wait(0.6f);
        torch->MoveTo({-110, -200}, 0.6f);
        soldier->SetFace("grinning-face");
        cap->PopIn();
        Say(soldier, "I came, I saw, I start on Monday!");
    }
};
LEVEL(Level968);
