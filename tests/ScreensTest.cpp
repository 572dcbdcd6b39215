/*
 * Tries the screens and popups one at a time and checks what they pay, where they lead and what
 * they store. Most tests use a Player, which runs the app without a home folder and plays steps
 * written as text, such as "tap claim, back". An advertisement it is shown doesn't end by itself:
 * its ending is kept until a step calls it. Many tests are tables of services, steps and the bulbs
 * expected at the end.
 */
#include "engine/scene/Label.h"
#include "game/App.h"
#include "game/GameManager.h"
#include "game/commands/StepPlayer.h"
#include "game/core/Economy.h"
#include "game/core/GameValues.h"
#include "game/core/LevelOrder.h"
#include "game/core/Outside.h"
#include "game/core/Strings.h"
#include "game/core/Wheel.h"
#include "sdk/Sdk.h"
#include "sdk/ads/Ads.h"
#include "services/Analytics.h"
#include "services/ConsentService.h"
#include "services/LocalAdNetwork.h"
#include "services/TellTale.h"
#include "tests/TestGame.h"

#include <algorithm>
#include <gtest/gtest.h>
#include <sstream>

using namespace std::chrono_literals;

// The whole game, played by hand. Advertisements end when the test says so.
class Player {
public:
    // The packs lie beside the test program. The hook for advertisements is set before they are
    // started, so that none can be shown without it, and a player begins in level 1.
    explicit Player(const std::string& services = "")
        : app({.packs = std::filesystem::canonical("/proc/self/exe").parent_path(), .home = {}, .silent = true, .services = services}, clock) {
        app.adNetwork.showCard = [this](Action watched, Action closed) {
            // Keeps both actions instead of running them, so the advertisement stays open until
            // the test ends it. The reward comes before the closing, and a cancelled one just
            // closes. Calling it twice repeats the reward, which is how tests check that it is
            // paid once.
            ad = [watched, closed](bool earned) {
                if (earned) watched();
                closed();
            };
        };
        app.localAnalytics.SetConsent({.analyticsStorage = true});
        app.ads.Start();
        app.waits.Step(6);                           // the first have been loaded
        app.outside.launch = [this](const std::string& link) { opened = link; };
        app.game.OpenLevel(1);
        Run(1);
    }

    // Every test with a Player thus also fails when an error was logged during the player's life.
    ~Player() { EXPECT_EQ(LoggedErrors(), errors); }

    // Goes by whole frames, so the time run is at least the seconds asked for.
    void Run(float seconds) {
        for (float passed = 0; passed < seconds; passed += StepPlayer::frame) app.Step(StepPlayer::frame);
    }

    // "tap claim, ad earned, back": what players do, one after the other, in that scene.
    void Do(Scene& scene, const std::string& steps) {
        // Steps are cut at the commas, and the blanks before each are skipped. Back and the
        // endings of advertisements are done here, anything else goes to a StepPlayer.
        std::istringstream in(steps);
        for (std::string step; std::getline(in >> std::ws, step, ',');) {
            if (step == "back") app.layers.Back();
            else if (step == "ad earned" || step == "ad cancelled") ad(step == "ad earned");
            else Play(scene, step);
            Run(step.starts_with("ad") ? 1.5f : 0.5f);           // a late reward is waited for
        }
    }

    // Away, and back to the game.
    void Leave() {
        app.outside.SetHidden(true);
        app.outside.SetHidden(false);
        Run(0.1f);
    }

    int Bulbs() const { return app.game.Coins() - 50; }      // more than at the start

    // Declared before the app and so counted before it is built; errors logged while it starts are
    // noticed too.
    const int errors = LoggedErrors();
    FakeClock clock;
    App app;
    // The ending of the advertisement shown last. A test can set it to {} and see later whether
    // another was shown.
    Ads::Answer ad;
    std::string opened;

private:
    void Play(Scene& scene, const std::string& step) {
        // Plays one step, with a frame of the app after each frame of the step, until it is done.
        // A step that couldn't be carried out fails the test with its reason.
        StepPlayer player(app.layers, scene, {}, false);
        player.Begin({step});
        while (!player.IsDone()) {
            player.Frame();
            app.Step(StepPlayer::frame);
        }
        EXPECT_EQ(player.Failure(), "");
    }
};

