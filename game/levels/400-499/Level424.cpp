/*
 * Two cubes are hung on a stick, and the level is won when their weights add up to 15. Hang puts a
 * cube on the next hook and hands its weight to Load, which tilts the stick and, once both hooks
 * are taken, chooses Dance or Fall. Dropping the zero makes the 50 count as 5 from then on.
 */
#include "game/levels/framework/Level.h"

// The nought of the 50 is her egg. Without it the two weights are 15.
class Level424 : public LevelBase {
    PIECE(Node, zero, cube10, cube50, stick, hen, proudHen, nest, nestFull, net, far);
    PIECE(Person, walker);
    PIECES(Node, hooks, 2);
    int count = 0, sum = 0;

    void Start() override {
        WhenDropped(zero, [this] { Lay(); });
        WhenBrought(cube10, stick, [this] { Hang(cube10, 10); });
        WhenBrought(cube50, stick, [this] { Hang(cube50, nestFull->IsShown() ? 5 : 50); });
    }

    // Also out of the weight that hangs already.
    void Lay() {
        Play("roll");
        zero->Vanish();
        nest->ReplaceWith(nestFull);
        hen->ReplaceWith(proudHen);
        // A cube50 with a new parent hangs already and was counted as 50, so 45 comes off again:
        // 50 - 45 = 5.
        if (cube50->Parent() != &GetNode()) Load(-45);
    }

    void Hang(Node& cube, int weight) {
        constexpr float smaller = 0.64f;
        Play("snap");
        cube.SetTouchable(false);
        // count has to go up before Load runs, because Load reads it to see whether a hook is
        // still free.
        cube.SetParent(hooks[count++]);
        cube.MoveTo(Vec2{}, 0.2f);
        cube.TurnTo(0, 0.2f);
        cube.ScaleTo(smaller, 0.2f);
        Load(weight);
    }

    void Load(int weight) {
        sum += weight;
        stick->TurnTo(sum > 15 ? -25.f : sum == 15 ? 0.f : sum == 10 ? 7.f : 16.f, 0.5f);
        if (count < hooks.size()) {
            if (sum > 15) Say(walker, "Whoa! Much too heavy!");
        } else if (sum == 15) Dance();
        else Fall();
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
