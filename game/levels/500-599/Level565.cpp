#include "game/levels/framework/Level.h"

// The rings in his trunk would tell the tree's age. At the sight of an axe he tells it himself.
class Level565 : public LevelBase {
    PIECE(Node, axe, tree, trunk, wig, grass, branches, calm, frightened, crate, cake, aboveCake, candles);
    PIECE(Person, girl);

    void Start() override {
        WhenBrought(axe, tree, [this] { Win(Confess()); });
        WhenDropped(wig, [this] {
            branches->Appear(1.5f);
            Say(trunk, "Ow! My hair!");
        });
    }

    Routine Confess() {
        Play("scream");
        calm->ReplaceWith(frightened);
        trunk->Shake(14);
        Say(trunk, "A HUNDRED AND FOUR!");
        co_await Wait(0.6f);
        Play("slide");
        wig->TurnTo(75, 1);
        co_await wig->MoveTo(grass, 1, Ease::InQuad);
        Play("laugh");
        girl->SetFace("grinning-face");
        girl->SetPose("cheer");
        co_await crate->MoveTo(aboveCake, 0.5f);
        co_await crate->TurnTo(130, 0.4f);
        Play("pop");
        candles->PopIn();
    }
};
LEVEL(Level565);