TEST(ScreensTest, EveryPopupCloses) {
    // The bulbs are what is gained in the end. An advertisement doubles the daily gift from 20 to
    // 40 and the notification's from 25 to 50. Back doesn't close these two, so no gift is lost by
    // it, and after a cancelled or failed advertisement the plain gift can still be claimed.
    struct { const char* popup; const char* services; const char* steps; int bulbs; } cases[] = {
        {"DailyGiftPanel", "", "back, tap claim", 20},
        {"DailyGiftPanel", "", "tap ad, ad earned", 40},
        {"DailyGiftPanel", "", "tap ad, ad cancelled, tap claim", 20},
        {"DailyGiftPanel", "", "tap ad, ad cancelled, tap ad, ad earned", 40},
        {"DailyGiftPanel", "ad-shows=wrong", "tap ad, tap claim", 20},
        {"DailyGiftPanel", "ads=wrong", "tap claim", 20},
        {"NotificationBulbGiftPanel", "", "back, tap claim", 25},
        {"NotificationBulbGiftPanel", "", "tap ad, ad earned", 50},
        {"NotificationBulbGiftPanel", "", "tap ad, ad cancelled, tap claim", 25},
        {"NotificationBulbGiftPanel", "ads=wrong", "tap claim", 25},
        {"GiftPanel", "", "tap open", 10},
        {"GiftPanel", "", "back", 0},
        {"RewardedOffer", "", "tap watch, ad earned", 40},
        {"RewardedOffer", "", "tap watch, ad cancelled", 0},
        {"RewardedOffer", "ad-shows=wrong", "tap watch", 0},
        {"RewardedOffer", "", "back", 0},
        {"WatchAdPanel", "", "tap watch, ad earned", 25},
        {"WatchAdPanel", "", "tap close", 0},
        {"SelectLanguagePanel", "", "tap en, back", 0},
        {"ShowHintPanel", "", "back", 0},
        {"SkipLevelPanel", "", "back", 0},
        {"ExitPopup", "", "back", 0},
    };
    for (auto& [popup, services, steps, bulbs] : cases) {
        SCOPED_TRACE(std::string(popup) + ": " + steps);
        Player player(services);
        Scene& scene = player.app.OpenPopup(popup);
        player.Run(1);
        player.Do(scene, steps);
        player.Run(3);
        EXPECT_FALSE(player.app.layers.IsOpen(scene));
        EXPECT_EQ(player.Bulbs(), bulbs);
    }
}

TEST(ScreensTest, NoButtonPromisesWhatCantBeHad) {
    // An empty screen name stands for the level itself.
    struct { const char *screen, *button; } cases[] = {{"", "ad"}, {"NextLevel", "stop"}, {"Shop", "watch"}};
    for (const std::string services : {"", "ads=silent", "ad-shows=silent"}) {
        for (auto& [screen, button] : cases) {
            SCOPED_TRACE(services + ' ' + button);
            TestGame game(services);
            game.app.game.OpenLevel(1);
            if (*screen) game.app.Show(screen);
            game.Run(1);
            // With silent ads nothing has been loaded, so there is no button. With silent shows
            // there is something to offer and the button is there, but once tapped in vain it has
            // to vanish.
            EXPECT_EQ(game.Seen(button) != nullptr, services != "ads=silent");
            if (services != "ad-shows=silent") continue;
            game.Tap(button);
            game.Run(10);
            EXPECT_FALSE(game.Seen(button)) << "the network has fallen silent";
        }
    }
    Player player;
    // Leaves 10 bulbs, too few for the 50 that a skip costs, so the tap leads to the shop.
    player.app.game.SpendCoins(40);
    player.Do(player.app.OpenPopup("SkipLevelPanel"), "wait 1, tap skip");
    EXPECT_EQ(player.app.Shown(), "Shop");
}

