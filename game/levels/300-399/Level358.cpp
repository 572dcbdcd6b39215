#include "game/levels/framework/Level.h"

// Whoever shakes his hand knows why nobody wants to.
class Level358 : public LevelBase {
    PIECE(Node, hand, gold);
    PIECES(Node, treasures, 3);
    PIECE(Person, king);
    Vec2 turn, way;                      // of the finger that has the hand
    int turns = 0;

    void Start() override {
        WhenShaken([this] {
            if (hand->IsHeld()) Shake();
            else Res(Rattle());
        });
        WhenTaken(hand, [this] {
            turn = hand->Finger();
            way = {};
            turns = 0;
        });
    }

    // To and fro with the finger is as good; a single pull shakes nobody's hand.
    void Step() override {
        constexpr float swing = 20;
        constexpr int enough = 3;
        if (IsOver() || !hand->IsHeld()) return;
        const Vec2 gone = hand->Finger() - turn;
        if (Length(gone) < swing) return;
        if (gone.x * way.x + gone.y * way.y < 0 && ++turns == enough) return Shake();
        way = gone;
        turn = hand->Finger();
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
        for (Node& treasure : treasures) treasure.TurnTo(90, 0.5f);
        co_await king->Shake(20, 0.8f);
    }
};
LEVEL(Level358);
