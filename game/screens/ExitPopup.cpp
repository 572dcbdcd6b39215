/*
 * Logs the player's choice first, then closes the popup and hands Close what should follow:
 * leaving the app for yes, an empty action for no.
 */
#include "game/core/Outside.h"
#include "game/screens/Popup.h"
#include "services/Analytics.h"

// Asks before the player goes.
class ExitPopup : public Popup {
    PIECE(Node, yes, no);

    void Start() override {
        Popup::Start();
        WhenTapped(yes, [this] { Answer("c_exit_popup_yes", [&app = GetApp()] { app.outside.leave(); }); });
        WhenTapped(no, [this] { Answer("c_exit_popup_no", {}); });
    }

    void Answer(const char* event, Action then) {
        GetApp().analytics.LogEvent(event);
        Close(std::move(then));
    }
};
SCRIPT(ExitPopup);