TEST(ScreensTest, HastyFingersOnNextSeeOneAdvertisement) {
    Player player;
    player.app.game.OpenLevel(6);
    // Without the next level the player can't get away from the success screen, and Next can be
    // tapped again and again.
    player.app.scenes.Remove("Level" + std::to_string(player.app.order.Levels()[7]));
    player.app.values.Read({{"interstitial_on_next_btn_android", "true"}}, player.app.preferences);
    Scene& success = player.app.Show("NextLevel");
    player.Do(success, "tap next, ad cancelled, wait 3, back");
    // Emptied after the first advertisement, so it stays empty only if the next three taps show
    // none.
    player.ad = {};
    for (int time = 0; time < 3; time++) player.Do(success, "tap next, wait 3, back");
    EXPECT_FALSE(player.ad);
}

TEST(ScreensTest, PlayersAreAskedBeforeTheyBegin) {
    FakeClock clock;
    // Built by hand, because a Player has already given an answer about consent and opened a
    // level.
    App app({.packs = std::filesystem::canonical("/proc/self/exe").parent_path(), .home = {}, .silent = true}, clock);
    app.Show("Splash");
    app.sdk.Start();
    while (app.Shown() == "Splash") app.Step(StepPlayer::frame);
    for (int frame = 0; frame < 10; frame++) app.Step(StepPlayer::frame);
    EXPECT_TRUE(app.layers.Find("ConsentPopup"));
}

TEST(ScreensTest, GiftsWaitUntilTheyAreTaken) {
    Player player;
    // More than a day later, so a daily gift is due.
    player.clock.now += 25h;
    for (int day : {0, 1}) player.app.preferences.Set(fmt::format("weekly_level_completed_{}", day), 1);
    // Opening a level puts the gift away without taking it, so the second return must bring it up
    // again.
    for (int visit = 0; visit < 2; visit++) {
        player.Leave();
        EXPECT_TRUE(player.app.layers.IsCovered());
        player.app.game.OpenLevel(1);
        player.Run(1);
    }
    // The button in the bars stays as long as the gift is waiting. Claiming takes it away, and the
    // next return covers nothing.
    Node* button = player.app.layers.Find("LevelBars")->root.Find("gift");
    EXPECT_TRUE(button->IsShown());
    player.Do(player.app.OpenPopup("DailyGiftPanel"), "tap claim, wait 3");
    EXPECT_FALSE(button->IsShown());
    player.Leave();
    EXPECT_FALSE(player.app.layers.IsCovered());

    player.Do(player.app.OpenPopup("GiftPanel"), "tap open, wait 3");
    // The gift from this panel is given once. Opened again, the panel has nothing to open, and the
    // sum is 20 from the daily gift and 10 from this one.
    Scene& again = player.app.OpenPopup("GiftPanel");
    player.Run(1);
    EXPECT_FALSE(again.root.Find("open")->IsShown());
    EXPECT_EQ(player.Bulbs(), 30);
}

