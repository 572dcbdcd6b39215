#include "engine/base/Files.h"
#include "engine/draw/Renderer.h"
#include "game/commands/StepPlayer.h"
#include "game/core/App.h"
#include "tests/FakeClock.h"

#include <gtest/gtest.h>
#include <unistd.h>

using Mode = LocalAds::Mode;

// The whole game on a clock of its own, played by a finger that finds its buttons by name.
class RoadTest : public testing::Test {
protected:
    struct SteppedClock : FakeClock {
        double seconds = 0;
        double Seconds() const override { return seconds; }
    } clock;
    const std::filesystem::path packs = std::filesystem::canonical("/proc/self/exe").parent_path();
    const std::filesystem::path home = testing::TempDir() + "road" + std::to_string(getpid());
    std::optional<App> app;

    void TearDown() override {
        app.reset();
        std::filesystem::remove_all(home);
    }

    void Launch(Mode ads = Mode::Ready) {
        app.emplace(App::Options{.packs = packs, .home = home, .silent = true, .ads = ads}, clock);
        app->Show("Splash");
    }

    void Step() {
        constexpr float frame = StepPlayer::frame;
        clock.seconds += frame;
        clock.now += std::chrono::duration_cast<WallTime::duration>(std::chrono::duration<float>(frame));
        app->Step(frame);
    }

    void Run(double seconds) {
        for (double end = clock.seconds + seconds; clock.seconds < end;) Step();
    }

    // Where a press reaches a piece of that name, if it does anywhere.
    std::optional<Vec2> Reach(const std::string& name) {
        Vec2 half = Renderer::canvas * 0.5f;
        for (float y = half.y - 10; y > -half.y; y -= 24)
            for (float x = 10 - half.x; x < half.x; x += 24)
                if (Node* node = app->pointers.Find({x, y}); node && node->name == name) return Vec2{x, y};
        return {};
    }

    void Tap(const std::string& name) {
        std::optional<Vec2> place;
        for (int tries = 0; tries < 30 && !(place = Reach(name)); tries++) Run(0.1);
        ASSERT_TRUE(place) << "no finger gets to " << name << " on " << app->Shown();
        app->pointers.Press(1, *place);
        Step();
        app->pointers.Release(1);
        Step();
        Step();
    }

    void OpenLevel(int id, Mode ads = Mode::Ready) {
        Launch(ads);
        app->game.OpenLevel(app->order.IndexOf(id));
        Run(1);
    }

    // What a new start would find if the game were killed now.
    Preferences Stored() const { return Preferences(home / "preferences.json"); }

    // With the steps that the level itself names.
    void Play(const char* list) {
        Scene* level = nullptr;
        for (float y = -600; !level && y < 400; y += 24)
            for (float x = -390; x < 390; x += 24)
                if (Node* node = app->pointers.Find({x, y}); node && node->scene.name == app->Shown()) level = &node->scene;
        ASSERT_TRUE(level) << app->Shown();
        StepPlayer player(app->layers, *level, {}, false);
        SceneReader::Json steps = SceneReader::Parse(*app, app->Shown()).at(list);
        player.Begin((steps[0].is_array() ? steps[0] : steps).get<std::vector<std::string>>());
        while (!player.IsDone()) {
            player.Frame();
            Step();
        }
        ASSERT_EQ(player.Failure(), "");
        Run(4);
    }
};

TEST_F(RoadTest, FromTheSplashToTheSecondLevel) {
    Launch();
    Run(3);
    EXPECT_EQ(app->Shown(), "Splash");
    Run(0.6);
    EXPECT_EQ(app->Shown(), "StartScreen");
    Tap("ready");
    EXPECT_EQ(app->Shown(), "Level1");
    Run(1);
    Play("won");
    EXPECT_EQ(app->Shown(), "NextLevel");
    Tap("next");
    EXPECT_EQ(app->game.CurrentLevel(), 2);
    Launch();
    EXPECT_EQ(app->game.LastUnlockedLevel(), 2);
    EXPECT_EQ(app->game.SafeReachedLevel(), 2);
}

TEST_F(RoadTest, AFailOpensTheLevelAgain) {
    OpenLevel(112, Mode::Missing);
    int before = app->game.CurrentLevel();
    Play("lost");
    EXPECT_EQ(app->Shown(), "Level112");
    Play("won");
    EXPECT_EQ(app->Shown(), "NextLevel");
    EXPECT_EQ(app->game.LastUnlockedLevel(), before + 1);
}

