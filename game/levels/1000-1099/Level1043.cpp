/*
 * Sticks a strip on either side of the square, then peels the strips off and the lines with them.
 * Either strip fits either edge; lined remembers which edges are taken, and the second one wins.
 */
#include "game/levels/framework/Level.h"

// The paint is dry, but the lines come off.
class Level1043 : public LevelBase {
    PIECE(Person, boy, teacher);
    PIECE(Node, square);
    PIECES(Node, strips, 2);
    PIECES(Node, lines, 2);
    PIECES(Node, edges, 2);
    std::array<bool, 2> lined{};

    void Start() override {
        // The name strip refers to the piece itself, so catching it by reference still holds after
        // the loop; i has to be copied.
        for (Node& strip : strips)
            for (int i : {0, 1}) WhenBrought(strip, edges[i], [this, &strip, i] { Stick(strip, i); });
    }

    void Stick(Node& strip, int i) {
        // Marks the side and gives back its old state in one go: false for the first strip, true
        // for a second one, which is refused.
        if (std::exchange(lined[size_t(i)], true)) return Refuse(strip, teacher, "That side's got one already.");
        Play("zip");
        strip.SeatOn(edges[i]);
        if (lined[0] && lined[1]) return Win(Admire());
        teacher->SetFace("face-with-raised-eyebrow");
        Say(teacher, "Hm! That side's perfect.");
    }

    Routine Admire() {
        co_await Wait(0.5f);
        teacher->SetFace("astonished-face");
        Say(teacher, "Not a drop over the lines!");
        boy->Nudge({0, 50});
        boy->SetFace("grinning-face");
        co_await Wait(1.6f);
        Play("paper");
        for (Node& strip : strips) strip.FadeOut(0.4f);
        for (Node& line : lines) line.FadeOut(0.4f);
        square->Punch(0.1f);
        co_await Wait(0.6f);
    }
};
LEVEL(Level1043);
