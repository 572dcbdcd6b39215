/*
 * Leads the player from level to level and keeps her bulbs and progress in the preferences, where
 * each question about them is answered afresh. Opening goes from OpenLevel through ShowLevel, and
 * the current level changes only once the scene is there. A win goes through LevelPassed or
 * SkipLevel to Complete; DecideRoute then picks the next place and Execute goes there. Weekly
 * levels share ShowLevel but leave currentLevel alone. While visits is set, nothing is unlocked or
 * completed.
 */
#include "game/GameManager.h"

#include "game/App.h"
#include "game/core/Economy.h"
#include "game/core/GameValues.h"
#include "game/core/Gifts.h"
#include "game/core/LanguageFeatures.h"
#include "game/core/LevelChallenge.h"
#include "game/core/LevelOrder.h"
#include "game/core/Stored.h"
#include "game/core/SuccessRoute.h"
#include "game/core/Weekly.h"
#include "game/screens/NoInternetConnectionPopup.h"
#include "game/services/AdManager.h"
#include "game/services/PlayGamesStats.h"
#include "game/services/SocialLoginPromoOfficer.h"
#include "sdk/Sdk.h"

#include <algorithm>

// The app read for shownCoins is the parameter: the member of that name is declared later and
// isn't bound yet.
GameManager::GameManager(App& app) : shownCoins(Stored::coins.In(app.preferences)), app(app) {
    app.weekly.levelWanted.Add([this](int id, Action begun) { ShowLevel(id, std::move(begun)); });
}

int GameManager::Coins() const {
    return Stored::coins.In(app.preferences);
}

void GameManager::AddCoins(int coins) {
    Stored::coins.Set(app.preferences, Coins() + coins);
    coinsChanged();
}

// All or nothing: with 30 bulbs a price of 50 returns false and changes nothing, while a price of
// 30 leaves 0.
bool GameManager::SpendCoins(int coins) {
    if (Coins() < coins) return false;
    AddCoins(-coins);
    return true;
}

int GameManager::CurrentLevelId() const {
    return app.weekly.IsThisWeeklyLevel() ? app.weekly.GetPuzzleNo() : app.order.Levels()[size_t(currentLevel)];
}

// Held within the order of the current language: with 201 entries a stored 250 gives 200, and the
// stored number stays as it is. Entry 0 is the start screen, hence the lower bound of 1; the order
// needs at least two entries, or the bounds of the clamp would cross.
int GameManager::LastUnlockedLevel() const {
    return std::clamp(Stored::lastUnlockedLevel.In(app.preferences), 1, int(app.order.Levels().size()) - 1);
}

int GameManager::SafeReachedLevel() const {
    return Stored::reachedLevel.In(app.preferences);
}

static std::string SkippedKey(int index) {
    return "skipped" + std::to_string(index);
}

bool GameManager::IsLevelSkipped(int index) const {
    return app.preferences.Int(SkippedKey(index)) == 1;
}

// With a first level of 10 and a step of 5 it's true after 10, 15, 20 and so on. A step of 0 means
// once, after level 10 itself, and is tested first because the remainder would divide by it.
bool GameManager::CanShowCrossPromo() const {
    int since = currentLevel - app.values.crossPromoAfterLevel, every = app.values.crossPromoEveryXLevels;
    return !app.economy.DontShowAds() && since >= 0 && (every == 0 ? since == 0 : since % every == 0);
}

// Compares with the stored number, not the clamped one, so a language with fewer levels can't
// lower what was reached in a longer one.
void GameManager::Unlock(int index) {
    if (visits || index <= Stored::lastUnlockedLevel.In(app.preferences)) return;
    Stored::lastUnlockedLevel.Set(app.preferences, index);
    levelUnlocked();
}

void GameManager::OpenLevel(int index) {
    bool fromShop = std::exchange(wasInShop, false);
    // A visit lasts only while the wanted level lies beyond the unlocked ones. Going back to one
    // she has reached ends it, and progress counts again.
    visits = visits && index > LastUnlockedLevel();
    if (index < 1) {
        app.weekly.Leave();
        currentLevel = 0;
        app.Show("StartScreen");
        return;
    }
    const std::vector<int>& levels = app.order.Levels();
    index = std::min(index, int(levels.size()) - 1);         // the player may come from a language with more levels
    // Until this runs, the weekly level isn't left and currentLevel keeps its old value, so a
    // level still being fetched doesn't count as opened. Unlock comes before levelStarted, so
    // listeners already find the level unlocked.
    ShowLevel(levels[size_t(index)], [this, index, fromShop] {
        app.weekly.Leave();
        currentLevel = index;
        Unlock(index);
        levelStarted(index);
        if (!visits) LogStart();
        if (fromShop && app.ads.IsRewardedReady()) app.OpenPopup("WatchAdPanel");
    });
}