// Whenever the game is killed, the player has the bulbs or what they buy.
TEST_F(RoadTest, AHintIsPaidOnceAndNeverForNothing) {
    OpenLevel(112);
    std::string paid = "hint_already_opened_" + std::to_string(app->game.CurrentLevel());
    for (int opened = 0; opened < 2; opened++) {
        Tap("hint");
        for (int frame = 0; frame < 60; frame++) {
            Preferences stored = Stored();
            EXPECT_EQ(stored.Int("coins", 50), stored.Has(paid) ? 25 : 50);
            Step();
        }
        EXPECT_TRUE(Stored().Has(paid));
        app->layers.Back();
        Run(1);
        EXPECT_FALSE(app->layers.IsCovered());
    }
    EXPECT_EQ(app->game.Coins(), 25);
}

TEST_F(RoadTest, ASkipIsPaidWithTheNextLevel) {
    OpenLevel(112);
    int level = app->game.CurrentLevel();
    Tap("skip");
    Run(0.5);
    EXPECT_EQ(app->game.Coins(), 50);
    Tap("skip");
    Preferences stored = Stored();
    EXPECT_EQ(stored.Int("coins"), 0);
    EXPECT_EQ(stored.Int("lastUnlockedLevel"), level + 1);
    EXPECT_TRUE(app->game.IsLevelSkipped(level));
    EXPECT_EQ(app->Shown(), "NextLevel");
}

TEST_F(RoadTest, TheBackKeyGoesToOneLayerOnly) {
    struct { const char *shown, *popup, *expected; bool covered; } cases[] = {
        {"StartScreen", "", "StartScreen", true},            // asks whether to leave
        {"StartScreen", "ExitPopup", "StartScreen", false},
        {"Level6", "ShowHintPanel", "Level6", false},
        {"Level6", "SkipLevelPanel", "Level6", false},
        {"Level6", "WatchAdPanel", "Level6", false},
        {"Level6", "", "Level5", false},
        {"NextLevel", "", "Level6", false},
        {"Levels", "", "Level6", false},
        {"OtherGames", "", "Settings", false},
    };
    for (auto& [shown, popup, expected, covered] : cases) {
        SCOPED_TRACE(std::string(shown) + " " + popup);
        OpenLevel(6);
        if (!app->scenes.Has(shown) || !app->scenes.Has(expected)) continue;
        if (app->Shown() != shown) app->Show(shown);
        Run(1);
        if (*popup) app->OpenPopup(popup);
        Run(1);
        app->layers.Back();
        app->layers.Back();
        Run(1);
        EXPECT_EQ(app->Shown(), expected);
        EXPECT_EQ(app->layers.IsCovered(), covered);
    }
}

TEST_F(RoadTest, BulbsForAnAdvertisement) {
    struct { Mode ads; const char* closeAfter; int bulbs; } cases[] = {
        {Mode::Ready, "countdown", 75}, {Mode::Ready, "", 50}, {Mode::Slow, "countdown", 75}, {Mode::Missing, "", 50}, {Mode::Failing, "", 50},
    };
    for (auto& [ads, closeAfter, bulbs] : cases) {
        SCOPED_TRACE(int(ads));
        std::filesystem::remove_all(home);
        OpenLevel(6, ads);
        Run(LocalAds::slowness);
        Tap("ad");
        Run(ads == Mode::Slow ? LocalAds::slowness + 0.5 : 0.5);
        if (*closeAfter) Run(5.5);
        if (Reach("close")) Tap("close");
        Run(2);
        EXPECT_EQ(app->game.Coins(), bulbs);
        EXPECT_EQ(Stored().Int("coins", 50), bulbs);
        EXPECT_FALSE(app->layers.IsCovered());
        EXPECT_EQ(app->Shown(), "Level6");
    }
}

TEST_F(RoadTest, ALateAdvertisementIsPaidAfterItsScreenHasGone) {
    OpenLevel(6);
    Ads::Answer answer;
    app->localAds.showCard = [&](Ads::Answer closed) { answer = std::move(closed); };
    Tap("ad");
    Run(0.5);
    app->game.OpenLevel(0);
    Run(1);
    answer(true);
    answer(true);
    EXPECT_EQ(app->game.Coins(), 75);
    EXPECT_EQ(app->Shown(), "StartScreen");
}

