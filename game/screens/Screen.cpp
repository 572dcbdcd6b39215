#include "game/screens/Screen.h"

void Screen::WhenTapped(Node& button, Action action) {
    WhenClicked(button, [this, &button, action = std::move(action)] {
        Play("buttonClick");
        button.Punch(-0.06f, 0.2f);
        action();
    });
}
