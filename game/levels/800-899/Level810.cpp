/*
 * Walk sends the cook to and fro while shaking, rubbing or tapping the pepper, or bringing it to
 * the nose, sets off Sneeze. The bolt then falls for a second, and only if it meets the chicken on
 * landing does Roast follow through Win. After a miss it goes home and the next sneeze can come.
 */
#include "game/levels/framework/Level.h"

// Pepper has to be shaken, and when Zeus sneezes, he drops his lightning.
class Level810 : public LevelBase {
    PIECE(Node, ah, pepper, nose, bolt, chicken, roast, flash);
    PIECE(Person, zeus, cook);
    static constexpr float road = 210, seconds = 4;
    int grains = 0;

    void Start() override {
        WhenShaken([this] { Sneeze(); });
        WhenBrought(pepper, nose, [this] { Sneeze(); });
        WhenRubbed(pepper, 0.6f, [this] { Sneeze(); });
        // Three grains a tap, so the sum is divisible by 9 at every third one: 9, 18, 27.
        WhenTapped(pepper, [this] { if ((grains += 3) % 9 == 0) Sneeze(); });
        WhenTaken(cook, [this] { cook->PauseTweens(); });
        WhenHome(cook, [this] { cook->ResumeTweens(); });
        Walk();
    }

    Routine Walk() {
        // Goes to 150 first, then to -210 and back, 4 seconds each way.
        for (float side = road - 60; !IsOver(); side = side > 0 ? -road : road - 60) co_await cook->MoveXTo(side, seconds, Ease::InOutSine);
    }

    // The lightning takes a second, and the cook doesn't wait for it.
    Routine Sneeze() {
        // One shake of the pepper can set off several of the triggers; the bolt falls only once.
        if (bolt->IsLocked()) co_return;
        Lock lock(bolt);
        ah->Hide();
        pepper->Shake(20, 0.8f);
        Play("sneeze");
        zeus->SetFace("sneezing-face", 1.5f);
        zeus->Nudge({30, -20});
        Say(zeus, "TISHOOO!");
        // Only y changes, so the sneeze has to come about a second before the chicken is
        // underneath.
        co_await bolt->MoveYTo(chicken->Place().y, 1, Ease::InQuad);
        Play("thunder");
        flash->Appear(0.2f);
        if (bolt->Meets(chicken)) co_return Win(Roast());
        Say(cook, "I need heat! Lots of it, and fast!");
        co_await bolt->GoHome();
        ah->Show();
    }

    Routine Roast() {
        cook->KillTweens();
        bolt->Hide();
        chicken->ReplaceWith(roast);
        co_await Wait(0.6f);
        zeus->SetFace("relieved-face");
        cook->SetFace("star-struck");
        Say(cook, "Golden brown and crispy all over!");
    }
};
LEVEL(Level810);
