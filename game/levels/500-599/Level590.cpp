#include "game/levels/framework/Level.h"

// The other half of the handcuffs is his breakfast: round, with a hole for a hand.
class Level590 : public LevelBase {
    PIECE(Node, chain, doughnut, hungDoughnut, hands, mug, mouth);
    PIECE(Person, policeman, thief);

    void Start() override {
        WhenBrought(doughnut, chain, [this] { Hang(); });
        WhenBrought(thief, chain, [this] { hungDoughnut->IsShown() ? Win(Arrest()) : Drink(); });
    }

    void Hang() {
        Play("pop");
        doughnut->ReplaceWith(hungDoughnut);
        hungDoughnut->Punch(0.3f);
        SendHome(chain);
        Say(policeman, "My breakfast! But it fits ...");
    }

    Routine Drink() {
        Lock lock(chain, thief, mug);
        SendHome(thief);
        Play("snap");
        co_await chain->MoveTo(hands, 0.4f);
        Say(thief, "One hand is still free. Cheers!");
        mug->MoveTo(mouth, 0.5f);
        co_await Wait(1);
        Play("drink");
        co_await Wait(1.5f);
        Say(policeman, "That's my coffee!");
        mug->GoHome();
        chain->GoHome();
    }

    Routine Arrest() {
        SendHome(thief);
        co_await chain->MoveTo(hands, 0.4f);
        Play("snap");
        Say(thief, "Click. Squish?");
        co_await Wait(1.2f);
        thief->SetFace("face-savoring-food");
        policeman->SetFace("face-savoring-food");
        Play("burp");
        Say(policeman, "Grrrmbl ...");
    }
};
LEVEL(Level590);
