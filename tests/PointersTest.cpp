/*
 * Plays fingers on a test scene through engine.pointers and checks what dragging, pinching,
 * swiping, tapping, rubbing and the rules of a level make of them. Press, Move and Release take
 * effect in the steps that follow, so a test runs the scene before it looks at the outcome;
 * several calls without a step between them act as one very quick gesture. The number tells the
 * fingers apart. The fixture's draggable piece writes what it hears into a shared text, while
 * other pieces mostly count for themselves.
 */
#include "engine/input/Button.h"
#include "game/levels/framework/Hold.h"
#include "game/levels/framework/LevelBase.h"
#include "game/levels/framework/Pinch.h"
#include "game/levels/framework/Swipe.h"
#include "game/levels/framework/Tap.h"
#include "tests/TestScene.h"

#include <algorithm>

// What a finger does to a draggable piece, and what the piece hears of it.
class PointersTest : public testing::Test, public TestScene {
protected:
    using TestScene::Run;
    // Stands before drag, which is made from it, since members are set up in the order of their
    // declaration.
    Node& piece = Add("piece", {0, 0});
    Drag& drag = piece.Need<Drag>();
    std::string heard;

    void SetUp() override {
        scene.root.size = {};
        drag.taken.Add([this] { heard += "taken "; });
        drag.dropped.Add([this] { heard += "dropped "; });
        piece.Need<Collider>().entered.Add([this](Collider& other) {
            // Noting whether the piece is still held shows if an overlap was reported before the
            // drop or after it.
            heard += "over " + other.GetNode().name + (drag.IsHeld() ? " held " : " ");
        });
        Step();
    }
};

TEST_F(PointersTest, QuickDropIsHeldOverItsTargetFirst) {
    Add("target", {300, 0}).Need<Collider>();
    Step();
    // Press, move and release come without a step between them, yet the piece has to meet the
    // target before it hears of the drop. It was taken 10 units off its middle and keeps that
    // distance, so it ends at 300, not 310.
    engine.pointers.Press(1, {10, 0});
    engine.pointers.Move(1, {310, 0});
    engine.pointers.Release(1);
    Run(0.1f);
    EXPECT_EQ(heard, "taken over target held dropped ");
    EXPECT_EQ(piece.position, (Vec2{300, 0}));
}

TEST_F(PointersTest, HiddenAndSwitchedOffPiecesHearNoRelease) {
    for (bool hides : {true, false}) {
        heard.clear();
        engine.pointers.Press(1, {0, 0});
        Step();
        hides ? piece.Hide() : drag.SetOn(false);
        engine.pointers.Release(1);
        Run(0.1f);
        // Brought back after the release, the piece must not catch up on the drop it missed.
        piece.Show();
        drag.SetOn(true);
        Run(0.1f);
        EXPECT_EQ(heard, "taken ") << "hides " << hides;
    }
}

TEST_F(PointersTest, TopmostPictureTakesThePressForTheNearestListenerAbove) {
    // The finger lands on the child, which has no Drag of its own, so the press goes up to its
    // parent.
    Node& child = Add("child", {0, 0}, {50, 50});
    child.SetParent(piece);
    struct Case {
        const char* what;
        std::function<void(Node& cover)> change;
        bool reaches;
    } cases[] = {
        {"a plain picture lets touches through", [](Node&) {}, true},
        {"a button covers", [](Node& cover) { cover.Need<Button>(); }, false},
        {"a button that does nothing covers too", [](Node& cover) { cover.Need<Button>().interactable = false; }, false},
        {"a switched-off button as well", [](Node& cover) { cover.Need<Button>().SetOn(false); }, false},
        {"it needs no picture for that", [](Node& cover) { cover.pictureOn = false; }, false},
        {"but not when the scene says so", [](Node& cover) { cover.takesTouches = false; }, true},
    };
    Node& cover = Add("cover", {0, 0});
    // One cover serves all cases and its changes add up. In the last case it still has its button,
    // and only takesTouches lets the press through.
    for (auto& [what, change, reaches] : cases) {
        heard.clear();
        change(cover);
        engine.pointers.Press(1, {0, 0});
        Step();
        engine.pointers.Release(1);
        Run(0.1f);
        EXPECT_EQ(heard, reaches ? "taken dropped " : "") << what;
    }
}