void GameManager::VisitLevel(int index) {
    visits = true;
    OpenLevel(index);
}

static std::string FourDigits(int level) {
    return fmt::format("{:04}", level);
}

void GameManager::LogStart() {
    // Complete subtracts this time from played, and it trusts it only if the level is the same
    // one.
    started = {currentLevel, played};
    app.analytics.LogEvent(fmt::format("c_StartLevel_{:03}", currentLevel));
    app.analytics.LogEvent("c_start_level", {{"level", FourDigits(currentLevel)}, {"bulb", int64_t(Coins())}});
    app.stats.LevelStarted(currentLevel, Coins(), LastUnlockedLevel());
}

// A level may have a scene of its own for a language, and one that isn't packed with the game has to be fetched first.
void GameManager::ShowLevel(int id, Action begun) {
    std::string scene = id == LevelOrder::end ? "LevelEnd" : "Level" + std::to_string(id);
    // For id 12 this is Level12_ and the name of the language; without such a scene, plain Level12
    // is shown.
    std::string variant = scene + '_' + NameOf(app.strings.CurLang());
    if (app.scenes.Has(variant)) scene = variant;
    NoInternetConnectionPopup::Fetch(app, scene, [this, scene, begun = std::move(begun)] {
        app.Show(scene);
        begun();
    });
}

void GameManager::ResumeLevel() {
    if (app.weekly.IsThisWeeklyLevel()) app.weekly.ReloadCurrentWeekly();
    else OpenLevel(currentLevel);
}

void GameManager::LevelPassed() {
    if (!app.weekly.IsThisWeeklyLevel()) Complete(false);
    else if (app.weekly.LevelPassed()) AddCoins(Weekly::reward);
}

// The break for an ad comes either here, before the next screen, or is left out here when the
// value assigns it to the next button. The step after the break is wrapped, as the player may have
// gone elsewhere by then.
void GameManager::ShowSuccess() {
    Action goOn = [this] { app.Show("NextLevel"); };
    if (app.values.interstitialOnNextBtn) goOn();
    else app.adManager.Break(app.IfStillHere(goOn));
}

// Listeners hear levelSkipped before the levelCompleted that Complete sends. On a visit Complete
// does nothing, but the next screen still comes.
void GameManager::SkipLevel() {
    levelSkipped(currentLevel);
    Complete(true);
    app.Show("NextLevel");
}

void GameManager::Complete(bool skipped) {
    if (visits) return;
    static constexpr std::array milestones = {5, 10, 20, 50, 100, 150, 200, 250, 300, 350, 400};
    // Sent before anything is stored, so listeners still see the progress from before this win.
    levelCompleted(currentLevel);
    bool isMilestone = std::ranges::count(milestones, currentLevel) > 0;
    if (isMilestone) app.analytics.LogEvent(fmt::format("c_level_complete_{}", currentLevel));
    if (started.first == currentLevel) {
        // Rounded to hundredths: 12.3456 seconds become 1234.56, then 1235, then 12.35.
        double seconds = std::nearbyint((played - started.second) * 100) / 100;
        app.analytics.LogEvent("c_complete_level", {{"level", FourDigits(currentLevel)}, {"duration", seconds},
                                                    {"bulb", int64_t(Coins())}});
        app.stats.LevelCompleted(currentLevel, seconds, Coins());
    }
    // Moves only when levels are completed in order: at 5, a win in level 7 or a replay of level 3
    // leaves it at 5, and a win in level 5 makes it 6.
    if (SafeReachedLevel() == currentLevel) {
        Stored::reachedLevel.Set(app.preferences, currentLevel + 1);
        reachedLevelIncreased(currentLevel + 1);
    }
    app.analytics.LogEvent("Level_Completed_" + NameOf(app.strings.CurLang()), {{"Level", int64_t(currentLevel)}});
    TellFriends();
    // Written after a real win too, so solving a level later clears its mark as skipped.
    app.preferences.Set(SkippedKey(currentLevel), int(skipped));
    Unlock(currentLevel + 1);
    // Has to follow Unlock, since it passes on the number that Unlock may just have raised.
    app.order.TryLockSource(LastUnlockedLevel());
}

