/*
 * Connects the settings screen: three switches that store themselves, and buttons that open other
 * screens, popups or links. Switch::Keep saves and logs a change before it calls the action given
 * here. Links are put together once in Start, and LeadsOut logs the tap before it opens one.
 */
#include "game/GameManager.h"
#include "game/core/Links.h"
#include "game/core/Outside.h"
#include "game/core/Stored.h"
#include "game/core/Strings.h"
#include "game/screens/SocialLoginPanel.h"
#include "game/screens/Switch.h"
#include "game/services/MyNotificationController.h"
#include "game/services/SocialLoginService.h"
#include "sdk/Sdk.h"
#include "services/Analytics.h"

#include <sys/utsname.h>

// The player's switches, and the ways out of the game.
class Settings : public Screen {
    PIECE(Switch, sound, music, notifications);
    PIECE(Node, close, saveProgress, language, share, support, otherGames, privacy, terms, choices);

    void Start() override {
        App& app = GetApp();
        sound->Keep(Stored::soundOn.key, "c_settings_sound", [&app] { app.ApplySound(); });
        music->Keep(Stored::musicOn.key, "c_settings_music", [&app] { app.ApplySound(); });
        notifications->Keep(Stored::notificationsOn.key, "c_settings_notification", [&app] { app.reminders.RequestPermission(); });
        saveProgress->SetShown(app.socialLogin.IsPossible());
        // False chooses the plain wording and leaves out the timed closing that the promotion has.
        WhenTapped(saveProgress, [&app] { SocialLoginPanel::Open(app, false); });
        WhenTapped(language, [&app] {
            app.analytics.LogEvent("c_settings_language");
            app.OpenPopup("SelectLanguagePanel");
        });
        WhenTapped(otherGames, [&app] {
            app.analytics.LogEvent("c_try_our_other_games");
            app.Show("OtherGames");
        });
        // The share text is resolved here, in the language set when the screen starts, not at the
        // tap.
        LeadsOut(share, "c_settings_share", MailLink("", "Zindle", app.strings.Text("settings_share_text", Links::share)), Links::share);
        LeadsOut(support, "c_settings_help_support", SupportLink(app), Links::support);
        LeadsOut(privacy, "c_settings_privacy_policy", Links::privacy);
        LeadsOut(terms, "c_settings_terms_of_use", Links::terms);
        // Takes an argument only because the signal passes one; it is ignored, so the first call
        // can hand over app. Without that call the button would keep its scene's state until the
        // signal comes.
        auto offerChoices = [this, &app](auto&) { choices->SetShown(app.sdk.consentFlow.CanChange()); };
        offerChoices(app);
        Listen(app.sdk.consent.known, offerChoices);
        WhenTapped(choices, [&app] { app.sdk.consentFlow.Change(); });
        WhenTapped(close, [&app] { app.game.ResumeLevel(); });
    }

    void LeadsOut(Node& button, const char* event, const std::string& link, const std::string& address = "") {
        // Link and address are held by value, because the strings passed in may be temporaries
        // that are gone long before a tap.
        WhenTapped(button, [&app = GetApp(), event, link, address] {
            app.analytics.LogEvent(event);
            app.outside.Open(link, address);
        });
    }

    // What the makers need to know to help.
    static std::string SupportLink(const App& app) {
        const Strings& strings = app.strings;
        utsname system;
        uname(&system);
        // The translated text gets three values in this order: machine, system name with release,
        // game version. Translations rely on that order.
        std::string body = strings.Text("settings_email_text", system.machine, fmt::format("{} {}", system.sysname, system.release), App::version);
        body += fmt::format("\nSystem Language: {}\nCurrent Language: {}\nAdjust Ad ID: {}", SystemLanguageName(), NameOf(strings.CurLang()),
                            app.sdk.attribution.AdvertisingId());
        return MailLink(Links::support, "FEEDBACK/SUGGESTION for ZINDLE", body);
    }
};
SCRIPT(Settings);
