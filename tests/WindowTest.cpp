/*
 * Runs the real window, sound and start of the game through SDL. WindowTest turns pieces into
 * mouse events, steps frames on a fake clock and compares the pixels that were drawn. The other
 * tests need no fixture: they check that music pauses, that PlayGame returns when its window is
 * closed, and that a second process hands its level to the first.
 */
#include "engine/draw/Surface.h"
#include "engine/scene/Label.h"
#include "engine/scene/SceneReader.h"
#include "game/commands/Commands.h"
#include "game/commands/GameWindow.h"
#include "game/commands/OnlyGame.h"
#include "game/core/LevelOrder.h"
#include "game/core/Outside.h"
#include "tests/FakeClock.h"
#include "tests/TestFolder.h"

#include <SDL.h>
#include <SDL_mixer.h>
#include <algorithm>
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

// The game in a window that nobody sees, played with a mouse of SDL's.
class WindowTest : public testing::Test {
protected:
    // A failed ASSERT leaves just this method, not the test. A caller that loops until something
    // happens must therefore look at HasFatalFailure too, or it would never end once the window
    // has closed.
    void Run(float seconds) {
        constexpr float frame = 0.1f;
        for (float passed = 0; passed < seconds; passed += frame) {
            clock.Pass(frame);
            ASSERT_TRUE(game.Frame()) << "the window has closed";
        }
    }

    // The scene must be open and hold the piece, as both are used without a check.
    Node& Find(const std::string& scene, const std::string& piece) { return *game.app.layers.Find(scene)->root.Find(piece); }

    void Click(const Node& piece) {
        Rect view = game.window.GetRenderer().View();
        Vec2 place = piece.Middle(), size{540, 960};
        SDL_Event event{};
        event.button.button = SDL_BUTTON_LEFT;
        // From the view's units to the window's 540 x 960 points. The view's y grows upwards and
        // the mouse's downwards, hence high.y - place.y. A piece in the middle of the view is
        // clicked at 270, 480.
        event.button.x = int((place.x - view.low.x) / view.Size().x * size.x);
        event.button.y = int((view.high.y - place.y) / view.Size().y * size.y);
        // Button down and button up each get a frame of their own.
        for (Uint32 type : {SDL_MOUSEBUTTONDOWN, SDL_MOUSEBUTTONUP}) {
            event.type = type;
            SDL_PushEvent(&event);
            Run(0.1f);
        }
    }

    std::vector<uint32_t> Pixels(const Node& piece) {
        Renderer& renderer = game.window.GetRenderer();
        PicturePtr window = renderer.Photograph();
        Rect view = renderer.View(), part = piece.Bounds();
        Surface seen(int(part.Size().x), int(part.Size().y));
        // The shift comes before the scale, so it is in the view's units. With a view whose top
        // left is (-270, 480) and a piece whose top left is (-50, 50), the photograph moves by
        // (-220, -430), which puts the piece's corner at 0, 0.
        cairo_translate(seen.cairo, view.low.x - part.low.x, part.high.y - view.high.y);
        cairo_scale(seen.cairo, view.Size().x / window->size.x, view.Size().y / window->size.y);
        window->Draw(seen.cairo);
        return {seen.Pixels(), seen.Pixels() + seen.width * seen.height};
    }

    // A piece counts as seen if its pixels aren't all like the first one. A single even colour is
    // therefore not seen, and the piece must cover at least one pixel.
    bool Sees(const Node& piece) {
        std::vector<uint32_t> pixels = Pixels(piece);
        return std::ranges::count(pixels, pixels[0]) < std::ssize(pixels);
    }

    void ExpectLevel(const std::string& level) {
        ASSERT_EQ(game.app.Shown(), level);
        auto& question = static_cast<Label&>(Find("LevelBars", "question"));
        EXPECT_EQ(question.Text(), SceneReader::Parse(game.app, level)["question"]);
        EXPECT_TRUE(Sees(question));
    }

