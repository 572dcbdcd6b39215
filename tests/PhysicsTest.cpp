/*
 * Builds small scenes of colliders, bodies and hinges, advances them with Step or Run, and
 * compares events, places and angles with values worked out beforehand. Zones write their events
 * into one shared text, which HeardInStep empties first, so that it holds the events of a single
 * step in the order they came. Solids block, and bodies are solids that also fall. Places are in
 * units with y upwards, a velocity of 1 makes 100 units a second, and a step lasts a sixtieth of a
 * second.
 */
#include "engine/draw/Renderer.h"
#include "engine/physics/Body.h"
#include "engine/physics/Hinge.h"
#include "tests/TestScene.h"

// What pieces hear of each other, and how bodies fall, rest and are pushed.
class PhysicsTest : public testing::Test, public TestScene {
protected:
    using TestScene::Run;

    // The collider isn't made solid, so it reports overlaps and pushes nothing. In the text + is
    // an entry, = a stay and - an exit, with the hearer first: "left+piece " means that left heard
    // piece come in.
    Node& AddZone(const std::string& name, Vec2 place, Vec2 size = {100, 100}) {
        Node& piece = Add(name, place, size);
        Collider& collider = piece.Need<Collider>();
        // The name is copied into the listeners, because they are called long after AddZone has
        // returned.
        auto note = [this, name](const char* what) {
            return [=, this](Collider& other) { heard += name + what + other.GetNode().name + " "; };
        };
        collider.entered.Add(note("+"));
        collider.stayed.Add(note("="));
        collider.left.Add(note("-"));
        return piece;
    }
    Node& AddSolid(Vec2 place, Vec2 size) {
        Node& piece = Add("solid", place, size);
        piece.Need<Collider>().solid = true;
        return piece;
    }
    Node& AddBody(Vec2 place, Vec2 size = {100, 100}) {
        Node& piece = AddSolid(place, size);
        piece.Need<Body>();
        return piece;
    }
    std::string HeardInStep() {
        heard.clear();
        Step();
        return heard;
    }
    void SetUp() override { Step(); }

    std::string heard;
};

TEST_F(PhysicsTest, Shapes) {
    // Left at its defaults, a piece is an upright box of 100 by 100 around its place. A size of
    // zero leaves the size of the node in force.
    struct Piece {
        Vec2 place;
        float angle = 0, radius = 0;
        Vec2 scale{1, 1}, pivot{0.5f, 0.5f}, size{};
        std::vector<Vec2> polygon{};
    };
    struct Case {
        const char* what;
        Piece one, other;
        bool touch;
    };
    // The slanted side runs along x + y = 100, counted from the place. From (-115, -115) it gets
    // to -130, short of the box's corner at -100; from (-95, -95) it gets to -90 and touches.
    // Mirrored at x 140 the wedge reaches back to 40, inside the box's side at 50.
    const std::vector<Vec2> wedge{{0, 0}, {100, 0}, {0, 100}};
    // Most distances lie just beside the limit. A box turned by 45 degrees reaches 70.7 to the
    // side, so at 115 it begins at 44.3, inside 50. Circles at (71, 71) are 100.4 apart, more than
    // both radii together. At (90, 90) a circle is 56.6 from the corner. The scaled one takes the
    // larger factor without its sign, so its radius is 100. With the pivot on its left edge, a box
    // at -60 spans -60 to 40.
    const Case cases[] = {
        {"sides that meet", {{0, 0}}, {{100, 0}}, true},
        {"sides apart", {{0, 0}}, {{101, 0}}, false},
        {"one inside the other", {{0, 0}}, {.place = {20, 0}, .scale = {0.1f, 0.1f}}, true},
        {"a turned corner reaches out", {{0, 0}}, {{115, 0}, 45}, true},
        {"a turned corner is missing there", {{0, 0}}, {{95, 95}, 45}, false},
        {"circles", {.place = {0, 0}, .radius = 50}, {.place = {71, 71}, .radius = 50}, false},
        {"a circle beside a corner", {{0, 0}}, {.place = {90, 90}, .radius = 50}, false},
        {"a circle on a side", {{0, 0}}, {.place = {95, 0}, .radius = 50}, true},
        {"a scaled circle", {{0, 0}}, {.place = {95, 95}, .radius = 50, .scale = {-2, 1}}, true},
        {"around the pivot", {{0, 0}}, {.place = {-60, 0}, .pivot = {0, 0.5f}}, true},
        {"a box of its own size", {{0, 0}}, {.place = {95, 0}, .size = {80, 80}}, false},
        {"beside a slope", {{0, 0}}, {.place = {-115, -115}, .polygon = wedge}, false},
        {"on a slope", {{0, 0}}, {.place = {-95, -95}, .polygon = wedge}, true},
        {"a mirrored slope", {{0, 0}}, {.place = {140, 0}, .scale = {-1, 1}, .polygon = wedge}, true},
        {"the same slope, not mirrored", {{0, 0}}, {.place = {140, 0}, .polygon = wedge}, false},
        {"scale 0", {{0, 0}}, {.place = {0, 0}, .scale = {0, 1}}, false},
    };
    auto make = [this](const Piece& from) -> Collider& {
        Node& piece = Add("piece", from.place);
        piece.angle = from.angle;
        piece.scale = from.scale;
        piece.pivot = from.pivot;
        Collider& collider = piece.Need<Collider>();
        collider.radius = from.radius;
        collider.size = from.size;
        if (!from.polygon.empty()) collider.SetPolygon(from.polygon);
        return collider;
    };
    for (const Case& test : cases) {
        Collider &one = make(test.one), &other = make(test.other);
        // No step has run since the pieces were made, so Touches has to work from their present
        // values, and alike from both sides.
        EXPECT_EQ(one.Touches(other), test.touch) << test.what;
        EXPECT_EQ(other.Touches(one), test.touch) << test.what;
    }
    Collider& circle = make({.place = {10, 0}, .radius = 50});
    EXPECT_TRUE(circle.Holds({59, 0}));
    // 40 across and 40 up from the middle is 56.6 away: outside the circle, though inside the
    // square around it.
    EXPECT_FALSE(circle.Holds({50, 40}));
    EXPECT_THROW(circle.SetPolygon({{0, 0}, {100, 0}, {20, 20}, {0, 100}}), std::runtime_error) << "concave";
    EXPECT_THROW(circle.SetPolygon({{0, 0}, {100, 0}}), std::runtime_error) << "a line";
}

