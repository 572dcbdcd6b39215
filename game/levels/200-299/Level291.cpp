#include "game/levels/framework/Level.h"

// He can't blow, but he can sneeze: she's a cat, and he's allergic.
class Level291 : public LevelBase {
    PIECE(Person, grandpa);
    PIECE(Node, cat, cake, front, flames, lamp, smoke, cream);
    bool sneezing = false;

    void Start() override {
        WhenMeet(cat, grandpa, [this] { if (!std::exchange(sneezing, true)) Sneeze(); });
        WhenBrought(cake, grandpa, [this] { Serve(); });
        WhenTapped(cake, [this] { Flicker(0.7f); });
    }

    void Serve() {
        cake->MoveTo(front, 0.2f);
        if (sneezing) return;
        Say(grandpa, "Pfff.");
        Flicker(0.4f);
    }

    void Flicker(float height) {
        Play("wind");
        flames->ScaleTo(Vec2{1, height}, 0.3f).Then([this] { flames->ScaleTo(Vec2{1, 1}, 0.3f); });
    }

    Routine Sneeze() {
        grandpa->SetFace("face-with-open-mouth");
        Say(grandpa, "Aah ... aaah ...");
        co_await Wait(2);
        if (cake->Meets(grandpa)) {
            BlowOut();
        } else if (cat->Meets(grandpa)) {
            BlowAway();
        } else {
            grandpa->SetFace("relieved-face");
            sneezing = false;
        }
    }

    void Burst() {
        Play("sneeze");
        grandpa->SetFace("sneezing-face");
        Say(grandpa, "TCHOO!");
    }

    void BlowOut() {
        Win(2.5f);
        Burst();
        flames->ScaleTo(0, 0.3f);
        smoke->FadeIn(0.5f);
        After(0.8f, [this] {
            Play("splash");
            cream->PopIn();
        });
    }

    Routine BlowAway() {
        Burst();
        Flicker(0.2f);
        cat->LetGo();
        cat->MoveTo(lamp, 0.4f);
        co_await Wait(1);
        Say(grandpa, "So close! Or rather: not close enough.");
        grandpa->SetFace("relieved-face");
        co_await cat->GoHome();
        sneezing = false;
    }
};
LEVEL(Level291);
