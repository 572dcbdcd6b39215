/*
 * The order of the three strokes decides. Each tap on a roller notes its colour and draws its
 * stroke over the older ones. When the last roller has arrived, blue, green and red in that order
 * win with Swap, and other orders wake the guard.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

// What lies on top was painted last. And nobody buys a forgery who can have the real one carried out.
class Level660 : public LevelBase {
    enum Colour { Red, Green, Blue };
    PIECES(Node, rollers, 3);
    PIECES(Node, strokes, 3);
    PIECES(Node, ends, 3);
    PIECE(Person, customer, guard);
    PIECE(Node, frame);
    std::vector<Colour> painted;

    void Start() override {
        for (Colour colour : {Red, Green, Blue})
            WhenTapped(rollers[colour], [this, colour] { Paint(colour); });
    }

    Routine Paint(Colour colour) {
        // A stroke that shows is painted or being painted, so each colour is noted once.
        if (strokes[colour].IsShown()) co_return;
        Play("brush");
        // Noted before the roller moves, so quick taps keep their order.
        painted.push_back(colour);
        Line& stroke = strokes[colour].Need<Line>();
        stroke.start = rollers[colour].Place();
        // The start stays where the roller stood and the end follows the roller, so the stroke
        // grows as it rolls.
        stroke.endTarget = &rollers[colour];
        strokes[colour].ToFront();
        strokes[colour].Show();
        co_await rollers[colour].MoveTo(ends[colour], 0.4f);
        // Rollers can move at the same time, so the first may arrive when all three colours are
        // noted. Only the one tapped last goes on to judge, or the level would be decided more
        // than once.
        if (painted.size() < 3 || painted.back() != colour) co_return;
        if (painted == std::vector{Blue, Green, Red}) Win(Swap());
        else WakeUp();
    }

    Routine Swap() {
        guard->SetFace("astonished-face");
        Say(guard, "Two of them? Which one's the fake?");
        co_await Wait(2.4f);
        Say(customer, "This one. I'll bin it for you.");
        co_await Wait(2.4f);
        Play("steps");
        frame->MoveBy({-700, 0}, 1.5f, Ease::InQuad);
        customer->SetPose("walk");
        co_await customer->MoveBy({-700, 0}, 1.5f, Ease::InQuad);
    }

    void WakeUp() {
        Res();
        guard->SetFace("face-with-raised-eyebrow");
        Say(guard, "That one's a fake!");
    }
};
LEVEL(Level660);
