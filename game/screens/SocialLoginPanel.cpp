/*
 * Lets the player sign in with one of two providers and tells the caller whether it worked. SignIn
 * locks the buttons until End gets the answer: success closes the panel and reports true, failure
 * shakes it and leaves it open for another try. Back reports false. Either report comes only after
 * the panel has slid out.
 */
#include "game/screens/SocialLoginPanel.h"

#include "game/core/Strings.h"
#include "game/services/SocialLoginService.h"

struct Provider {
    const char *name, *text;
};
// In the order of the provider labels, which Start pairs with these by index.
static constexpr Provider providers[] = {{"GOOGLE", "_SIGN_IN_GOOGLE"}, {"FACEBOOK", "_SIGN_IN_FACEBOOK"}};

void SocialLoginPanel::Open(App& app, bool isPromo, Closed closed) {
    if (!app.socialLogin.IsPossible()) return closed(false);
    auto* panel = app.OpenPopup("SocialLoginPanel").root.Get<SocialLoginPanel>();
    // Start reads isPromo, so it has to run after OpenPopup has returned.
    panel->isPromo = isPromo;
    panel->closed = std::move(closed);
}

void SocialLoginPanel::Start() {
    Popup::Start();
    App& app = GetApp();
    title->SetText(app.strings.Text(isPromo ? "_SOCIAL_LOGIN_PROMO_TITLE" : "_SAVE_PROGRESS_TITLE"));
    subtitle->SetText(app.strings.Text(isPromo ? "_SOCIAL_LOGIN_PROMO_SUBTITLE" : "_SAVE_PROGRESS_SUBTITLE"));
    for (int i = 0; i < provider.size(); i++) {
        auto& [name, text] = providers[i];
        provider[i].SetShown(app.socialLogin.IsEnabled(name));
        provider[i].SetText(app.strings.Text(app.socialLogin.LinkedProvider() == name ? "_SOCIAL_LOGIN_SWITCH_ACCOUNT" : text));
        WhenTapped(provider[i], [this, name = name] { SignIn(name); });
    }
    // With one provider missing, the other goes half way between the two places: from y = 40 and
    // -40 to 0.
    if (!provider[0].IsShown() || !provider[1].IsShown()) {
        float middle = (provider[0].position.y + provider[1].position.y) / 2;
        for (Label& each : provider) each.position.y = middle;
    }
    // A sign-in may already be under way when the panel opens.
    SetBusy(app.socialLogin.IsBusy());
    if (isPromo) GoAway();
}

// Nobody has asked for it, so it doesn't stay for ever.
Routine SocialLoginPanel::GoAway() {
    co_await Wait(30);
    // A sign-in in progress gets up to 120 seconds more, so the panel closes after about 150 at
    // the latest. If it is closing already, Popup::Close ignores the call.
    for (int seconds = 0; seconds < 120 && GetApp().socialLogin.IsBusy(); seconds++) co_await Wait(1);
    Back();
}

void SocialLoginPanel::SignIn(const std::string& name) {
    SetBusy(true);
    GetApp().socialLogin.SignIn(name, WhileHere([this](bool well) { End(well); }));
}

void SocialLoginPanel::End(bool well) {
    SetBusy(false);
    if (well) return Close([this] { closed(true); });
    panel->Shake(8);
    if (GetApp().socialLogin.HasNoConnection()) subtitle->SetText(GetApp().strings.Text("no_connection_text"));
}

void SocialLoginPanel::SetBusy(bool busy) {
    loading->SetShown(busy);
    cloud->SetShown(!busy);
    for (Label& each : provider) SetUsable(each, !busy);
}
SCRIPT(SocialLoginPanel);
