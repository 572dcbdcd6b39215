/*
 * Checks how a single mouse plays levels made for several fingers and for a phone that is turned.
 * The first tests put Mouse on a small scene and log what the pieces hear: Lend() takes the mouse
 * away from the level while its finger stays down, and then Keep() leaves that finger there or
 * Return() gives it back. The later ones run a whole App and reach the tilt, the menu, the keypad
 * and the lessons through its controls. Time passes just through Run() and Step(), so each press
 * needs frames after it before anything is expected.
 */
#include "engine/input/Button.h"
#include "game/App.h"
#include "game/levels/framework/Drag.h"
#include "game/levels/framework/LevelBase.h"
#include "game/levels/framework/Pinch.h"
#include "game/pc/Mouse.h"
#include "tests/FakeClock.h"
#include "tests/TestScene.h"

// One mouse that does the work of several fingers.
class MouseTest : public testing::Test, public TestScene {
protected:
    using TestScene::Run;
    Mouse mouse{engine.pointers};
    Node &left = Add("left", {-200, 0}), &right = Add("right", {200, 0});
    std::string heard;

    void SetUp() override {
        for (Node* piece : {&left, &right}) {
            // The pointer piece is captured by value, as the loop variable changes while the
            // handlers live on.
            piece->Need<Drag>().taken.Add([this, piece] { heard += piece->name + " taken "; });
            piece->Need<Drag>().dropped.Add([this, piece] { heard += piece->name + " dropped "; });
        }
        mouse.Enter(&scene);
        Run(0.05f);
    }

    // Frames run between the steps, so that press, move and release are seen one after the other.
    // With from equal to to, this is a click.
    void Slide(Vec2 from, Vec2 to) {
        mouse.Press(from);
        Run(0.05f);
        mouse.Move(to);
        Run(0.05f);
        mouse.Release();
        Run(0.05f);
    }

    // The order matters: the mouse is lent before its button is let go, so the piece doesn't hear
    // of the release, and Keep() then leaves the finger on it.
    void Keep(Vec2 place) {
        mouse.Press(place);
        Run(0.05f);
        EXPECT_TRUE(mouse.Rests());
        mouse.Lend();
        mouse.Release();
        mouse.Keep();
        Run(0.05f);
    }
};

TEST_F(MouseTest, WhatItKeepsStaysHeldAndMovesWithItsOwnFinger) {
    Keep({-200, 0});
    // While one piece is kept, a click on another keeps that one as well: it is taken and not
    // dropped.
    Slide({200, 0}, {200, 0});
    EXPECT_EQ(heard, "left taken right taken ");
    // Both pieces move without being taken anew, each by the finger that already lies on it.
    Slide({-200, 0}, {-200, 300});
    Slide({200, 0}, {300, 0});
    EXPECT_EQ(left.position, (Vec2{-200, 300}));
    EXPECT_EQ(right.position, (Vec2{300, 0}));
    heard.clear();
    // The place is 10 off the middle of left in both directions and still hits it. A click on a
    // kept piece, without a slide, ends the holding of both.
    Slide({-190, 310}, {-190, 310});
    EXPECT_EQ(heard, "right dropped left dropped ") << "a click lets go, of the last first";
    Slide({300, 0}, {200, 0});
    EXPECT_EQ(right.position, (Vec2{200, 0})) << "it is an ordinary mouse again";
    EXPECT_EQ(mouse.Kept().size(), 0u);
}

TEST_F(MouseTest, WhoOnlyPausedMissesNothingOnTheWay) {
    Node& between = Add("between", {0, 300});
    between.Need<Button>().entered.Add([this] { heard += "over between "; });
    mouse.Press({-200, 0});
    Run(0.05f);
    mouse.Lend();
    // No frame runs between the two moves, and the mouse is lent, so left stays where it is.
    // Return() has to go through (0, 300) as well, or between would not be entered.
    mouse.Move({0, 300});
    mouse.Move({0, 500});
    Run(0.05f);
    EXPECT_EQ(left.position, (Vec2{-200, 0}));
    mouse.Return();
    Run(0.05f);
    EXPECT_EQ(left.position, (Vec2{0, 500}));
    EXPECT_EQ(heard, "left taken over between ");
}

TEST_F(MouseTest, ButtonsOverTheLevelAreNeverKept) {
    // The bar is a layer of its own over the level. Its button is clicked as usual although left
    // is being kept, and it doesn't join the kept ones.
    Scene& bar = layers.Open({std::make_unique<Scene>(engine, "bar"), 1, false, {}});
    Node& node = bar.Add(std::make_unique<Node>(bar, "button"), bar.root);
    node.size = {100, 100};
    int clicks = 0;
    node.Need<Button>().clicked.Add([&] { clicks++; });
    Step();
    Keep({-200, 0});
    Slide({0, 0}, {0, 0});
    EXPECT_EQ(clicks, 1);
    EXPECT_EQ(mouse.Kept().size(), 1u);
}