TEST_F(PhysicsTest, Overlaps) {
    struct Pieces {
        Node &left, &right, &piece;              // two zones side by side, and a piece that begins in the left one
    };
    struct Case {
        const char* what;
        void (*change)(Pieces);
        std::vector<std::string> heard;          // in the steps after the change
    };
    // A step tells exits first, then entries, then stays. A hidden or switched-off side hears no
    // exit, but its partner does. Hiding and showing between two steps still counts as an exit and
    // an entry. A destroyed piece takes part in one more step and leaves at its end. Events belong
    // to pairs of colliders, not of pieces, so a second collider on piece enters left while the
    // first one stays.
    const Case cases[] = {
        {"at rest", [](Pieces) {}, {"left=piece piece=left ", "left=piece piece=left "}},
        {"exits come first", [](Pieces all) { all.piece.position.x = 200; },
         {"left-piece piece-left right+piece piece+right ", "right=piece piece=right "}},
        {"stays come last", [](Pieces all) { all.piece.position.x = 100; },
         {"right+piece piece+right left=piece piece=left ", "left=piece piece=left right=piece piece=right "}},
        {"in scene order", [](Pieces all) { all.piece.ToBack(); }, {"piece=left left=piece "}},
        {"hidden", [](Pieces all) { all.piece.Hide(); }, {"left-piece ", ""}},
        {"switched off", [](Pieces all) { all.left.Get<Collider>()->SetOn(false); }, {"piece-left ", ""}},
        {"away for a moment", [](Pieces all) { all.piece.Hide(); all.piece.Show(); },
         {"left-piece piece-left left+piece piece+left ", "left=piece piece=left "}},
        {"destroyed", [](Pieces all) { all.piece.Destroy(); }, {"left=piece piece=left left-piece ", ""}},
        {"shrunk to nothing", [](Pieces all) { all.piece.scale = {0, 0}; }, {"left-piece piece-left ", ""}},
        {"one side is deaf", [](Pieces all) { all.left.Get<Collider>()->hears = false; all.piece.position.x = 200; },
         {"piece-left right+piece piece+right "}},
        {"two shapes on one piece", [](Pieces all) { all.piece.Add(std::make_unique<Collider>()).hears = false; },
         {"left+piece left=piece piece=left ", "left=piece piece=left left=piece "}},
    };
    for (const Case& test : cases) {
        Node &left = AddZone("left", {0, 0}), &right = AddZone("right", {200, 0});
        // The width of 110 lets the piece touch both zones at x 100, where it spans 45 to 155 and
        // the zones end at 50 and begin at 150.
        Node& piece = AddZone("piece", {0, 0}, {110, 50});
        EXPECT_EQ(HeardInStep(), "left+piece piece+left ") << test.what;
        test.change({left, right, piece});
        for (const std::string& expected : test.heard) EXPECT_EQ(HeardInStep(), expected) << test.what;
        for (Node* node : {&left, &right, &piece}) node->Destroy();
        // The step carries the destruction out; without it the old zones would still be heard in
        // the next case.
        Step();
    }
}