TEST_F(PointersTest, PressStopsTheFlightHome) {
    drag.fliesHome = true;
    engine.pointers.Press(1, {0, 0});
    engine.pointers.Move(1, {300, 0});
    Step();
    engine.pointers.Release(1);
    Run(0.15f);
    float caught = piece.position.x;
    EXPECT_GT(caught, 0);
    EXPECT_LT(caught, 300);
    engine.pointers.Press(1, piece.position);
    Run(0.5f);
    EXPECT_NEAR(piece.position.x, caught, 40);      // it flew on for the frame in which the press arrived
    engine.pointers.Release(1);
    Run(0.5f);
    EXPECT_EQ(piece.position, Vec2{});
}

TEST_F(PointersTest, ARuleLeadsWhatIsDroppedElsewhere) {
    drag.fliesHome = true;
    // The listener starts its own move at the drop, and that move has to win over the flight home.
    drag.dropped.Add([this] { piece.MoveTo(Vec2{0, 200}, 0.1f); });
    engine.pointers.Press(1, {0, 0});
    engine.pointers.Move(1, {300, 0});
    Step();
    engine.pointers.Release(1);
    Run(1);
    EXPECT_EQ(piece.position, (Vec2{0, 200}));
}

TEST_F(PointersTest, HeldPiecesStandInFrontAndGoBackToTheirPlace) {
    Add("other", {0, 300});
    // The piece goes back to index 0 whether it flies home or stays where it was dropped.
    for (bool fliesHome : {true, false}) {
        drag.fliesHome = fliesHome;
        engine.pointers.Press(1, piece.position);
        Run(0.1f);
        EXPECT_EQ(piece.Index(), 1);
        engine.pointers.Release(1);
        Run(0.5f);
        EXPECT_EQ(piece.Index(), 0);
    }
    piece.ToFront();
    // There was no take, so there is no earlier index to go back to, and the order made by ToFront
    // stays.
    drag.SendHome();                         // nobody has taken it
    Run(0.5f);
    EXPECT_EQ(piece.Index(), 1);
}

TEST_F(PointersTest, PiecesThatAreTakenAtOnceKeepTheirOrder) {
    Node *second = &Add("second", {0, 300}), *third = &Add("third", {0, -300});
    // A finger's number is also the index of its piece here. All six orders of pressing are tried
    // against one order of release, and the children must end up as they began.
    std::vector<Node*> order{&piece, second, third};
    for (Node* node : order) node->Need<Drag>().fliesHome = true;
    std::vector<int> fingers{0, 1, 2};
    do {
        for (int finger : fingers) {
            engine.pointers.Press(finger, order[size_t(finger)]->position);
            Run(0.05f);
            EXPECT_EQ(order[size_t(finger)]->Index(), 2);
        }
        for (int finger : {1, 0, 2}) {
            engine.pointers.Release(finger);
            Run(0.1f);
        }
        // The flights home have to be over before the order is compared and the next round presses
        // at the pieces' places.
        Run(0.5f);
        EXPECT_EQ(scene.root.Children(), order) << "taken first: " << fingers[0];
    } while (std::ranges::next_permutation(fingers).found);
}

TEST_F(PointersTest, ATurnedFieldKeepsAPieceWithinItsOwnBorders) {
    // Without height the field is just a line that rises at 45 degrees. The finger at (100, 0) is
    // 70.7 along it, which is the point (50, 50).
    Node& field = Add("field", {0, 0}, {400, 0});
    field.angle = 45;
    drag.within = &field;
    engine.pointers.Press(1, {0, 0});
    engine.pointers.Move(1, {100, 0});
    Run(0.1f);
    EXPECT_NEAR(Distance(piece.position, {50, 50}), 0, 0.01f);
}

