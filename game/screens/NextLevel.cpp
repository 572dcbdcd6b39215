/*
 * Shows the end of a level and leads on from it. GoOn fixes the route on the first press and may
 * offer a login; Leave may then put an advertisement break and a cash link popup in front, and the
 * route is executed last. Sharing runs beside this: Share raises a flag, and RewardShare pays once
 * when the player returns.
 */
#include "game/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/Links.h"
#include "game/core/Outside.h"
#include "game/core/Stored.h"
#include "game/core/Strings.h"
#include "game/core/SuccessRoute.h"
#include "game/core/Weekly.h"
#include "game/screens/SocialLoginPanel.h"
#include "game/services/AdManager.h"
#include "game/services/CashLinkManager.h"
#include "game/services/SocialLoginPromoOfficer.h"
#include "services/Analytics.h"

// The success screen: praise for a level that was won, and on.
class NextLevel : public Screen {
    PIECE(Node, trophy, confetti, crossPromo, adFrame, next, share, shareBonus);
    PIECE(Label, title, endText);
    PICTURE(skipped);
    static constexpr int shareReward = 25;
    std::optional<NextRoute> route;              // once decided it stays, however often Next is pressed
    bool shared = false, hadBreak = false;

    void Start() override {
        App& app = GetApp();
        endText->SetText(app.text("Level" + std::to_string(app.game.CurrentLevelId()), "endText"));
        // IsLevelSkipped takes the ordinary level number, which says nothing of a weekly level, so
        // that case is ruled out first. BeQuiet replaces the end text set above and must come
        // after it.
        if (!app.weekly.IsThisWeeklyLevel() && app.game.IsLevelSkipped(app.game.CurrentLevel())) BeQuiet();
        (app.game.CanShowCrossPromo() ? crossPromo : adFrame)->Show();
        shareBonus->SetShown(!Stored::shareClaimed.In(app.preferences));
        PopInAll({&title.Get(), &trophy.Get(), &endText.Get(), &next.Get(), &share.Get()});
        // More coins than were last shown means that some have just been won.
        if (app.game.Coins() > app.game.shownCoins) Play("dailyGift");
        WhenTapped(next, [this] { GoOn(); });
        WhenTapped(share, [this] { Share(); });
        Listen(app.outside.visited, [this] { RewardShare(); });
    }

    void BeQuiet() {
        const Strings& strings = GetApp().strings;
        title->SetText(strings.Text("level_title", GetApp().game.CurrentLevel()));
        endText->SetText(strings.Text("skip_text"));
        trophy->SetPicture(skipped);
        confetti->Hide();
    }

    void GoOn() {
        App& app = GetApp();
        bool isFirst = !route;
        if (isFirst) route = app.game.DecideRoute();
        // Stays unusable through the login, the break and the popup, so that a second press can't
        // start another way out; execute frees it again.
        SetUsable(next, false);
        // The login is offered on the first press only. A later press, after a level that couldn't
        // be had, goes straight to Leave with the same route.
        if (isFirst && *route == NextRoute::NextLevel && app.loginPromo.ShouldShow()) PromoteLogin();
        else Leave();
    }

    void PromoteLogin() {
        App& app = GetApp();
        app.loginPromo.MarkShown();
        SocialLoginPanel::Open(app, true, [this, &app](bool signedIn) {
            app.loginPromo.Ended(signedIn);
            Leave();
        });
    }

    // Through what may stand between two levels.
    void Leave() {
        App& app = GetApp();
        Action execute = [this, &app] {
            SetUsable(next, true);               // for when that level can't be had
            app.game.Execute(*route);
        };
        // A popup that is shown receives execute to go on with; if there is none, the route is
        // executed at once.
        Action go = [&app, execute] { if (!app.cashLink.TryShowPopup(execute)) execute(); };
        // hadBreak is only touched when the setting is on, and it allows one break for this screen
        // however often Next is pressed.
        if (app.values.interstitialOnNextBtn && !std::exchange(hadBreak, true)) app.adManager.Break(app.IfStillHere(go));
        else go();
    }

    void Share() {
        App& app = GetApp();
        app.analytics.LogEvent("c_share_end_level");
        // Marks the coming return as one from sharing, since outside.visited doesn't say where the
        // player was.
        shared = true;
        app.outside.Open(MailLink("", "Zindle", app.strings.Text("settings_share_text", Links::share)), Links::share);
    }

    // Once for good, and not before the player has been away.
    void RewardShare() {
        App& app = GetApp();
        // The flag is lowered even when the reward was claimed before, so each return answers one
        // share at most.
        if (!std::exchange(shared, false) || Stored::shareClaimed.In(app.preferences)) return;
        Stored::shareClaimed.Set(app.preferences, 1);
        app.game.AddCoins(shareReward);
        shareBonus->Vanish();
    }
};
SCRIPT(NextLevel);
