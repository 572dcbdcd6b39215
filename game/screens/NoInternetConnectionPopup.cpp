/*
 * Runs an action once a level is on the device, fetching it first if needed. The popup's layer
 * opens at once, but Popup::Start, which slides the panel in, is put off until Answered hears of a
 * failure. A tap on refresh then closes the popup and begins again with the same level and action.
 */
#include "game/screens/NoInternetConnectionPopup.h"

#include "game/core/RemoteLevels.h"
#include "game/core/Strings.h"

void NoInternetConnectionPopup::Fetch(App& app, const std::string& level, Action then) {
    if (app.scenes.Has(level)) return then();
    auto* popup = app.OpenPopup("NoInternetConnectionPopup").root.Get<NoInternetConnectionPopup>();
    // Start reads level, so it has to run after OpenPopup has returned.
    popup->level = level;
    popup->then = std::move(then);
}

void NoInternetConnectionPopup::Start() {
    After(0.4f, [this] { if (!failed) waiting->FadeIn(0.2f); });
    GetApp().remoteLevels.Fetch(level, WhileHere([this](RemoteLevels::Answer answer) { Answered(answer); }));
}

void NoInternetConnectionPopup::Answered(RemoteLevels::Answer answer) {
    App& app = GetApp();
    if (answer == RemoteLevels::Answer::Here) {
        app.layers.Close(GetScene());
        return then();
    }
    failed = true;
    waiting->Hide();
    if (answer == RemoteLevels::Answer::Missing) {
        title->SetText(app.strings.Text("level_missing_title"));
        words->SetText(app.strings.Text("level_missing_text"));
    }
    // Level and action are copied, since Fetch runs after this popup's layer is closed.
    WhenTapped(refresh, [this, &app] { Close([&app, level = level, then = then] { Fetch(app, level, then); }); });
    Popup::Start();
}

bool NoInternetConnectionPopup::Back() {
    // Before a failure nothing has slid in, so the layer closes directly and the action is
    // dropped.
    if (failed) return Popup::Back();
    GetApp().layers.Close(GetScene());
    return true;
}
SCRIPT(NoInternetConnectionPopup);
