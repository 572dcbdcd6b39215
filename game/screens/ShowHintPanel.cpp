#include "game/screens/Popup.h"

// The level's hint, which has been paid.
class ShowHintPanel : public Popup {
    PIECE(Label, hint);

    void Start() override {
        Popup::Start();
        hint->SetText(GetApp().text(GetApp().Shown(), "hint"));
    }
};
SCRIPT(ShowHintPanel);
