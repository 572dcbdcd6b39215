#include "game/screens/Switch.h"

void Switch::Keep(const std::string& key, const std::string& event, Action turned) {
    App& app = GetApp();
    auto show = [this](bool on, float seconds) {
        track->ColourTo(on ? "#43b581" : "#c9c1d3", seconds);
        knob->MoveXTo(on ? 26 : -26, seconds, Ease::OutBack);
    };
    show(app.preferences.Int(key, 1), 0);
    WhenTapped(GetNode(), [=, &app] {
        bool on = !app.preferences.Int(key, 1);
        app.preferences.Set(key, int(on));
        app.analytics.LogEvent(event + (on ? "_on" : "_off"));
        show(on, 0.2f);
        turned();
    });
}
SCRIPT(Switch);
