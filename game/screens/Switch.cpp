/*
 * Draws a switch and flips it at a tap; Keep adds storing and logging around Begin.
 */
#include "game/screens/Switch.h"

#include "services/Analytics.h"

void Switch::Begin(bool begins, std::function<void(bool on)> turned) {
    auto show = [this](bool on, float seconds) {
        track->ColourTo(on ? "#43b581" : "#c9c1d3", seconds);
        // With the track at x = 100 the knob goes to 126 for on and 74 for off.
        knob->MoveXTo(track->position.x + (on ? 26 : -26), seconds, Ease::OutBack);
    };
    show(begins, 0);
    // The state lives in this lambda, hence mutable.
    WhenTapped(GetNode(), [=, on = begins]() mutable {
        on = !on;
        show(on, 0.2f);
        turned(on);
    });
}

void Switch::Keep(const std::string& key, const std::string& event, Action turned) {
    App& app = GetApp();
    // A key that was never stored counts as on.
    Begin(app.preferences.Int(key, 1), [=, &app](bool on) {
        app.preferences.Set(key, int(on));
        app.analytics.LogEvent(event + (on ? "_on" : "_off"));
        turned();
    });
}
SCRIPT(Switch);