// Whatever the advertisement does, there is a way on to the next level, and what was earned is paid once.
TEST(ScreensTest, BonusAndWheelSurviveTheirAdvertisements) {
    // The second pack pays 50 for an advertisement, once, even if the ending is called twice or
    // the pack is tapped again afterwards. What was earned counts even when the player has already
    // declined. Each way must end in level 2.
    struct { const char* screen; const char* services; const char* steps; int bulbs; } cases[] = {
        {"BonusScreen", "", "tap pack[1], ad earned, tap collect", 50},
        {"BonusScreen", "", "tap pack[1], ad earned, ad earned, tap collect", 50},
        {"BonusScreen", "", "tap pack[1], ad earned, wait 1, tap pack[1], ad earned, tap collect", 50},
        {"BonusScreen", "", "tap pack[1], ad cancelled, tap pack[0], tap pack[1], ad earned, tap collect", 50},
        {"BonusScreen", "", "tap pack[1], ad cancelled, tap noThanks", 0},
        {"BonusScreen", "", "tap pack[1], tap noThanks, ad earned", 50},
        {"BonusScreen", "ads=wrong", "tap pack[1], tap noThanks", 0},
        {"WheelScreen", "", "tap spin, ad cancelled, tap skip", 0},
        {"WheelScreen", "ads=wrong", "tap spin, tap skip", 0},
    };
    for (auto& [screen, services, steps, bulbs] : cases) {
        SCOPED_TRACE(std::string(screen) + ": " + steps);
        Player player(services);
        player.Do(player.app.Show(screen), steps);
        player.Run(4);
        EXPECT_EQ(player.app.game.CurrentLevel(), 2);
        EXPECT_EQ(player.Bulbs(), bulbs);
    }
}

TEST(ScreensTest, TheBonusScreenWaitsForALevelThatCantBeHadYet) {
    Player player;
    // The text is copied before the scene is removed, so that it can be put back later.
    std::string next = "Level" + std::to_string(player.app.order.Levels()[2]), text(player.app.scenes.Get(next));
    player.app.scenes.Remove(next);
    Scene& bonus = player.app.Show("BonusScreen");
    // The first collect finds no level to go to. The second succeeds once the scene is back, and
    // two collects still pay 50 in total.
    player.Do(bonus, "tap pack[1], ad earned, tap collect, wait 3, back");
    player.app.scenes.Add(next, text);
    player.Do(bonus, "tap collect, wait 3");
    EXPECT_EQ(player.app.Shown(), next);
    EXPECT_EQ(player.Bulbs(), 50);
}

TEST(ScreensTest, WhoHasRatedGoesOnOnceTheLevelCanBeHad) {
    Player player;
    std::string next = "Level" + std::to_string(player.app.order.Levels()[1]), text(player.app.scenes.Get(next));
    player.app.scenes.Remove(next);
    Scene& rate = player.app.Show("LevelRate");
    // The second star means two stars, too few to be sent to the store. With the level missing the
    // player stays on the screen, and the same button must work later.
    player.Do(rate, "tap star[1], tap send, wait 3, back");
    player.app.scenes.Add(next, text);
    player.Do(rate, "tap send");
    player.Run(1);
    EXPECT_EQ(player.app.Shown(), next);
}

TEST(ScreensTest, TheSettingsLeadToAnotherAnswerAboutThePlayer) {
    TestGame game;
    // Without this entry the settings offer no choices. The value 1 says that GDPR applies.
    game.app.preferences.Delete("IABTCF_gdprApplies");
    game.app.Show("Settings");
    game.Run(1);
    EXPECT_FALSE(game.Seen("choices"));
    game.app.preferences.Set("IABTCF_gdprApplies", 1);           // the first answer comes while they are open
    game.app.localConsent.changed();
    game.Run(0.1f);
    game.Tap("choices");
    // Only the advertisements are ticked, so personal ones become allowed and analytics stay
    // refused.
    game.Tap("ads");
    game.Tap("done");
    EXPECT_TRUE(game.app.sdk.consent.Current().AdPersonalizationAllowed());
    EXPECT_FALSE(game.app.sdk.consent.Current().AnalyticsAllowed());
    EXPECT_FALSE(game.Seen("done"));
}

