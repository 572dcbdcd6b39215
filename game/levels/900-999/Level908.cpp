/*
 * Checks a typed answer through TypeAnswer and plays a scene at the door around it. A click on
 * submit sets off Blink, whatever was typed. Solved wins with Enter, while Reject calls Res.
 */
#include "game/levels/framework/TypeAnswer.h"

// Twins, both nine today, in one coat: that makes eighteen.
class Level908 : public TypeAnswer {
    PIECE(Node, man, moustache, shut, green, red);

    void Start() override {
        // The base class sets itself up before this level adds its own handlers.
        TypeAnswer::Start();
        WhenClicked(submit, [this] { Blink(); });
        WhenHome(moustache, [this] { Play("plop"); });
    }

    Routine Blink() {
        red->SetColour("#ff3b30");
        moustache->Nudge({0, -50}, 0.8f);
        co_await Wait(1);
        red->SetColour("#8f4a4a");
    }

    void Solved() override { Win(Enter()); }
    void Reject() override { Res(); }

    Routine Enter() {
        green->SetColour("#3ddc5c");
        Play("tada");
        Say(green, "That's true. Come in, sir.");
        co_await Wait(2.2f);
        Play("door");
        shut->FadeOut(0.3f);
        man->StartPlaying("sway", 5, 0.5f);
        co_await man->MoveTo(shut, 1.4f, Ease::InOutSine);
        // The sway has no end of its own here, so it is stopped on arrival, before the bump.
        man->StopPlaying();
        Play("knock");
        man->Shake(10);
        Say(man, "Sorry!");
    }
};
LEVEL(Level908);
