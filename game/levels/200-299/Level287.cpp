#include "game/levels/framework/Level.h"

// One of the noughts is his bald head, and below it is the square that wins.
class Level287 : public LevelBase {
    PIECES(Node, squares, 3);            // that everybody sees; on any of them he has three in a row
    PIECE(Node, corner, head, hand, hiddenX, hiddenO);
    PIECES(Node, lines, 3);

    void Start() override {
        WhenTapped(squares, [this](int i) { Res(Lose(i)); });
        WhenBrought(hand, squares, [this](int i) { Res(Lose(i)); });
        WhenDropped(head, [this] { if (IsFree()) LieElsewhere(); });
        WhenTapped(corner, [this] { IsFree() ? Beat() : void(LetAnswer(head, "elsewhere")); });
        WhenBrought(hand, corner, [this] { if (IsFree()) Beat(); });
    }

    bool IsFree() const { return !head->Holds(corner->Place()); }

    void LieElsewhere() {
        Play("snore");
        Say(head, "Zzz ... nice and cool here ... zzz.");
    }

    void Cross(const Node& square) {
        Play("type");
        hiddenX->position = square.position;
        hiddenX->PopIn(0.2f);
    }

    Routine Lose(int square) {
        Cross(squares[square]);
        head->GoHome();
        co_await Wait(0.6f);
        Play("snore");
        hiddenO->position = squares[square == 0 ? 1 : 0].position;
        hiddenO->PopIn(0.2f);
        lines[square == 0 ? 1 : 0].Show();
    }

    void Beat() {
        Win(2);
        Cross(corner);
        lines[2].Show();
        Say(head, "Hm? ... Zzz ...");
    }
};
LEVEL(Level287);
