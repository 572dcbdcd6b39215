#include "game/levels/framework/Level.h"

// His house comes fresh from the oven: it is round and goes round and round.
class Level209 : public LevelBase {
    PIECE(Node, lid, roll, slug, housed);
    PIECES(Node, snails, 3);

    void Start() override {
        WhenReleased(lid, [this] { Open(); });
        WhenBrought(roll, slug, [this] { Win(MoveIn()); });
    }

    void Open() {
        Play("paper");
        lid->MoveBy({60, 130}, 0.4f);
        lid->FadeOut(0.4f);
    }

    Routine MoveIn() {
        Play("pop");
        roll->Hide();
        slug->ReplaceWith(housed);
        co_await housed->Punch(0.2f);
        for (Node& snail : snails) snail.SetMood("surprised");
    }
};
LEVEL(Level209);
