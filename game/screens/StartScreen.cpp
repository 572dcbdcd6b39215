/*
 * Sets up the first screen's buttons from the player's progress, language and login state.
 * OfferLogin runs at the start and again whenever authentication, remote settings or the login
 * panel may have changed its answer.
 */
#include "backend/Backend.h"
#include "game/GameManager.h"
#include "game/core/LanguageFeatures.h"
#include "game/core/LevelOrder.h"
#include "game/core/Strings.h"
#include "game/screens/SocialLoginPanel.h"
#include "game/services/CashLinkManager.h"
#include "game/services/SocialLoginService.h"
#include "sdk/Sdk.h"

// The first screen: on to the next level, if there is one, or to the level of the day.
class StartScreen : public Screen {
    PIECE(Node, weekly, saveProgress);
    PIECE(Label, ready);

    void Start() override {
        App& app = GetApp();
        int next = app.game.LastUnlockedLevel();
        // The order ends with a marker entry; when the next level's index lands on it, there is
        // none left to play and the button leads to the list instead.
        bool allSolved = app.order.Levels()[size_t(next)] == LevelOrder::end;
        ready->SetText(allSolved ? app.strings.Text("levels_title") : app.strings.Text("level_title", next));
        weekly->SetShown(FeaturesOf(app.strings.CurLang()).weeklyLevels);
        // Comes after SetShown, as PopInAll skips hidden pieces.
        PopInAll({&ready.Get(), &weekly.Get()});
        WhenTapped(ready, [&app, next, allSolved] {
            if (allSolved) app.Show("Levels");
            else app.game.OpenLevel(next);
        });
        OfferLogin();
        Listen(app.backend.authenticated, [this] { OfferLogin(); });
        Listen(app.sdk.remote.fetched, [this](bool) { OfferLogin(); });
        WhenTapped(saveProgress, [this, &app] { SocialLoginPanel::Open(app, false, WhileHere([this](bool) { OfferLogin(); })); });
        After(0.5f, [&app] { app.cashLink.TryShowPopup(); });
    }

    void OfferLogin() {
        SocialLoginService& login = GetApp().socialLogin;
        // Offered only while no provider is linked.
        saveProgress->SetShown(login.LinkedProvider().empty() && login.IsPossible());
    }
};
SCRIPT(StartScreen);