TEST_F(PointersTest, TheSecondFingerOfAPinchMayBeAnywhere) {
    piece.Need<Pinch>();
    engine.pointers.Press(1, {0, 0});
    engine.pointers.Press(2, {200, 0});
    Run(0.1f);
    // The fingers come from 200 to 100 apart, which halves the scale.
    engine.pointers.Move(2, {100, 0});
    Run(0.1f);
    EXPECT_NEAR(piece.scale.x, 0.5f, 0.01f);
    engine.pointers.Release(1);
    engine.pointers.Move(2, {300, 0});
    Run(0.1f);
    EXPECT_NEAR(piece.scale.x, 0.5f, 0.01f) << "no finger is on it";
}

TEST_F(PointersTest, APinchMayBeginOnBothSidesOfItsPiece) {
    piece.Need<Pinch>();
    // Neither finger is on the piece, which ends 50 from its middle, but the point halfway between
    // them is.
    engine.pointers.Press(1, {-200, 0});
    engine.pointers.Press(2, {200, 0});
    Run(0.1f);
    engine.pointers.Move(1, {-100, 0});          // it goes on, wherever the middle is by then
    Run(0.1f);
    EXPECT_NEAR(piece.scale.x, 0.75f, 0.01f);
    engine.pointers.Move(2, {0, 0});
    Run(0.1f);
    // 100 of the first 400 units would make 0.25, but the scale stops at 0.4.
    EXPECT_NEAR(piece.scale.x, 0.4f, 0.01f);
    engine.pointers.Release(1);
    engine.pointers.Move(2, {300, 0});
    Run(0.1f);
    EXPECT_NEAR(piece.scale.x, 0.4f, 0.01f);
}

TEST_F(PointersTest, APieceTakenOutOfItsParentStaysInFront) {
    Node& truck = Add("truck", {0, 300});
    piece.SetParent(truck);
    // The piece changes its parent while it is being taken. Its earlier place among the truck's
    // children means nothing under the root, so it has to stay in front of the truck after the
    // release.
    drag.taken.Add([this] { piece.SetParent(scene.root); });
    engine.pointers.Press(1, {0, 0});
    Run(0.1f);
    engine.pointers.Release(1);
    Run(0.1f);
    EXPECT_EQ(piece.Index(), 1);
}

TEST_F(PointersTest, APieceLetGoUnderAButtonOfTheBarsFliesHome) {
    Scene& bars = layers.Open({std::make_unique<Scene>(engine, "bars"), 1, false, {}});
    Node& button = bars.Add(std::make_unique<Node>(bars, "button"), bars.root);
    button.position = {0, -600};
    button.size = {100, 100};
    button.Need<Button>();
    Step();
    // The button spans -650 to -550, so a drop at -500 misses it and the piece stays there. The
    // second round starts from that place, yet the piece returns to (0, 0): home is where it first
    // stood, not where it was last taken.
    for (Vec2 place : {Vec2{0, -500}, Vec2{0, -600}}) {
        engine.pointers.Press(1, piece.position);
        engine.pointers.Move(1, place);
        engine.pointers.Release(1);
        Run(0.5f);
        EXPECT_EQ(piece.position, place.y == -600 ? Vec2{} : place);
    }
}

TEST_F(PointersTest, ButtonClicksOnlyWhenLetGoOnIt) {
    Node& node = Add("button", {0, 300});
    Button& button = node.Need<Button>();
    int clicks = 0;
    button.clicked.Add([&] { clicks++; });
    // The first end is still on the button, 20 above its middle; the second is far beside it.
    for (Vec2 end : {Vec2{0, 320}, Vec2{300, 300}}) {
        engine.pointers.Press(1, {0, 300});
        engine.pointers.Move(1, end);
        engine.pointers.Release(1);
        Run(0.1f);
    }
    EXPECT_EQ(clicks, 1);
}

TEST_F(PointersTest, AVanishingPieceCantBeTakenAgain) {
    piece.Vanish(0.5f);
    engine.pointers.Press(1, {0, 0});
    Run(0.1f);
    EXPECT_EQ(heard, "");
}

TEST_F(PointersTest, ASecondFingerIsNoSecondTap) {
    int taps = 0;
    // Neither finger is lifted, so a tap is told by the press alone.
    Add("bell", {0, 300}).Need<Tap>().tapped.Add([&] { taps++; });
    for (int finger : {1, 2}) {
        engine.pointers.Press(finger, {0, 300});
        Run(0.1f);
    }
    EXPECT_EQ(taps, 1);
}