void GameManager::TellFriends() {
    static constexpr std::array milestones = {20, 50, 100, 150, 200, 250};
    app.sdk.TellFriends(fmt::format("Level_Completed_{:03}_{}", currentLevel, NameOf(app.strings.CurLang())));
    if (std::ranges::count(milestones, currentLevel)) app.sdk.TellFriends(fmt::format("c_level_complete_{}", currentLevel));
}

// Counts a played level for the login promo on the way, unless it was a weekly one, so a second
// call for the same success screen would count it twice.
NextRoute GameManager::DecideRoute() {
    bool rated = Stored::rateSent.In(app.preferences);
    if (!app.weekly.IsThisWeeklyLevel()) app.loginPromo.IncreaseLevelsPlayed();
    return app.successRoute.Next({
        .afterWeekly = app.weekly.IsThisWeeklyLevel(),
        .unplayedWeekly = app.weekly.HasUnplayedWeekly(),
        .rateLevel = !rated && std::ranges::count(*app.values.rateLevelIndexes, currentLevel) > 0,
        .adReady = app.ads.IsRewardedReady(),
        .wheelOffered = FeaturesOf(app.strings.CurLang()).wheel});
}

void GameManager::Execute(NextRoute route) {
    switch (route) {
        case NextRoute::WeeklyLevels: app.Show("WeeklyLevels"); break;
        case NextRoute::MainMenu: OpenLevel(0); break;
        case NextRoute::RateLevel:
            // No level is opened here, so the step forward is made by hand: ResumeLevel then opens
            // the next level, not the one just passed.
            Unlock(++currentLevel);
            app.Show("LevelRate");
            break;
        case NextRoute::Bonus: app.Show("BonusScreen"); break;
        case NextRoute::Wheel: app.Show("WheelScreen"); break;
        case NextRoute::NextLevel: OpenLevel(currentLevel + 1); break;
    }
}

bool GameManager::Back() {
    const std::string& scene = app.Shown();
    // The list of levels shares the prefix but isn't a level. From level 7 the key leads to level
    // 6, from level 1 to the start screen, and from a screen such as the shop back to the current
    // level.
    bool inLevel = scene.starts_with("Level") && scene != "Levels";
    if (scene == "StartScreen") app.OpenPopup("ExitPopup");
    else if (scene == "OtherGames") app.Show("Settings");
    else if (app.weekly.IsThisWeeklyLevel()) OpenLevel(0);
    else OpenLevel(inLevel ? currentLevel - 1 : currentLevel);
    return true;
}

bool GameManager::CanInterrupt() const {
    const Scene* screen = app.layers.Find(app.Shown());
    bool isBusy = std::ranges::any_of(app.pointers.All(), [](auto& pointer) { return pointer->down; });      // drags something, perhaps
    return screen && screen->takesInput && screen->name != "Splash" && !app.layers.IsCovered() && !isBusy;     // not over a win
}

void GameManager::CheckProgressAndShowPopups(bool asked) {
    app.challenge.CheckState();
    switch (app.challenge.State()) {
        case LevelChallengeState::Failed: app.OpenPopup("LevelChallengeFail"); break;
        case LevelChallengeState::RewardEarned: app.OpenPopup("LevelChallengeSuccess"); break;
        default: if (asked || app.challenge.IsReady2ShowStartPopup()) app.OpenPopup("LevelChallengeStart");
    }
}

void GameManager::GiveNotificationGift() {
    if (!CanInterrupt()) return;
    switch (app.gifts.Offer(app.strings.CurLang(), app.ads.IsRewardedReady())) {
        case Gift::None: break;
        case Gift::Daily: app.OpenPopup("DailyGiftPanel"); break;
        case Gift::Notification: app.OpenPopup("NotificationBulbGiftPanel"); break;
    }
}

void GameManager::OpenSettingsPanel() {
    app.analytics.LogEvent("c_open_settings");
    app.Show("Settings");
}

void GameManager::OpenShopPanel() {
    // OpenLevel clears this the next time it's called, and offers the ad panel once that level has
    // begun if an ad is ready.
    wasInShop = true;
    app.analytics.LogEvent("c_shop_open");
    app.Show("Shop");
}
