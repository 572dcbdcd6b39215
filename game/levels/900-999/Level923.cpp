#include "game/levels/framework/Level.h"

// Down to the neck he is a gorilla. A coconut has three dark spots for a face, and hair all round.
class Level923 : public LevelBase {
    PIECE(Node, coconut, man, head, worn, iceCream);
    PIECES(Person, children, 2);

    void Start() override {
        WhenBrought(coconut, head, [this] { Win(Wear()); });
        WhenBrought(man, coconut, [this] { Win(Wear()); });
    }

    Routine Wear() {
        man->GoHome();
        coconut->SetParent(man);
        co_await coconut->SeatOn(worn);
        Play("snap");
        head->Hide();
        man->Punch(0.18f);
        for (Person& child : children) child.SetFace("face-screaming-in-fear");
        Say(children[0], "A g-g-gorilla!");
        co_await Wait(0.55f);
        Play("fall");
        iceCream->TurnTo(160, 0.5f);
        iceCream->MoveBy({0, -260}, 0.5f, Ease::InQuad);
        for (int beat = 0; beat < 4; beat++) {
            Play("drum");
            man->Nudge({beat % 2 ? 12.f : -12.f, 8}, 0.25f);
            co_await Wait(0.3f);
        }
        man->TurnTo(90, 0.5f);
        co_await man->MoveBy({60, -60}, 0.5f);
    }
};
LEVEL(Level923);
