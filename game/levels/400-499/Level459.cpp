/*
 * A sword with medicine on it wins and a bare one doesn't: what counts is whether medicine is
 * shown when the sword reaches the man. Pour puts it there, started by bottle or spoon. Swallow
 * and Sneeze both begin with Gulp and differ in what follows. Offered the spoon or the bottle
 * directly, he refuses.
 */
#include "game/levels/framework/Level.h"

// What he takes is swords, so the medicine goes on a sword.
class Level459 : public LevelBase {
    PIECE(Node, bottle, spoon, sword, medicine, throat, pole, spill);
    PIECE(Person, man, monk);

    void Start() override {
        WhenBrought(bottle, sword, [this] { Pour(); });
        WhenBrought(spoon, sword, [this] { SendHome(spoon); Pour(); });
        WhenBrought(sword, man, [this] { medicine->IsShown() ? Win(Swallow()) : Res(Sneeze()); });
        WhenBrought(spoon, man, [this] { Hide(); });
        WhenBrought(bottle, man, [this] { Refuse(bottle, man, "Mm-mm!"); });
    }

    Routine Pour() {
        if (medicine->IsShown()) co_return;
        // The bottle does the pouring even when the spoon was brought, and all three are held
        // until the sword is home again.
        Lock lock(bottle, sword, man);
        co_await bottle->MoveTo(spill, 0.3f);
        co_await bottle->TurnTo(130, 0.4f);
        Play("pour");
        co_await medicine->FadeIn(0.8f);
        Say(monk, "Now that is clever!");
        bottle->TurnTo(0, 0.3f);
        bottle->GoHome();
        co_await sword->GoHome();
    }

    Routine Hide() {
        Lock lock(man);
        SendHome(spoon);
        man->SetFace("face-screaming-in-fear", 2);
        Say(man, "Help! A spoon!");
        co_await man->MoveBy({0, -90}, 0.2f);
        co_await Wait(1.5f);
        co_await man->GoHome();
    }

    // Point first, down to the handle.
    Routine Gulp() {
        man->SetFace("face-with-open-mouth");
        sword->ToFront();
        sword->TurnTo(180, 0.3f);
        co_await sword->MoveTo(throat->Place() + Vec2{0, 150}, 0.4f);
        Play("swallow");
        // After the half turn the sword's lower edge is on top, so with the pivot there it
        // shortens up towards the handle while it sinks.
        sword->pivot = {0.5f, 0};
        sword->MoveTo(throat->Place() + Vec2{0, 20}, 0.5f);
        // Takes as long as the move above, so awaiting one is enough for both.
        co_await sword->ScaleTo(Vec2{1, 0.3f}, 0.5f);
    }

    Routine Swallow() {
        co_await Gulp();
        sword->Hide();
        Play("burp");
        man->Shake(10);
        co_await Wait(0.5f);
        man->SetFace("grinning-face-with-big-eyes");
        man->SetPose("cheer");
        Play("clap");
        Say(man, "Ta-daaa!");
        co_await man->JumpTo(man->position, 80, 0.6f);
    }

    Routine Sneeze() {
        co_await Gulp();
        Play("sneeze");
        man->SetFace("sneezing-face");
        Say(man, "Atishoo!");
        // Gives back the length that Gulp took, while the sword is already flying to the pole.
        sword->ScaleTo(Vec2{1, 1}, 0.2f);
        sword->TurnTo(-90, 0.2f);
        co_await sword->MoveTo(pole, 0.3f, Ease::Linear);
        Play("hit");
        sword->Shake(8);
    }
};
LEVEL(Level459);
