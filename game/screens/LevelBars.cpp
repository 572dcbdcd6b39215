#include "game/GameManager.h"
#include "game/core/Economy.h"
#include "game/core/Gifts.h"
#include "game/core/LanguageFeatures.h"
#include "game/core/LevelChallenge.h"
#include "game/core/LevelOrder.h"
#include "game/core/Placements.h"
#include "game/core/Strings.h"
#include "game/core/Weekly.h"
#include "game/screens/Screen.h"
#include "game/services/PlayGamesStats.h"
#include "services/Analytics.h"

// What stands around a level: its number and question above; hint, gift, bulbs for an advertisement and skip below.
class LevelBars : public Screen {
    PIECE(Node, settings, back, hint, gift, weekly, ad, skip);
    PIECE(Label, title, question, hintCost, skipCost);
    int hintPrice = 0;                           // stays what its button says, even if a sale ends meanwhile

    void Start() override {
        App& app = GetApp();
        question->SetText(app.text(app.Shown(), "question"));
        hintPrice = app.economy.HintCost();
        hintCost->SetText(std::to_string(hintPrice));
        skipCost->SetText(std::to_string(app.economy.SkipCost()));
        WhenTapped(hint, [this] { After(0, [this] { OpenHint(); }); });          // another finger may win in this very frame
        WhenTapped(gift, [&app] { app.OpenPopup("DailyGiftPanel"); });
        WhenTapped(ad, [this] { WatchAd(ad, Placements::Gameplay, Placements::Gameplay.bulbs); });
        ShowWithAds(ad);
        WhenTapped(skip, [this] { OpenSkip(); });
        WhenTapped(back, [&app] { app.game.OpenLevel(0); });
        if (app.weekly.IsThisWeeklyLevel()) BeWeekly();
        else BeOrdinary();
        Beckon(hint, 15);
        Beckon(skip, 120);
    }

    void BeOrdinary() {
        App& app = GetApp();
        title->SetText(app.strings.Text("level_title", app.order.IndexOf(app.Shown())));
        if (app.challenge.State() == LevelChallengeState::Active) title->position.y += 14;       // its bar is below
        back->Hide();
        ShowGift();
        Listen(app.game.coinsChanged, [this] { ShowGift(); });       // wherever it was taken
    }

    // There is nothing to skip to from there, and the way back is the start screen.
    void BeWeekly() {
        title->SetText(GetApp().strings.Text("weekly_title", GetApp().weekly.GetDay()));
        for (Node* piece : {&settings.Get(), &gift.Get(), &weekly.Get(), &skip.Get()}) piece->Hide();
        ad->position = skip->position;
    }

    // The gift and the daily level share a place.
    void ShowGift() {
        App& app = GetApp();
        bool ready = app.gifts.DailyGiftReady() && !app.weekly.HasUnplayedWeekly();
        gift->SetShown(ready);
        weekly->SetShown(!ready && FeaturesOf(app.strings.CurLang()).weeklyLevels);
    }

    // A hint is paid once for each level.
    void OpenHint() {
        App& app = GetApp();
        if (!GetScene().takesInput) return;
        bool weekly = app.weekly.IsThisWeeklyLevel();
        std::string paid = fmt::format("hint_already_opened_{}", weekly ? app.weekly.GetPuzzleNo() : app.game.CurrentLevel());
        if (!app.preferences.Has(paid)) {
            if (!app.game.SpendCoins(hintPrice)) return app.game.OpenShopPanel();
            app.preferences.Set(paid, 1);
            app.stats.HintUsed(app.game.CurrentLevel());
            Play("getCouns");
        }
        app.game.hintOpened();
        app.OpenPopup("ShowHintPanel");
        std::string level = fmt::format("{:03}", app.game.CurrentLevel());
        app.analytics.LogEvent("Hint_Level_" + level);
        app.analytics.LogEvent("hint_used", {{"level", level}});
    }

    void OpenSkip() {
        App& app = GetApp();
        if (!GetScene().takesInput) return;      // another finger has just won
        if (app.game.Coins() < app.economy.SkipCost()) return app.game.OpenShopPanel();
        app.OpenPopup("SkipLevelPanel");
        app.analytics.LogEvent(fmt::format("Skip_Level_{:03}", app.game.CurrentLevel()));
    }

    Routine Beckon(Node& button, float seconds) {
        while (true) {
            co_await Wait(seconds);
            for (int n = 0; n < 2; n++) {
                co_await button.ScaleTo(1.15f, 0.25f);
                co_await button.ScaleTo(1, 0.25f);
            }
        }
    }
};
SCRIPT(LevelBars);