TEST(ScreensTest, ThePrizeIsGivenBeforeTheWheelTurns) {
    // One advertisement, one that ends twice, and one that ends after the player has tapped skip:
    // each must give exactly one prize.
    for (const char* steps : {"tap spin, ad earned", "tap spin, ad earned, ad earned", "tap spin, tap skip, ad earned"}) {
        SCOPED_TRACE(steps);
        Player player;
        std::vector<std::string> prizes;
        player.app.tellTale.told.Add([&](const std::string& line) {
            if (line.starts_with("c_spinwheel_")) prizes.push_back(line);
        });
        player.Do(player.app.Show("WheelScreen"), steps);
        ASSERT_EQ(prizes.size(), 1u);
        // The event that was told names the slot. The player must already have that slot's bulbs
        // and its perk, if it has one.
        auto slot = std::ranges::find_if(wheelSlots, [&](const WheelSlot& one) { return one.event == prizes[0]; });
        EXPECT_EQ(player.Bulbs(), slot->bulbs);
        EXPECT_TRUE(!slot->perk || player.app.economy.Has(*slot->perk));
    }
}

TEST(ScreensTest, TheArrowStopsAtWhatItPays) {
    Player player;
    Scene& scene = player.app.Show("NextLevel");
    // After the cancelled advertisement the player waits and stops the arrow a second time. The
    // amount on the button then is the one to be paid, not that of the first stop.
    player.Do(scene, "wait 0.4, tap stop, ad cancelled, wait 0.7, tap stop");
    int shown = std::stoi(static_cast<Label&>(*scene.root.Find("stop/label")).Text());
    player.Do(scene, "ad earned");
    EXPECT_EQ(player.Bulbs(), shown);
    EXPECT_FALSE(scene.root.Find("stop")->IsShown());
}

TEST(ScreensTest, OffersComeEveryFewLevelsToThoseWhoHaveBulbs) {
    // The bulbs are added to the 50 at the start, so -1 leaves 49, too few for an offer. movedOn
    // says whether the next offer was put off. That also happens when no advertisement can be had,
    // but not at levels 6 and 8, where nothing is due.
    struct { int level, bulbs; const char* services; bool offered, movedOn; } cases[] = {
        {6, 0, "", false, false},
        {7, 0, "", true, true},
        {7, -1, "", false, false},
        {7, 0, "ads=wrong", false, true},
        {8, 0, "", false, false},
        {10, 0, "", true, true},
    };
    for (auto& [level, bulbs, services, offered, movedOn] : cases) {
        SCOPED_TRACE(fmt::format("level {}, {} bulbs", level, bulbs));
        Player player(services);
        player.app.game.AddCoins(bulbs);
        player.app.game.OpenLevel(level);
        player.Run(4);
        EXPECT_EQ(player.app.layers.IsCovered(), offered);
        int next = player.app.preferences.Int("next_rewarded_offer_level", 7);
        // From level 7 as from level 10 the next offer is put off to somewhere from 14 to 19.
        // Otherwise the default of 7 stands.
        EXPECT_TRUE(movedOn ? next >= 14 && next <= 19 : next == 7) << next;
    }
}

TEST(ScreensTest, AVisitIsPaidOnceInShopAndSettings) {
    Player player;
    Scene& shop = player.app.Show("Shop");
    // Opening the page pays nothing yet; the 50 come with the return.
    player.Do(shop, "tap page[2]");
    EXPECT_EQ(player.Bulbs(), 0);
    player.Leave();
    EXPECT_EQ(player.Bulbs(), 50);
    player.Do(player.app.Show("Settings"), "tap page[1]");
    // Copying the address counts as the visit and pays at once, so the return after it adds
    // nothing.
    player.app.outside.CopyAddress();            // where no program opens it
    EXPECT_EQ(player.Bulbs(), 100);
    player.Leave();
    // Two visits are now waiting. The first return pays 50, the second another 50, and the third
    // finds none left.
    player.Do(player.app.Show("Settings"), "tap page[0], tap page[3]");
    for (int paid : {150, 200, 200}) {           // each on a return of its own, wherever the player has been
        for (bool focused : {false, true}) player.app.outside.SetFocused(focused);
        EXPECT_EQ(player.Bulbs(), paid);
    }
    // This page was already paid for in the shop, so the settings don't pay for it again.
    player.Do(player.app.Show("Settings"), "tap page[2]");
    player.Leave();
    player.Leave();
    EXPECT_EQ(player.Bulbs(), 200);
}

