#include "game/levels/framework/Level.h"

// Each button lights only its half of the screen, and only while it is held.
class Level22 : public LevelBase {
    PIECES(Node, buttons, 2);
    PIECES(Node, halves, 2);

    void Start() override {
        for (int i : {0, 1}) {
            WhenPressed(buttons[i], [this, i] { Light(i); });
            WhenReleased(buttons[i], [this, i] { halves[i].SetShown(buttons[i].IsHeld()); });
        }
    }

    void Light(int i) {
        Play("switch");
        halves[i].Show();
        if (!halves[1 - i].IsShown()) return;
        Play("cat");
        Win(2);
    }
};
LEVEL(Level22);
