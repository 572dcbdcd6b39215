/*
 * The cat sets off a sneeze that comes two seconds later, and what touches grandpa at that moment
 * decides the outcome. The cake wins, the cat alone leads to Res, and with neither the sneeze is
 * wasted and another can follow. Without a sneeze, the cake only gets a feeble puff.
 */
#include "game/levels/framework/Level.h"

// He can't blow, but he can sneeze: she's a cat, and he's allergic.
class Level291 : public LevelBase {
    PIECE(Person, grandpa);
    PIECE(Node, cat, cake, front, flames, lamp, smoke, cream);
    bool isSneezing = false;

    void Start() override {
        WhenTapped(cat, [this] { Say(cat, "Purr. I love him!"); });
        WhenMeet(cat, grandpa, [this] { if (!isSneezing) Sneeze(); });
        WhenBrought(cat, grandpa, [this] { Play("purr"); });
        WhenBrought(cake, grandpa, [this] { Serve(); });
        WhenTapped(cake, [this] { Flicker(0.7f); });
    }

    void Serve() {
        cake->MoveTo(front, 0.2f);
        // While a sneeze is building up, the cake is just put in front of him and waits for it.
        if (isSneezing) return;
        Say(grandpa, "Pfff.");
        Flicker(0.4f);
    }

    void Flicker(float height) {
        Play("wind");
        flames->ScaleTo(Vec2{1, height}, 0.3f).Then([this] { flames->ScaleTo(Vec2{1, 1}, 0.3f); });
    }

    Routine Sneeze() {
        isSneezing = true;
        grandpa->SetFace("face-with-open-mouth");
        Say(grandpa, "Aah ... aaah ...");
        co_await Wait(2);
        Play("sneeze");
        grandpa->SetFace("sneezing-face");
        Say(grandpa, "TISHOO!");
        // Tested before the cat, so with both of them touching him the cake wins. Here and in the
        // cat's case isSneezing stays set, which keeps WhenMeet from starting another sneeze.
        if (cake->Meets(grandpa)) co_return Win(BlowOut());
        Flicker(0.2f);
        if (cat->Meets(grandpa)) {
            cat->MoveTo(lamp, 0.4f);
            co_return Res(Miss());
        }
        co_await Miss();
        isSneezing = false;
        // A cat that came back during Miss met him while isSneezing was still set, and that
        // meeting started nothing, so it is made up for here.
        if (cat->Meets(grandpa)) Sneeze();
    }

    Routine Miss() {
        co_await Wait(1.5f);
        grandpa->SetFace("relieved-face");
        Say(grandpa, "So close! Well, not close enough.");
    }

    Routine BlowOut() {
        flames->ScaleTo(0, 0.3f);
        smoke->FadeIn(0.5f);
        co_await Wait(0.8f);
        Play("splash");
        cream->PopIn();
    }
};
LEVEL(Level291);
