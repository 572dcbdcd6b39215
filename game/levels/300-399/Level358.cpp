#include "game/levels/framework/Level.h"

// Whoever shakes his hand knows why nobody wants to.
class Level358 : public LevelBase {
    PIECE(Node, hand, gold);
    PIECES(Node, treasures, 3);
    PIECE(Person, king);

    void Start() override {
        WhenShaken([this] { hand->IsHeld() ? Shake() : void(Res(Rattle())); });
        WhenRubbed(hand, 0.6f, [this] { Shake(); });
    }

    void Shake() {
        Win(2.6f);
        Play("coin");
        king->SetFace("star-struck");
        Say(king, "How do you do?");
        hand->Shake(20, 0.8f);
        gold->Show();
        gold->ScaleTo(14, 2, Ease::InQuad);
    }

    Routine Rattle() {
        Play("fall");
        Say(king, "Not me! My hand!");
        for (Node& treasure : treasures) treasure.TurnBy(90, 0.5f);
        co_await king->Shake(20, 0.8f);
    }
};
LEVEL(Level358);