TEST_F(PhysicsTest, HandlersChangeThePieces) {
    Node &bowl = AddZone("bowl", {0, 0}, {300, 100}), &egg = AddZone("egg", {0, 0}), &spoon = AddZone("spoon", {10, 0});
    // This runs after the listener from AddZone, so the entry is written down before the other
    // piece is hidden. Egg and spoon overlap too, but are hidden before their own turn.
    bowl.Get<Collider>()->entered.Add([&](Collider& other) { other.GetNode().Hide(); });
    EXPECT_EQ(HeardInStep(), "bowl+egg bowl+spoon ") << "nobody hears of a piece that has gone by then";
    EXPECT_EQ(HeardInStep(), "bowl-egg bowl-spoon ") << "nor of its exit, unless he heard it enter";
    egg.Show();
    EXPECT_EQ(HeardInStep(), "bowl+egg ");
    spoon.Show();
    egg.Destroy();
    EXPECT_EQ(HeardInStep(), "bowl-egg bowl+spoon ");
}

TEST_F(PhysicsTest, ScriptStartsBeforeItsFirstEvent) {
    struct Listener : Copyable<Listener> {
        std::string heard;
        // The listener is added only here, so Start has to run before the step reports overlaps,
        // or the entry of the zone would be lost.
        void Start() override {
            GetNode().Need<Collider>().entered.Add([this](Collider& other) { heard += other.GetNode().name; });
        }
    };
    AddZone("zone", {0, 0});
    Node& piece = AddZone("piece", {0, 0});
    Listener& listener = piece.Add(std::make_unique<Listener>());
    Step();
    EXPECT_EQ(listener.heard, "zone");
}

TEST_F(PhysicsTest, BodiesFallAndRest) {
    AddSolid({0, -500}, {800, 100});
    Node& ball = AddBody({-300, 0});
    ball.Get<Collider>()->radius = 50;
    Node* bricks[] = {&AddBody({0, -380}, {200, 118}), &AddBody({0, -250}, {200, 118}), &AddBody({0, -120}, {200, 118})};
    // Entries minus exits, counted on the side of each brick: the lowest meets the floor and a
    // brick, the middle one two bricks, the top one a single brick, which makes 5.
    int meetings = 0;
    for (Node* brick : bricks) {
        brick->Get<Collider>()->entered.Add([&](Collider&) { meetings++; });
        brick->Get<Collider>()->left.Add([&](Collider&) { meetings--; });
    }
    Run(0.5f);
    EXPECT_NEAR(ball.position.y, -981 * 0.5f * 0.5f / 2, 10);
    Run(2);
    // The floor's top is at -450, and the radius adds 50.
    EXPECT_NEAR(ball.position.y, -400, 1.5f);
    for (int i = 1; i < 3; i++) {
        float step = bricks[i]->position.y - bricks[i - 1]->position.y;
        EXPECT_TRUE(step > 116 && step < 120) << step;
    }
    EXPECT_EQ(meetings, 5) << "a resting contact is steady";
    Transform before = bricks[2]->World();
    Run(0.5f);
    // The comparison is exact, so bodies at rest must come to a full stop.
    EXPECT_EQ(bricks[2]->World(), before) << "nothing trembles";
}

TEST_F(PhysicsTest, BodiesAreSeenToMoveEvenly) {
    scene.bodies.gravity = {};
    AddBody({0, 0}).Get<Body>()->velocity = {6, 0};
    // Takes the place from what is drawn, not from the node. 600 units a second make 10 a step.
    auto seen = [this] { return layers.Draw().front().middle.place.x; };
    Run(0.1f);
    for (int i = 0; i < 10; i++) {
        float before = seen();
        Step();
        EXPECT_NEAR(seen() - before, 10, 0.1f);
    }
}

TEST_F(PhysicsTest, SolidsPushBodies) {
    Node &lift = AddSolid({0, -400}, {300, 50}), &box = AddBody({0, -325});
    lift.MoveTo(Vec2{0, 0}, 2, Ease::Linear);
    for (int i = 0; i < 120; i++) {
        Step();
        // Half the lift and half the box make 25 + 50 = 75.
        ASSERT_NEAR(box.position.y - lift.position.y, 75, 9) << "it neither hops nor sinks in";
    }
    AddSolid({-300, 75}, {80, 80}).MoveTo(Vec2{-50, 75}, 1);
    Run(1);
    // The pusher ends with its right side at -10, so the middle of the box is at 40 or beyond,
    // less some tolerance.
    EXPECT_GE(box.position.x, 35);
    lift.Hide();
    Run(0.5f);
    EXPECT_LT(box.position.y, 0);
}

