/*
 * IsBox is the condition for winning: two lying strokes that begin near the line and end at the
 * top and bottom of the standing one. It doesn't matter which of the two is the upper, as Lying
 * finds that out from their heights. Hope answers each drop along the way, and Pass moves the
 * strokes into an exact square at the gap.
 */
#include "game/levels/framework/Level.h"

// The last box is built of her only mistake, "= 1", and of the red line.
class Level686 : public LevelBase {
    PIECES(Node, lying, 2);
    PIECE(Node, standing, line, gap, tick);
    PIECE(Person, girl, examiner);
    static constexpr float side = 100;                       // of a box
    static constexpr float beyond = 50, before = 45;         // how far a stroke may begin to the left and right of the line
    static constexpr float corner = 45;                      // how far apart two strokes may end

    void Start() override {
        WhenDropped(Pieces{lying[0], lying[1], standing}, [this](Node& stroke) { Hope(stroke); });
        When([this] { return IsBox(); }, [this] { Win(Pass()); });
    }

    bool Begins(const Node& stroke) const {
        // The left end of the stroke, seen from the line. With the line at 0, a stroke may have
        // its middle anywhere from 0 to 95, which puts its left end between -50 and 45.
        float from = stroke.position.x - side / 2 - line->position.x;
        return from >= -beyond && from <= before;
    }

    // If stroke 1 is higher, the upper one is 1 and the lower one 0. At equal heights the upper is
    // 0 and the lower 1, so the two calls never give the same stroke.
    Node& Lying(bool upper) { return lying[(lying[1].position.y > lying[0].position.y) == upper]; }

    bool IsBox() {
        Vec2 end{side / 2, 0}, top{0, side / 2};
        // The right ends are compared with the two ends of the standing stroke, each half a side
        // from its middle.
        return Begins(lying[0]) && Begins(lying[1]) && Distance(Lying(true).position + end, standing->position + top) <= corner &&
            Distance(Lying(false).position + end, standing->position - top) <= corner;
    }

    void Hope(const Node& stroke) {
        if (stroke.FromHome() < 20) return;          // only tapped
        // More than two box sides to the right of the line, the examiner misses the stroke instead
        // of the girl hoping.
        if (stroke.position.x > line->position.x + 2 * side) return Say(examiner, "Hm? That mistake was here a moment ago ...");
        Play("hmm");
        girl->SetFace("face-with-open-mouth", 2);
        Say(girl, "Oh! Go on!");
    }

    Routine Pass() {
        constexpr float seconds = 0.3f;
        Play("snap");
        // Chosen once, before the moves below change the heights that Lying goes by.
        Node &upper = Lying(true), &lower = Lying(false);
        upper.MoveTo(gap->position + Vec2{0, side / 2}, seconds);
        lower.MoveTo(gap->position - Vec2{0, side / 2}, seconds);
        // The standing stroke becomes the right side; the left side is the red line.
        co_await standing->MoveTo(gap->position + Vec2{side / 2, 0}, seconds);
        Play("sparkle");
        co_await tick->PopIn();
        examiner->SetFace("face-with-monocle");
        Say(examiner, "Mistake ... mistake ... where did I put it?");
        co_await Wait(1.5f);
        girl->SetFace("star-struck");
        girl->SetPose("cheer");
        Play("horn");
    }
};
LEVEL(Level686);
