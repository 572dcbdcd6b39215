/*
 * Tapping a mirror turns it and redraws the aim line; tapping the flash sends the beam along the
 * same path. Both take their points from Way, which works from the two mirror states, so the
 * preview and the shot agree. A beam that ends at the hole wins, and one that ends elsewhere goes
 * to Wrong, after dazzling the boy if it came back to his nose.
 */
#include "game/levels/framework/Level.h"

#include "engine/scene/Stroke.h"

// Light makes no noise: over two mirrors it gets through the hole in the fridge door.
class Level129 : public LevelBase {
    PIECE(Stroke, aim, beam);
    PIECE(Node, flash, mirror1, mirror2, hole, nose, den, night);
    PIECE(Person, boy);
    PIECE(Node, penguin);
    int mirror1State = 0, mirror2State = 2;          // eighths of a turn from upright

    void Start() override {
        WhenTapped(mirror1, [this] { Turn(mirror1, mirror1State); });
        WhenTapped(mirror2, [this] { Turn(mirror2, mirror2State); });
        WhenTapped(flash, [this] { Shine(); });
        WhenTaken(boy, [this] { aim->Hide(); });
        WhenHome(boy, [this] { aim->Show(); });
        aim->SetPoints(Way());
    }

    void Turn(Node& mirror, int& state) {
        Play("snap");
        state = (state + 1) % 8;
        mirror.TurnTo(45 * float(state), 0.15f);
        aim->SetPoints(Way());
    }

    // Each mirror throws the light back, aside, or lets it pass along its edge.
    std::vector<Vec2> Way() const {
        constexpr float far = 900;
        Vec2 from = flash->Place(), low = mirror1->position, high = mirror2->position;
        // Half a turn leaves a mirror standing along the same line, so eight states share four
        // ends, picked by state % 4. State 2 has no point at the mirror because the light runs
        // straight past it.
        const std::vector<Vec2> ends[] = {{low, nose->Place()}, {low, low - Vec2{0, far}}, {low + Vec2{far, 0}}, {low, high}};
        const std::vector<Vec2> upperEnds[] = {{high + Vec2{0, 240}}, {hole->position}, {low, nose->Place()}, {high + Vec2{far, 0}}};
        std::vector<Vec2> way = {from};
        auto add = [&](const std::vector<Vec2>& points) { way.insert(way.end(), points.begin(), points.end()); };
        add(ends[mirror1State % 4]);
        // The second mirror counts just when the first sends the light up to it. From its start at
        // 2, three taps make 5, and 5 % 4 = 1 is the hole.
        if (mirror1State % 4 == 3) add(upperEnds[mirror2State % 4]);
        return way;
    }

    void Shine() {
        std::vector<Vec2> way = Way();
        Play("switch");
        beam->SetPoints(way);
        beam->Show();
        // Exact comparison works because Way copies these very positions into its last point.
        if (way.back() == hole->position) return Win(Discover());
        if (way.back() == nose->Place()) Dazzle();
        Wrong(flash, [this] { beam->Hide(); });
    }

    void Dazzle() {
        boy->SetFace("face-with-spiral-eyes", 2);
        Say(boy, "Ow! It bounced straight back!");
    }

    Routine Discover() {
        co_await Wait(0.5f);
        den->PopIn();
        co_await Wait(1);
        Say(penguin, "Not again ...");
        co_await Wait(1.3f);
        Play("switch");
        beam->Hide();
        night->Show();
        co_await Wait(0.4f);
        Play("laugh");
        boy->SetFace("grinning-squinting-face");
    }
};
LEVEL(Level129);