// The operator may want frames for advertisements. Until one is there, it speaks of another game.
TEST(ScreensTest, AFrameHasAnAdvertisementOrAnotherGame) {
    Player player;
    std::string told;
    player.app.tellTale.told.Add([&](const std::string& line) { if (line.find("immersive") != line.npos) told += line + ' '; });
    auto lookAndTap = [&] {
        // Cleared for each visit to the shop, so what is returned belongs to that visit alone.
        told = player.opened = "";
        Scene& shop = player.app.Show("Shop");
        player.Run(0.5f);
        Node& frame = *shop.root.Find("adFrame");
        if (!frame.IsShown()) return std::string("none");
        // The piece to tap: the game that is shown in the frame, or "play" if none is and an
        // advertisement fills it.
        std::string shown = "play";
        for (Node* game : frame.Find("games")->Children())
            if (game->IsShown()) shown = game->name;
        player.Do(shop, "tap " + shown);
        EXPECT_NE(player.opened, "");
        return told;
    };
    EXPECT_EQ(lookAndTap(), "none");
    player.app.values.Read({{"immersive_ads_active_android", "true"}}, player.app.preferences);
    EXPECT_TRUE(lookAndTap().starts_with("c_immersiveads_crosspromo_")) << told;
    // Gives the advertisement time to load. Before that the frame spoke of another game.
    player.Run(30);
    for (int time = 0; time < 2; time++)
        EXPECT_EQ(lookAndTap(), "c_ad_immersive_impression_gampelay_total c_ad_immersive_click_gameplay_total ");
    // Who has paid to be rid of advertisements sees no frame, though the operator's switch is
    // still on.
    player.app.preferences.Set("AdsRemoved", 1);
    EXPECT_EQ(lookAndTap(), "none");
}

TEST(ScreensTest, OnlyGoodRatingsGoToTheStore) {
    // No star, the most that stays here, and the fewest that go to the store. All three leave the
    // screen.
    for (int stars : {0, 3, 4}) {
        Player player;
        Scene& scene = player.app.Show("LevelRate");
        if (stars) player.Do(scene, fmt::format("tap star[{}]", stars - 1));
        player.Do(scene, "tap send");
        player.Run(1.5f);                                // the screen may be gone by now
        EXPECT_EQ(player.app.preferences.Has("com.korvo.isRateSent"), stars > 3);
        EXPECT_EQ(player.opened.empty(), stars <= 3);
        EXPECT_NE(player.app.Shown(), "LevelRate");
    }
}

TEST(ScreensTest, UnlockedLevelsOpenAgain) {
    Player player;
    player.app.game.OpenLevel(3);
    Scene& scene = player.app.Show("Levels");
    // The buttons count from 0: the fourth is level 4, still locked after level 3 was opened, and
    // the second is level 2.
    player.Do(scene, "tap level[3]");
    EXPECT_EQ(player.app.Shown(), "Levels");
    player.Do(scene, "tap level[1]");
    EXPECT_EQ(player.app.game.CurrentLevel(), 2);
}

TEST(ScreensTest, SettingsAreKept) {
    Player player;
    player.Do(player.app.Show("Settings"), "tap sound, tap support");
    EXPECT_EQ(player.app.preferences.Int("soundOn", 1), 0);
    EXPECT_TRUE(player.opened.starts_with("mailto:"));
    // A space, line break or # would cut the mail link short, so the text in it has to be escaped.
    EXPECT_EQ(player.opened.find_first_of(" \n#"), std::string::npos);
    player.Do(player.app.OpenPopup("SelectLanguagePanel"), "tap tr");
    EXPECT_EQ(player.app.strings.CurLang(), Language::TR);
    EXPECT_EQ(player.app.Shown(), "Settings");
}
