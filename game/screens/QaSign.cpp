#include "game/screens/Screen.h"

// Shows that somebody reads along what the game does, and leads to the console.
class QaSign : public Screen {
    PIECE(Node, sign);

    void Start() override {
        WhenTapped(sign, [this] { GetApp().OpenPopup("QaPairingDebugOptions"); });
    }
};
SCRIPT(QaSign);
