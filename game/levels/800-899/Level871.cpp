#include "game/levels/framework/Level.h"

// Nobody asks how you count. Her numbers go the way she has drawn them.
class Level871 : public LevelBase {
    PIECE(Person, girl);
    PIECES(Node, squares, 7);
    VALUE(std::vector<std::string>, words);
    VALUE(std::vector<std::string>, corrections);        // from the second square on: nobody can be wrong about the first
    int counted = 0;

    void Start() override {
        WhenTapped(squares, [this](int square) { Count(square); });
        WhenBrought(girl, squares, [this](int square) { Count(square); });
    }

    void Count(int square) {
        if (square < counted) return;
        if (square > counted) return Correct(square);
        Play("jump");
        squares[square].ColourTo("#6fa508", 0.2f);
        Say(girl, words[size_t(square)]);
        if (++counted == squares.size()) Win(Hop());
    }

    void Correct(int square) {
        squares[square].Shake(10);
        girl->SetFace("face-with-steam-from-nose", 2);
        Say(girl, corrections[size_t(square) - 1]);
        Res();
    }

    Routine Hop() {
        girl->SetFace("grinning-face-with-smiling-eyes");
        girl->ToFront();
        for (Node& square : squares) {
            Play("jump");
            co_await girl->JumpTo(square.position + Vec2{0, 110}, 50, 0.3f);
        }
        Say(girl, "Very good! Aren't you grown up!");
    }
};
LEVEL(Level871);
