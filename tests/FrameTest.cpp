/*
 * Runs small scenes frame by frame and compares what was noted, in which order, with one expected
 * string. Recorder gathers the words; FrameTest gives each test a piece to move or press and a
 * Recorder on the root, and has the first frame behind it before the test begins. Later tests look
 * at the nodes and at the items drawn instead.
 */
#include "engine/draw/Renderer.h"
#include "engine/scene/Fields.h"
#include "engine/scene/Stroke.h"
#include "tests/TestScene.h"

#include <set>

// The order of a frame, and how tweens, waits and routines live and end in it.
class Recorder : public Script {
public:
    using Script::After;
    // Every word is followed by a space, so the expected strings end in one too.
    std::string heard;
    void Note(const std::string& what) { heard += what + " "; }

    Routine Wait3() {
        co_await Wait(0.05f);
        Note("waited");
        co_await Wait(0);
        Note("again");
    }
    Routine Follow(Tween tween) {
        co_await tween;
        Note("followed");
    }
    // Awaits a routine that awaits a tween, so "outer" shows that an end is passed up through
    // both.
    Routine Outer(Tween tween) {
        co_await Follow(tween);
        Note("outer");
    }
    Routine Fail() {
        co_await Wait(0);
        throw std::runtime_error("expected by this test");
    }
    // Off by default, or the words of every frame would mix with those a test is about.
    bool record = false;
    void Start() override { Note("start"); }
    void PhysicsStep() override { if (record) Note("physics"); }
    void Step() override { if (record) Note("step"); }
    void LateStep() override { if (record) Note("late"); }
};

class FrameTest : public testing::Test, public TestScene {
protected:
    using TestScene::Run;
    Node& piece = Add("piece", {0, 0});
    Recorder& script = scene.root.Add(std::make_unique<Recorder>());
    std::string& heard = script.heard;
    // The first frame brings the script's "start", which is cleared away here. A Recorder that a
    // test adds later keeps its own.
    void SetUp() override {
        Step();
        heard.clear();
    }
};

TEST_F(FrameTest, Order) {
    script.After(0, [this] { script.Note("wait"); });
    piece.Need<Button>().pressed.Add([this] { script.Note("pointer"); });
    engine.loop.Post([this] { script.Note("answer"); });
    TweenState tween;
    tween.node = &piece;
    tween.seconds = 1;
    tween.step = [this](float) { script.Note("tween"); };
    scene.tweens.Add(std::move(tween));
    // The press is only heard inside the frame, after physics, though it is made before.
    engine.pointers.Press(1, {0, 0});
    script.record = true;
    layers.Step(0.02f);
    EXPECT_EQ(heard, "physics pointer answer wait step tween late ");
}

TEST_F(FrameTest, NothingEndsInTheFrameThatBeganIt) {
    piece.MoveTo(Vec2{100, 0}, 0).Then([this] { script.Note("tween"); });
    // The first frame ends the outer wait and so begins the inner one, which has to last until the
    // second. The tween of no length also tells its end only then.
    script.After(0, [this] { script.After(0, [this] { script.Note("wait"); }); });
    Step();
    EXPECT_EQ(heard, "");
    Step();
    EXPECT_EQ(heard, "wait tween ");
    EXPECT_EQ(piece.position.x, 100);
}

TEST_F(FrameTest, WaitsEndWithTheirHiddenPieceAndTweensDont) {
    Recorder& other = piece.Add(std::make_unique<Recorder>());
    other.Wait3();
    other.After(0.05f, [&] { other.Note("action"); });
    piece.MoveTo(Vec2{100, 0}, 0.1f);
    piece.Hide();
    // The piece is hidden for just 0.05 of the 0.35 seconds, yet neither wait goes on after Show:
    // hiding ends them for good and doesn't pause them. The tween of the same piece runs through
    // to 100.
    Run(0.05f);
    piece.Show();
    Run(0.3f);
    EXPECT_EQ(other.heard, "start ");
    EXPECT_EQ(piece.position.x, 100);
}

TEST_F(FrameTest, RoutinesGoOnAfterAnEndAKillAndADestruction) {
    // Each way of ending a tween calls Then, OnKill or, when its node is destroyed, neither. The
    // routines that await it go on in all four cases, so none is left hanging.
    struct Case {
        const char* what;
        std::function<void(Tween&)> end;
        const char* heard;
    } cases[] = {
        {"end", [](Tween&) {}, "then followed outer "},
        {"kill", [](Tween& tween) { tween.Kill(); }, "killed followed outer "},
        {"complete", [](Tween& tween) { tween.Complete(); }, "then followed outer "},
        {"destruction", [this](Tween&) { scene.root.Find("moving")->Destroy(); }, "followed outer "},
    };
    for (auto& [what, end, expected] : cases) {
        heard.clear();
        Node& moving = Add("moving", {0, 0});
        Tween tween = moving.MoveTo(Vec2{100, 0}, 0.2f);
        tween.Then([this] { script.Note("then"); }).OnKill([this] { script.Note("killed"); });
        script.Outer(tween);
        Step();
        end(tween);
        Run(0.3f);
        EXPECT_EQ(heard, expected) << what;
        moving.Destroy();
        Step();
    }
}