// Whatever the advertisement after a level does, one success screen follows, and nobody is called back from elsewhere.
TEST_F(RoadTest, ABreakEndsOnce) {
    struct { const char* name; int answers; bool leaves; double wait; const char* expected; } cases[] = {
        {"closed", 1, false, 1, "NextLevel"}, {"closed twice", 2, false, 1, "NextLevel"},
        {"never closed", 0, false, 100, "NextLevel"}, {"closed elsewhere", 1, true, 1, "StartScreen"},
    };
    for (auto& [name, answers, leaves, wait, expected] : cases) {
        SCOPED_TRACE(name);
        OpenLevel(6);
        app->values.firstInterstitialShow = 1;
        Ads::Answer answer;
        app->localAds.showCard = [&](Ads::Answer closed) { answer = std::move(closed); };
        Play("won");
        EXPECT_EQ(app->Shown(), "Level6");
        if (leaves) app->game.OpenLevel(0);
        for (int n = 0; n < answers; n++) answer(true);
        Run(wait);
        EXPECT_EQ(app->Shown(), expected);
    }
}

TEST_F(RoadTest, HastyFingersOpenOneLevel) {
    OpenLevel(6);
    int level = app->game.CurrentLevel();
    Play("won");
    Vec2 next = Reach("next").value();
    for (int tap = 0; tap < 6; tap++) {
        app->pointers.Press(1, next);
        Step();
        app->pointers.Release(1);
        Step();
    }
    EXPECT_EQ(app->game.CurrentLevel(), level + 1);
}

TEST_F(RoadTest, ALevelThatIsNotPackedIsFetchedAndChecked) {
    std::string good(Archive(packs / "scenes.pack").Get("Level6"));
    good.erase(0, good.find('\n'));
    struct { const char* name; std::string served; bool plays; } cases[] = {
        {"good", good, true}, {"missing", "", false}, {"no scene", "<html>", false},
        {"an unknown script", R"({"script": "Level6000"})", false}, {"no level", R"({"script": "Splash"})", false},
    };
    std::filesystem::path server = home / "server";
    for (auto& [name, served, plays] : cases) {
        SCOPED_TRACE(name);
        std::filesystem::remove_all(home);
        if (!served.empty()) ReplaceFile(server / "Level6.json", served);
        app.emplace(App::Options{.packs = packs, .home = home, .silent = true, .levels = server}, clock);
        app->scenes.Remove("Level6");
        app->Show("StartScreen");
        app->game.OpenLevel(app->order.IndexOf(6));
        for (int tries = 0; tries < 500 && app->Shown() != "Level6" && !Reach("refresh"); tries++) {
            usleep(1000);
            Step();
        }
        EXPECT_EQ(app->Shown(), plays ? "Level6" : "StartScreen");
        EXPECT_EQ(app->game.CurrentLevel(), plays ? app->order.IndexOf(6) : 0);
        if (plays) continue;
        Run(1);
        Tap("close");
        Run(1);
        Tap("ready");
        EXPECT_EQ(app->Shown(), "Level1");
    }
}

TEST(OutsideTest, OpensPagesAndMailsAndNothingElse) {
    Outside outside;
    std::vector<std::string> opened;
    outside.launch = [&](const std::string& link) { opened.push_back(link); };
    for (const char* link : {"https://zindle.example/a?b=c&d", "file:///etc/passwd", "-x", "http://zindle.example", "javascript:1"}) outside.Open(link);
    outside.Open(MailLink("help@zindle.example", "1 & 2", "a#b\nü"));
    std::vector<std::string> expected = {"https://zindle.example/a?b=c&d", "mailto:help@zindle.example?subject=1%20%26%202&body=a%23b%0A%C3%BC"};
    EXPECT_EQ(opened, expected);
}

TEST(OutsideTest, ThePlayerIsAwayWhenTheWindowIsHiddenOrALinkWasFollowed) {
    Outside outside;
    outside.launch = [](const std::string&) {};
    std::string told;
    outside.left.Add([&] { told += "left "; });
    outside.cameBack.Add([&] { told += "back "; });
    struct { std::function<void()> happens; const char* expected; } steps[] = {
        {[&] { outside.SetHidden(false), outside.SetFocused(true); }, ""},       // the window opens
        {[&] { outside.SetFocused(false), outside.SetFocused(true); }, ""},
        {[&] { outside.SetFocused(false), outside.SetHidden(true); }, "left "},
        {[&] { outside.SetHidden(false), outside.SetFocused(true); }, "back "},
        {[&] { outside.Open("https://zindle.example"), outside.SetFocused(false); }, "left "},
        {[&] { outside.SetFocused(true), outside.SetFocused(false); }, "back "},
    };
    for (auto& [happens, expected] : steps) {
        told.clear();
        happens();
        EXPECT_EQ(told, expected);
    }
}