TEST_F(PhysicsTest, HeldBodiesAreStoppedBySolids) {
    AddSolid({0, -500}, {800, 100});
    Node &held = AddBody({-200, -300}), &other = AddBody({100, -400});
    Body& body = *held.Get<Body>();
    // The hold is renewed before each step, and ends when the renewing stops.
    auto hold = [&](Vec2 place) {
        for (int i = 0; i < 30; i++) {
            body.HoldAt(place);
            Step();
        }
    };
    hold({-200, 0});
    EXPECT_NEAR(Distance(held.position, {-200, 0}), 0, 0.1f);
    hold({-200, -700});
    EXPECT_NEAR(held.position.y, -400, 2);
    // First above the other body, so that the next hold presses down on it from there. It is
    // stopped at -300, on top of the other, which must not be pressed into the floor.
    hold({100, -250});
    hold({100, -700});
    EXPECT_NEAR(held.position.y, -300, 5);
    EXPECT_NEAR(other.position.y, -400, 5);
    hold({300, 0});
    Run(0.2f);
    EXPECT_NEAR(held.position.x, 300, 0.1f) << "it drops straight from the hand";
    EXPECT_LT(held.position.y, -5);
}

TEST_F(PhysicsTest, ScriptsMoveBodies) {
    AddSolid({0, -500}, {800, 100});
    Node& ball = AddBody({0, 0});
    Body& body = *ball.Get<Body>();
    Run(0.3f);
    ball.position = {100, 200};
    body.velocity = {5, 0};
    Run(0.2f);
    // 500 units a second for 0.2 seconds add 100 to the x of 100.
    EXPECT_NEAR(ball.position.x, 200, 20) << "placed and thrown";
    ball.MoveTo(Vec2{0, 300}, 0.5f);
    Run(0.5f);
    EXPECT_NEAR(Distance(ball.position, {0, 300}), 0, 1) << "a tween wins over gravity";
    Run(0.2f);
    EXPECT_NEAR(ball.position.x, 0, 0.1f);
    EXPECT_LT(ball.position.y, 295);

    ball.Hide();
    Vec2 place = ball.position;
    Run(0.5f);
    EXPECT_EQ(ball.position, place);
    ball.PopIn(0.3f);
    Step();
    // Before it was hidden the ball fell at about 196 units a second, over 3 a step. Had it kept
    // that speed, it would miss this limit.
    EXPECT_NEAR(ball.position.y, place.y, 1) << "back from rest";
    Run(2);
    EXPECT_NEAR(ball.position.y, -400, 2);
    scene.bodies.gravity = {9.81f, 0};
    Run(0.5f);
    EXPECT_GT(ball.position.x, 50) << "who sleeps wakes up";
    body.SetOn(false);
    place = ball.position;
    Run(0.5f);
    EXPECT_EQ(ball.position, place);
}

TEST_F(PhysicsTest, HingesHoldBodies) {
    Node& plank = AddBody({0, 0}, {400, 30});
    // The x counts from the middle of the plank. The hinge sits on a child and holds the plank,
    // its parent, at that point.
    auto pin = [&](float x) -> Hinge& {
        Node& screw = Add("screw", {x, 0}, {20, 20});
        screw.SetParentLocal(plank);
        return screw.Need<Hinge>();
    };
    Hinge &left = pin(-180), &right = pin(180);
    Node& load = AddBody({100, 65});
    load.Get<Collider>()->radius = 50;
    Run(1);
    EXPECT_NEAR(Distance(plank.position, {0, 0}) + std::abs(plank.angle), 0, 0.5f) << "two hold it still, whatever lies on it";
    EXPECT_NEAR(load.position.y, 65, 1);

    right.SetOn(false);
    Run(0.5f);
    EXPECT_LT(plank.angle, -20);
    Run(10);
    EXPECT_NEAR(plank.angle, -90, 8) << "it hangs on the other and comes to rest";
    EXPECT_NEAR(Distance(left.GetNode().Place(), {-180, 0}), 0, 1);

    left.GetNode().Hide();
    Run(1);
    // The plank hung with its middle near -180, and a second of free fall adds about 490.
    EXPECT_LT(plank.position.y, -500);
}

TEST_F(PhysicsTest, MotorsTurnBodies) {
    Node &plank = AddBody({-200, 0}, {400, 30}), &gear = Add("gear", {200, 0}), &screw = Add("screw", {-200, 0});
    gear.SetParentLocal(plank);
    screw.SetParentLocal(plank);
    // The angle to turn to, in degrees, clockwise when negative. The gear sits at the right end,
    // so once the screw lets go the rest of the plank swings up and over it.
    gear.Need<Hinge>().turn = -165;
    screw.Need<Hinge>();
    Run(1);
    EXPECT_NEAR(plank.angle, 0, 0.5f) << "not against another hinge";
    screw.Hide();
    Run(0.3f);
    EXPECT_GT(plank.position.y, 50) << "over the top";
    Run(2);
    EXPECT_NEAR(plank.angle, -165, 1) << "and there it stays";
}
