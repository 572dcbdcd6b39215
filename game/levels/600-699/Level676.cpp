/*
 * The son's rolled-up shape serves as a nought, put behind the 2 by dragging him, by dragging the
 * pencil or by drawing a ring. Pressing him or shaking the phone runs RollUp, which lasts only for
 * a while. Both ways to win end in Sell, which sends the boots down and the train in; Write goes
 * there by way of a first nought of its own.
 */
#include "engine/scene/Stroke.h"
#include "game/levels/framework/Level.h"

// The 2 lacks a 0, and her son makes one when he gets a fright.
class Level676 : public LevelBase {
    PIECE(Node, son, straight, ring, two, before, behind, further, beetle, pencil, mother, cross, pleased, train);
    PIECE(Stroke, chalk);
    PIECES(Node, noughts, 2);
    PIECES(Node, rain, 10);
    static constexpr float fright = 1.5f;

    void Start() override {
        WhenPressed(son, [this] { RollUp(); });
        WhenShaken([this] { RollUp(); });
        WhenBrought(son, Pieces{behind, further}, [this] { Win(Sell(behind, noughts[0], "Twenty? Gulp!")); });
        WhenBrought(pencil, Pieces{behind, further}, [this] { Win(Write()); });
        WhenBrought(Pieces{son, pencil}, before, [this] { Say(beetle, "02? That's still 2."); });
        WhenSwiped(two, [this] { Say(beetle, "Fine. No boots, then."); });
        WhenLifted([this] { chalk->SetPoints({}); });
    }

    void Step() override {
        if (IsOver() || Drawn().empty()) return;
        chalk->SetPoints(Drawn());
        if (IsNought(Drawn())) Win(Write());
    }

    // A finger's ring, more or less, behind the 2.
    bool IsNought(const std::vector<Vec2>& points) const {
        constexpr float near = 60;
        size_t count = points.size();
        // With 40 points, the middle is point 20 and the quarters are 10 and 30. The ends must
        // nearly meet while the quarters lie more than 60 apart, so a line there and back fails:
        // its quarters fall together.
        return count > 25 && behind->Holds(points[count / 2], near) && Distance(points.front(), points.back()) < near &&
               Distance(points[count / 4], points[count * 3 / 4]) > near;
    }

    Routine RollUp() {
        Play("pop");
        straight->ReplaceWith(ring);
        // The hold is checked only after each 1.5 seconds, so he may stay rolled up for a moment
        // after he's let go.
        do co_await Wait(fright);
        while (son->IsHeld());
        // After a win he stays a ring, because Sell still has to replace the ring with its print.
        if (!IsOver()) ring->ReplaceWith(straight);
    }

    // That gives him a fright, too.
    Routine Write() {
        chalk->SetPoints({});
        noughts[0].Show();
        straight->ReplaceWith(ring);
        co_await Sell(further, noughts[1], "Two hundred? Gulp!");
        Say(mother, "Perfect. He's got nine brothers.");
    }

    // The text is taken by value, since it's used after a co_await, when a caller's temporary
    // could be gone.
    Routine Sell(Node& place, Node& print, std::string gulp) {
        Play("snap");
        co_await son->SeatOn(place);
        cross->ReplaceWith(pleased);
        Say(beetle, gulp);
        co_await Wait(1.5f);
        beetle->MoveXTo(-700, 1);
        for (Node& boot : rain) {
            boot.MoveBy({0, -1530}, 0.7f, Ease::InQuad);
            // The boots start 0.1 seconds apart but fall for 0.7, so several are in the air at
            // once.
            co_await Wait(0.1f);
        }
        Play("train");
        ring->ReplaceWith(print);        // of chalk dust
        train->Show();
        co_await train->MoveXTo(60, 2);
    }
};
LEVEL(Level676);
