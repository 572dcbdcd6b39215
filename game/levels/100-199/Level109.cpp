#include "game/levels/framework/Level.h"

// A hungry rabbit looks at nothing but the food. So first the trap on his way, then the box.
class Level109 : public LevelBase {
    PIECE(Node, box, boxOpen, rabbit, rabbitShadow, trap, crate, stick, inside);

    void Start() override {
        WhenTapped(box, [this] { Open(); });
        WhenMeet(rabbit, trap, [this] { Catch(); });
    }

    void Open() {
        Play("steps");
        trap->SetTouchable(false);
        box->ReplaceWith(boxOpen);
        rabbitShadow->ReplaceWith(rabbit);
        rabbit->MoveTo(boxOpen, 3).Then([this] { Eat(); });
    }

    void Eat() {
        Play("eat");
        Wrong([this] {
            rabbit->position = rabbitShadow->position;
            rabbit->ReplaceWith(rabbitShadow);
            boxOpen->ReplaceWith(box);
            trap->SetTouchable(true);
        });
    }

    void Catch() {
        Play("snap");
        rabbit->KillTweens();
        rabbit->MoveTo(inside, 0.15f);
        stick->Hide();
        crate->TurnTo(0, 0.15f, Ease::InQuad);
        Win(1);
    }
};
LEVEL(Level109);