TEST_F(MouseTest, SpreadsTwoFingers) {
    Pinch& pinch = left.Need<Pinch>();
    // Wide enough for the factors below, so that 8 and 0.125 aren't cut off.
    pinch.min = 0.1f;
    pinch.max = 9;
    for (float factor : {2.f, 8.f, 0.125f}) {
        left.scale = {1, 1};
        mouse.Press({-200, 0});
        Run(0.05f);
        mouse.Lend();
        // The factor counts from the start of the gesture and isn't multiplied each frame: three
        // times 2 leaves a scale of 2, not 8.
        for (int frames = 0; frames < 3; frames++) {
            mouse.Spread(factor);
            Step();
        }
        EXPECT_NEAR(left.scale.x, factor, 0.01f);
        mouse.Release();
        mouse.Return();
        Run(0.05f);
        EXPECT_EQ(heard, "left taken left dropped ") << "and both are lifted";
        heard.clear();
    }
}

TEST(DeviceTest, TiltsIntoThePoseThatIsNear) {
    using Pose = Device::Pose;
    struct Case {
        float tilt;
        // Each border belongs to the pose beyond it: 59 is still upright, 60 is not, 134 is still
        // on its side, 135 is upside down. Negative tilts mirror this.
        Pose pose;
    } cases[] = {{59, Pose::Portrait}, {60, Pose::LandscapeRight}, {-60, Pose::LandscapeLeft}, {134, Pose::LandscapeRight},
                 {135, Pose::UpsideDown}, {-135, Pose::UpsideDown}};
    for (auto [tilt, pose] : cases) {
        Device device;
        device.TiltTo(tilt);
        EXPECT_EQ(device.GetPose(), pose) << tilt;
    }
}

// The controls of a mouse player over a real level.
class ControlsTest : public testing::Test {
protected:
    FakeClock clock;
    std::optional<App> app;

    Scene& Open(const std::string& level, bool teaches = false) {
        // The packs are looked for beside the running test program, wherever it was started from.
        // Lessons stay off unless a test asks for them.
        app.emplace(App::Options{.packs = std::filesystem::canonical("/proc/self/exe").parent_path(), .home = {}, .silent = true, .teaches = teaches}, clock);
        return Show(level);
    }

    Scene& Show(const std::string& level) {
        Scene& scene = app->Show(level);
        Run(0.5f);
        return scene;
    }

    void Run(float seconds) {
        // Goes in whole frames, so a rest shorter than a frame is rounded up to one.
        for (float passed = 0; passed < seconds; passed += TestScene::frame) app->Step(TestScene::frame);
    }

    void TrySomething() {
        for (int time = 0; time < 3; time++) {
            app->mouse.Press({0, 500});
            Run(0.1f);
            app->mouse.Release();
            Run(1);
        }
    }

    // The scene must be open and the piece in it, as both pointers are followed unchecked; a test
    // that isn't sure asks layers.Find() first.
    Node& Find(const std::string& scene, const std::string& piece) { return *app->layers.Find(scene)->root.Find(piece); }

    void Press(const std::string& scene, const std::string& piece) {
        app->mouse.Press(Find(scene, piece).Middle());
        Run(0.1f);
    }

    void Click(const std::string& scene, const std::string& piece) {
        Press(scene, piece);
        app->mouse.Release();
        Run(1);
    }
};

TEST_F(ControlsTest, SlidingByHandComesToRestInNearPoses) {
    struct Case {
        // 83 is drawn on to 90, -176 to -180 and 4 back to 0, while 50 is near no pose and stays.
        // The last case repeats the first with a finger.
        float slid, tilt;
        bool byFinger;
    } cases[] = {{83, 90, false}, {50, 50, false}, {-176, -180, false}, {4, 0, false}, {83, 90, true}};
    for (auto [slid, tilt, byFinger] : cases) {
        Scene& level = Open("Level235");
        Click("PcControls", "button");
        Vec2 phone = Find("PhoneMenu", "ByHand").Middle();
        // Held until after the slider has come, and not let go: the same press goes on to move it.
        byFinger ? app->pointers.Press(1, phone) : app->mouse.Press(phone);
        Run(1.5f);
        Node& slider = Find("PcControls", "slider");
        float end = slider.Children()[2]->PlaceIn(slider).x;
        // The end of the scale stands for 180 degrees, so 90 lies halfway to it and negative tilts
        // lie to the left.
        Vec2 place = slider.position + Vec2{slid / 180 * std::abs(end), 0};
        byFinger ? app->pointers.Move(1, place) : app->mouse.Move(place);
        Run(0.1f);
        // While it is held the tilt follows the hand exactly; it comes to rest in a pose after the
        // release.
        EXPECT_NEAR(app->device.Tilt(), slid, 1);
        byFinger ? app->pointers.Release(1) : app->mouse.Release();
        Run(0.5f);
        EXPECT_NEAR(app->device.Tilt(), tilt, 1);
        // The view turns against the phone, so both angles cancel out.
        EXPECT_NEAR(Signed(level.view.angle + tilt), 0, 1);
    }
}

