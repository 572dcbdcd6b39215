#include "game/levels/framework/Level.h"

// The nought of the 50 is her egg. Without it the two weights are 15.
class Level424 : public LevelBase {
    PIECE(Node, zero, cube10, cube50, stick, hen, proudHen, nest, nestFull, net, far);
    PIECE(Person, walker);
    PIECES(Label, hung, 2);
    int count = 0, sum = 0;

    void Start() override {
        WhenDropped(zero, [this] { Lay(); });
        WhenBrought(cube10, stick, [this] { Hang(cube10, 10); });
        WhenBrought(cube50, stick, [this] { Hang(cube50, nestFull->IsShown() ? 5 : 50); });
    }

    void Lay() {
        Play("roll");
        zero->Vanish();
        nest->ReplaceWith(nestFull);
        hen->ReplaceWith(proudHen);
    }

    void Hang(Node& cube, int weight) {
        Play("snap");
        cube.Hide();
        hung[count].SetText(std::to_string(weight));
        hung[count].Show();
        sum += weight;
        bool full = ++count == hung.size();
        if (sum == 10) stick->TurnTo(7, 0.5f);
        if (sum == 15) stick->TurnTo(0, 0.5f);
        if (sum > 15) stick->TurnTo(-25, 0.5f);
        if (full && sum == 15) Dance();
        else if (full) Fall();
    }

    void Dance() {
        Win(2.5f);
        Play("music");
        walker->SetFace("grinning-face");
        walker->MoveTo(far, 2);
    }

    void Fall() {
        Res();
        Play("fall");
        walker->SetFace("face-screaming-in-fear");
        walker->MoveTo(net, 0.7f, Ease::InQuad);
    }
};
LEVEL(Level424);
