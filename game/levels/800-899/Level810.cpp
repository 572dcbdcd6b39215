#include "game/levels/framework/Level.h"

// Pepper has to be shaken, and when Zeus sneezes, he drops his lightning.
class Level810 : public LevelBase {
    PIECE(Node, ah, pepper, nose, bolt, chicken, roast, flash);
    PIECE(Person, zeus, cook);
    static constexpr float road = 210, seconds = 4;
    int grains = 0;

    void Start() override {
        WhenShaken([this] { Win(Sneeze()); });
        WhenBrought(pepper, nose, [this] { Win(Sneeze()); });
        WhenRubbed(pepper, 0.6f, [this] { Win(Sneeze()); });
        WhenTapped(pepper, [this] { if ((grains += 3) == 9) Win(Sneeze()); });
        WhenTaken(cook, [this] { cook->PauseTweens(); });
        WhenHome(cook, [this] { cook->ResumeTweens(); });
        Walk();
    }

    Routine Walk() {
        for (float side = road - 60; !IsOver(); side = side > 0 ? -road : road - 60) co_await cook->MoveXTo(side, seconds, Ease::InOutSine);
    }

    Routine Sneeze() {
        ah->Hide();
        pepper->Shake(20, 0.8f);
        Say(zeus, "Ah ... AAAH ...");
        cook->KillTweens();
        co_await cook->MoveTo({bolt->position.x, cook->Home().y}, 0.9f);
        Play("sneeze");
        zeus->SetFace("sneezing-face");
        zeus->Nudge({30, -20});
        Say(zeus, "TCHOOO!");
        co_await bolt->MoveTo(chicken, 0.5f, Ease::InQuad);
        Play("thunder");
        flash->Appear(0.2f);
        bolt->Hide();
        chicken->ReplaceWith(roast);
        co_await Wait(0.6f);
        zeus->SetFace("relieved-face");
        cook->SetFace("star-struck");
        Say(cook, "Golden brown, and crispy all round!");
    }
};
LEVEL(Level810);