TEST_F(PointersTest, TwoFingersAtRestAreNoSwipe) {
    int swipes = 0;
    Add("melon", {0, 300}).Need<Swipe>().swiped.Add([&] { swipes++; });
    auto press = [&](int finger, Vec2 place) {
        engine.pointers.Press(finger, place);
        Run(0.1f);
    };
    // Measured at the middle of the fingers, the stroke would jump by 45 when the first one lifts.
    // That must not pass for a swipe.
    press(1, {-45, 300});
    press(2, {45, 300});
    engine.pointers.Release(1);
    Run(0.1f);
    engine.pointers.Release(2);
    Run(0.1f);
    EXPECT_EQ(swipes, 0);
    press(1, {0, 300});
    engine.pointers.Move(1, {100, 300});
    Run(0.1f);
    EXPECT_EQ(swipes, 1);
}

TEST_F(PointersTest, ASwipeIsToldByItsAngleAndLengthOnceInAStroke) {
    // Both ways count from where the finger was pressed, not from each other. "right" needs a
    // length of 100 and the other rule 55, at an angle from 140 to 180 degrees. So (-40, 30) is
    // too short with 50, (-60, 30) fits with 67 at 153 degrees, and (-60, -60) points down. A
    // stroke that has been told isn't told again: after (101, 0) the way to (-60, 30) counts for
    // nothing.
    struct Case {
        Vec2 first, then;
        const char* heard;
    } cases[] = {
        {{99, 0}, {}, ""}, {{101, 0}, {}, "right "}, {{0, 101}, {}, ""}, {{-40, 30}, {}, ""}, {{-60, 30}, {}, "flat "},
        {{-60, -60}, {}, ""}, {{0, 101}, {101, 0}, "right "}, {{101, 0}, {-60, 30}, "right "}};
    std::string told;
    Swipe& swipe = Add("arrow", {0, 300}).Need<Swipe>();
    swipe.Towards("right", 100).Add([&] { told += "right "; });
    swipe.Towards("140..180", 55).Add([&] { told += "flat "; });
    for (auto [first, then, expected] : cases) {
        told.clear();
        engine.pointers.Press(1, {0, 300});
        for (Vec2 way : {first, then}) {
            engine.pointers.Move(1, Vec2{0, 300} + way);
            Run(0.05f);
        }
        engine.pointers.Release(1);
        Run(0.05f);
        EXPECT_EQ(told, expected) << first.x << ", " << first.y;
    }
    for (float pause : {0.3f, 1.f}) {            // two short strokes add up, if the second follows at once
        told.clear();
        for (int stroke : {1, 2}) {
            engine.pointers.Press(stroke, {0, 300});
            engine.pointers.Move(stroke, {60, 300});
            Run(0.05f);
            engine.pointers.Release(stroke);
            Run(pause);
        }
        // Two strokes of 60 make 120, enough for the 100 of "right", but after a pause of a second
        // the first is forgotten.
        EXPECT_EQ(told, pause < 0.5f ? "right " : "");
    }
    EXPECT_THROW(swipe.Towards("upwards"), std::runtime_error);
}

TEST_F(PointersTest, RubbingTakesTheSameTimeAtEveryFrameRate) {
    struct Case {
        float frames, speed;             // a second
        bool counts;
    } cases[] = {{30, 240, true}, {60, 240, true}, {144, 240, true}, {30, 120, false}, {60, 120, false}, {144, 120, false}};
    // The first argument is the rubbing time in seconds, as the expected time below shows.
    Hold& hold = Add("lamp", {0, 300}).Add(std::make_unique<Hold>(1, true));
    for (auto [frames, speed, counts] : cases) {
        engine.pointers.Press(1, {0, 300});
        float way = 0, seconds = 0;
        for (; seconds < 1.5f && hold.Share() < 1; seconds += 1 / frames) {
            layers.Step(1 / frames);
            way += speed / frames;
            // The remainder runs from -40 to 40, so its absolute value sends the finger from 0 to
            // 40 and back without leaving the lamp. A frame moves it by speed / frames, which
            // keeps the speed the same at every rate. At 120 units a second the share doesn't fill
            // and the loop runs out at 1.5 seconds.
            engine.pointers.Move(1, {std::abs(std::remainder(way, 80.f)), 300});
        }
        EXPECT_NEAR(seconds, counts ? 1 : 1.5f, 0.1f) << frames << " frames, " << speed << " units";
        engine.pointers.Release(1);
        Run(1.1f);                           // another stroke before that would go on from here
        EXPECT_EQ(hold.Share(), 0);
    }
}

