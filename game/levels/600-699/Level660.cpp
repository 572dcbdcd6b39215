#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

// What lies on top was painted last.
class Level660 : public LevelBase {
    enum Colour { Red, Green, Blue };
    PIECES(Node, rollers, 3);
    PIECES(Node, strokes, 3);
    PIECES(Node, ends, 3);
    PIECE(Person, customer, guard);
    std::vector<Colour> painted;

    void Start() override {
        for (Colour colour : {Red, Green, Blue})
            WhenTapped(rollers[colour], [this, colour] { Paint(colour); });
    }

    Routine Paint(Colour colour) {
        if (strokes[colour].IsShown()) co_return;
        Play("brush");
        painted.push_back(colour);
        Line& stroke = strokes[colour].Need<Line>();
        stroke.start = rollers[colour].Place();
        stroke.endTarget = &rollers[colour];
        strokes[colour].ToFront();
        strokes[colour].Show();
        co_await rollers[colour].MoveTo(ends[colour], 0.4f);
        if (painted.size() < 3 || painted.back() != colour) co_return;
        if (painted == std::vector{Blue, Green, Red}) Sell();
        else WakeUp();
    }

    void Sell() {
        Win(2.5f);
        Say(customer, "And which one is real?");
    }

    void WakeUp() {
        Res();
        guard->SetFace("face-with-raised-eyebrow");
        Say(guard, "That one's wrong!");
    }
};
LEVEL(Level660);