TEST_F(FrameTest, OffsetsLeaveNothingBehindAndTheYoungestTweenWins) {
    piece.MoveTo(Vec2{100, 0}, 0.2f);
    // Both tweens want x. At 0.05 seconds the younger one has it, so x is below 0; it is over
    // after 0.1, and the older one, which lasts 0.2, still brings x to 100. Punch works on the
    // offset, so the piece's own scale stays at 1 throughout.
    piece.MoveXTo(-50, 0.1f);
    piece.Punch(0.5f, 0.3f);
    Run(0.05f);
    EXPECT_NE(piece.offset.scale.x, 1);
    EXPECT_EQ(piece.scale, (Vec2{1, 1}));
    EXPECT_LT(piece.position.x, 0);
    Run(0.3f);
    EXPECT_EQ(piece.offset.scale, (Vec2{1, 1}));
    EXPECT_EQ(piece.position.x, 100);
}

TEST_F(FrameTest, FailingScriptsAreLoggedAndTheGameGoesOn) {
    auto fail = [] { throw std::runtime_error("expected by this test"); };
    script.Fail();
    script.After(0, fail);
    script.After(0, [this] { script.Note("next"); });
    piece.Need<Button>().pressed.Add(fail);
    piece.MoveTo(Vec2{100, 0}, 0).Then(fail);
    engine.pointers.Press(1, {0, 0});
    testing::internal::CaptureStderr();
    Run(0.1f);
    EXPECT_EQ(heard, "next ");
    std::string log = testing::internal::GetCapturedStderr();
    int failures = 0;
    for (size_t at = 0; (at = log.find("error: test: a script failed: expected by this test\n", at)) != log.npos; at++) failures++;
    // One failure each from the routine, the wait, the button and the tween. "next" above shows
    // that a wait set after the failing one still ran.
    EXPECT_EQ(failures, 4) << log;
}

TEST_F(FrameTest, ASceneThatClosesDoesNothingMore) {
    std::string done;
    piece.Need<Button>().pressed.Add([&] {
        done += "pressed ";
        layers.Close(scene);
    });
    script.After(0, [&] { done += "waited "; });
    engine.pointers.Press(1, {0, 0});
    // The first press closes the scene, so the second must not be heard. Nor may the wait, which
    // would come later in the same frame.
    engine.pointers.Press(2, {0, 0});
    Step();
    EXPECT_EQ(done, "pressed ");
    EXPECT_TRUE(layers.Draw().empty());
}

TEST_F(FrameTest, ShowingCancelsAHideUnderWay) {
    for (bool fades : {true, false}) {
        fades ? piece.FadeOut(0.2f) : piece.Vanish(0.2f);
        Run(0.1f);
        piece.Show();
        // Runs beyond the 0.2 seconds of the hide, whose end would otherwise still take the piece
        // away.
        Run(0.3f);
        EXPECT_TRUE(piece.IsShown());
        EXPECT_EQ(piece.opacity, 1);
        EXPECT_EQ(piece.scale, (Vec2{1, 1}));
        fades ? piece.FadeOut(0.2f) : piece.Vanish(0.2f);
        Run(0.3f);
        EXPECT_FALSE(piece.IsShown());
        EXPECT_EQ(piece.opacity, 1) << "a hidden piece gets its look back";
        EXPECT_EQ(piece.scale, (Vec2{1, 1}));
        piece.Show();
    }
}

TEST_F(FrameTest, WhoAppearsAgainStaysAsLongAsTheFirstTime) {
    piece.Appear(1);
    Run(0.8f);
    piece.Appear(1);
    // Now 1.6 seconds in, past the end of the first second but only 0.8 into the new one. The
    // first call's hide must be gone by then.
    Run(0.8f);
    EXPECT_TRUE(piece.IsShown());
    Run(1);
    EXPECT_FALSE(piece.IsShown());
}

TEST_F(FrameTest, ParentsChangeWithOrWithoutThePlaceOnScreen) {
    Node& turned = Add("turned", {100, 0});
    // A turned and mirrored parent, so that keeping the angle on screen takes more than a
    // subtraction.
    turned.angle = 90;
    turned.scale = {-2, 2};
    piece.position = {10, 20};
    piece.SetParent(turned);
    EXPECT_NEAR(Distance(piece.Place(), {10, 20}), 0, 0.01f);
    EXPECT_NEAR(Signed(piece.World().angle), 0, 0.01f);
    // Keeps the local values instead, so the piece jumps on screen.
    piece.SetParentLocal(scene.root);
    EXPECT_GT(Distance(piece.Place(), {10, 20}), 1);
}

TEST_F(FrameTest, MasksMoveWithTheWholeScene) {
    Add("inner", {0, 0}).SetParentLocal(piece);
    piece.masks = true;
    scene.view = {{0, 30}, 0, {0.5f, 0.5f}};
    // The view halves the piece's 100 by 100 to 50 by 50 and moves its centre to (0, 30), which
    // gives -25 to 25 across and 5 to 55 down.
    EXPECT_EQ(layers.Draw().back().clip, (Rect{{-25, 5}, {25, 55}}));
}

TEST_F(FrameTest, AGrowingStrokeKeepsWhatIsDrawn) {
    auto& stroke = static_cast<Stroke&>(scene.Add(std::make_unique<Stroke>(scene, "stroke"), scene.root));
    piece.Hide();
    std::vector<Vec2> line;
    auto grow = [&](int steps) {
        for (int i = 0; i < steps; i++) line.push_back({float(line.size()) * 5, 0});
        stroke.SetPoints(line);
        return layers.Draw();
    };
    // One more point changes the last item but leaves the first equal. Moving the first point
    // below does change the first item, so an unchanged front isn't simply a stale one.
    std::vector<DrawItem> before = grow(80), after = grow(1);
    ASSERT_GT(before.size(), 2u);
    EXPECT_EQ(before.front(), after.front());
    EXPECT_NE(before.back(), after.back());
    line[0].y = 10;
    EXPECT_NE(grow(0).front(), after.front());
    line.clear();
    EXPECT_TRUE(grow(0).empty());
}