TEST_F(PointersTest, APieceCaughtOnItsWayHomeIsBroughtAnew) {
    // Makes a protected member of LevelBase callable from the test.
    struct Fenced : LevelBase {
        using LevelBase::WhenPasses;
    };
    int shocks = 0;
    scene.root.Add(std::make_unique<Fenced>()).WhenPasses(piece, Add("fence", {300, 0}, {300, 100}), [&] {
        shocks++;
        drag.SendHome();
    });
    engine.pointers.Press(1, {0, 0});
    engine.pointers.Move(1, {300, 0});
    engine.pointers.Release(1);
    Run(0.05f);
    EXPECT_EQ(shocks, 1);
    // After 0.05 seconds of flight the piece is still over the fence, which begins at 150. The
    // overlap hasn't ended, so the second shock has to come from the new take.
    engine.pointers.Press(1, piece.position);
    Run(0.05f);
    EXPECT_EQ(shocks, 2);
}

TEST_F(PointersTest, APieceIsBroughtWhereItComesToRest) {
    struct Level : LevelBase {
        using LevelBase::WhenBrought;
    };
    int tables = 0, shelves = 0;
    Node& table = Add("table", {300, 0}, {100, 100});
    auto& level = scene.root.Add(std::make_unique<Level>());
    level.WhenBrought(piece, table, [&] { tables++; });
    level.WhenBrought(piece, Add("shelf", {300, 140}, {100, 100}), [&] { shelves++; });
    // A rest of a second counts while the finger is still down, and the release after it doesn't
    // count again. At (300, 80) the piece is 80 from the table and 60 from the shelf, so only the
    // shelf counts. At (300, -120) there is a gap of 20 to the table, which is forgiven; at -300
    // it is 200, which is not.
    struct Case {
        const char* what;
        Vec2 way;
        float stays;                     // seconds before the finger goes on, if it does
        std::optional<Vec2> on;
        int tables, shelves;
    } cases[] = {
        {"let go there", {300, 0}, 0, {}, 1, 0},
        {"held still, then let go there", {300, 0}, 1, {}, 1, 0},
        {"held still, then taken away", {300, 0}, 1, Vec2{-300, -300}, 1, 0},
        {"only passed", {300, 0}, 0, Vec2{-300, -300}, 0, 0},
        {"the nearer one", {300, 80}, 0, {}, 0, 1},
        {"missed by a little", {300, -120}, 0, {}, 1, 0},
        {"missed", {300, -300}, 0, {}, 0, 0}};
    for (auto& [what, way, stays, on, wantedTables, wantedShelves] : cases) {
        tables = shelves = 0;
        // A piece that was let go stays there, so it is put back by hand for the next press.
        piece.position = {0, 0};
        engine.pointers.Press(1, {0, 0});
        Run(0.1f);
        engine.pointers.Move(1, way);
        Run(0.05f + stays);
        if (on) engine.pointers.Move(1, *on);
        engine.pointers.Release(1);
        Run(0.1f);
        EXPECT_EQ(tables, wantedTables) << what;
        EXPECT_EQ(shelves, wantedShelves) << what;
    }

    table.SetParent(piece);                      // from now on it comes along, and is no goal
    // Here it overlaps the piece wherever that goes, so any drop would count if a child could be a
    // goal.
    table.position = {50, 0};
    tables = 0;
    engine.pointers.Press(1, piece.position);
    engine.pointers.Move(1, {-300, -300});
    engine.pointers.Release(1);
    Run(0.1f);
    EXPECT_EQ(tables, 0);
}