    FakeClock clock;
    GameWindow game{{.packs = std::filesystem::canonical("/proc/self/exe").parent_path(), .home = {}, .silent = true}, clock, false};
};

TEST_F(WindowTest, WhoWinsALevelSeesTheNext) {
    ShowScene(game.app, "Level5");
    Run(1);
    // ExpectLevel's own ASSERT would only leave ExpectLevel; this ends the test as well.
    ASSERT_NO_FATAL_FAILURE(ExpectLevel("Level5"));
    Node &moon = Find("Level5", "moon"), &astronaut = Find("Level5", "astronaut");
    EXPECT_TRUE(Sees(moon));
    std::vector<uint32_t> before = Pixels(astronaut);
    Click(moon);
    Run(1);
    EXPECT_TRUE(Pixels(astronaut) != before);
    while (game.app.Shown() == "Level5" && !HasFatalFailure()) Run(0.5f);
    Run(1);
    Click(Find("NextLevel", "next"));
    Run(0.5f);
    const LevelOrder& order = game.app.order;
    // The next level is the next in the order, whose number needn't be 6.
    ExpectLevel("Level" + std::to_string(order.Levels()[size_t(order.IndexOf("Level5") + 1)]));
    game.window.Close();
    EXPECT_FALSE(game.Frame());
}

TEST(AppTest, ItsMusicRestsWhileThePlayerIsAway) {
    setenv("SDL_AUDIODRIVER", "dummy", true);
    const FakeClock clock;
    App app({.packs = std::filesystem::canonical("/proc/self/exe").parent_path(), .home = {}}, clock);
    app.audio.PlayMusic("music");
    // Away first, then back: the second round shows that the music goes on again.
    for (bool isAway : {true, false}) {
        app.outside.SetHidden(isAway);
        EXPECT_EQ(Mix_PausedMusic(), isAway);
    }
}

TEST(PlayGameTest, GoesOnUntilItsWindowIsClosed) {
    const TestFolder home;
    const std::map<const char*, std::string> surroundings = {
        {"XDG_DATA_HOME", home}, {"SDL_AUDIODRIVER", "dummy"}, {"SDL_VIDEODRIVER", "offscreen"}, {"SDL_RENDER_DRIVER", "software"}};
    // Set before PlayGame, since SDL reads its drivers from here when it starts.
    for (auto& [name, value] : surroundings) setenv(name, value.c_str(), 1);
    std::atomic<bool> closed = false;
    // PlayGame blocks, so another thread closes the window. It asks again every half second,
    // because a quit that is pushed before SDL is up is lost. It is declared after closed, so it
    // is stopped and joined while closed still exists.
    std::jthread hand([&](std::stop_token gone) {
        while (!gone.stop_requested()) {
            std::this_thread::sleep_for(std::chrono::milliseconds(500));
            closed = true;
            SDL_Event quit{SDL_QUIT};
            SDL_PushEvent(&quit);
        }
    });
    EXPECT_EQ(PlayGame(std::filesystem::canonical("/proc/self/exe").parent_path(), {}), 0);
    // The flag is set before the first quit is pushed, so it would be false if PlayGame had
    // returned by itself earlier.
    EXPECT_TRUE(closed);
}

TEST(OnlyGameTest, TheSecondTellsTheFirstWhatToShow) {
    const TestFolder home, build;
    OnlyGame first(home, build, "Level1");
    EXPECT_TRUE(first.IsFirst());
    EXPECT_FALSE(first.WasCalled());
    // The child's exit status is its IsFirst, so 0 means that it wasn't the first. _exit runs no
    // destructors; otherwise the child would remove the folders that the parent still uses.
    if (fork() == 0) _exit(OnlyGame(home, build, "Level300").IsFirst());
    int wasFirst = 1;
    wait(&wasFirst);
    EXPECT_EQ(wasFirst, 0);
    EXPECT_TRUE(first.WasCalled());
    EXPECT_EQ(first.Wanted(), "Level300");
}