TEST_F(ControlsTest, TheLevelWaitsBehindTheMenu) {
    Scene& level = Open("Level337");
    Node& walker = *level.root.Find("dogs");
    // Takes ten seconds, so it is still under way when the menu closes again.
    walker.MoveBy({0, 60}, 10);
    Click("PcControls", "button");
    Vec2 before = walker.position;
    Run(1);
    EXPECT_EQ(walker.position, before);
    app->layers.Back();
    Run(1);
    EXPECT_NE(walker.position, before);
    EXPECT_EQ(app->Shown(), "Level337");
}

TEST_F(ControlsTest, AKeypadTakesTheKeysOfAKeyboard) {
    Scene& level = Open("Level21");
    // The second \b meets an empty entry and must do no harm: "4", "", "", "7".
    for (const char* key : {"4", "\b", "\b", "7"}) app->layers.Type(key);
    Run(0.1f);
    EXPECT_EQ(dynamic_cast<Label&>(Find("Level21", "entry")).Text(), "7");
    int marks = 0;
    level.root.Get<LevelBase>()->marked.Add([&](bool) { marks++; });
    app->layers.Type("\n");
    Run(2);
    // Enter hands in the entry once; whether it was right doesn't matter here.
    EXPECT_EQ(marks, 1);
}

// But not before they have tried something else, since that is half the answer.
TEST_F(ControlsTest, NewPlayersAreShownWhatALevelNeeds) {
    Open("Level33", true);
    EXPECT_FALSE(app->layers.Find("MouseTutorial"));
    Run(1);
    ASSERT_TRUE(app->layers.Find("MouseTutorial"));
    app->layers.Back();
    // Waiting alone brings no hint, not even ten seconds of it; the three clicks that follow do.
    Run(10);
    EXPECT_FALSE(Find("PcControls", "halo").IsShown());
    TrySomething();
    EXPECT_TRUE(Find("PcControls", "halo").IsShown());
    Click("PcControls", "button");
    EXPECT_TRUE(Find("PhoneMenu", "TurnLeft/halo").IsShown());
    EXPECT_FALSE(Find("PhoneMenu", "TurnRight/halo").IsShown());
    Click("PhoneMenu", "TurnLeft");
    EXPECT_EQ(app->device.GetPose(), Device::Pose::LandscapeLeft);

    Show("Level33");
    // A level shown anew starts with the phone upright again, and what was taught the first time
    // isn't repeated.
    EXPECT_EQ(app->device.GetPose(), Device::Pose::Portrait);
    TrySomething();
    EXPECT_FALSE(app->layers.Find("MouseTutorial"));
    EXPECT_FALSE(Find("PcControls", "halo").IsShown());
    Show("Level22");
    Run(10);
    EXPECT_FALSE(app->layers.Find("MouseTutorial"));
    TrySomething();
    EXPECT_TRUE(app->layers.Find("MouseTutorial")) << "once more before the first level that takes several fingers";
}

TEST_F(ControlsTest, WhoAsksForTheLessonIsntTaughtAgain) {
    Open("Level22", true);
    Click("PcControls", "button");
    Click("PhoneMenu", "info");
    ASSERT_TRUE(app->layers.Find("MouseTutorial"));
    app->layers.Back();
    Run(1);
    // In the test before, the same level brought the lesson after these clicks; having asked for
    // it by info counts as having had it.
    TrySomething();
    EXPECT_FALSE(app->layers.Find("MouseTutorial"));
}

TEST_F(ControlsTest, TheBubbleAtTheButtonDoesWhatTheButtonDoes) {
    Open("Level33", true);
    Run(1);
    app->layers.Back();
    Run(2);
    Vec2 bubble = Find("PcControls", "tip").Middle();
    app->mouse.Press(bubble);
    Run(0.1f);
    // A hand that slips by 3 before letting go has still clicked.
    app->mouse.Move(bubble + Vec2{3, 0});
    Run(0.1f);
    app->mouse.Release();
    Run(0.1f);
    EXPECT_TRUE(app->layers.Find("PhoneMenu"));
}
