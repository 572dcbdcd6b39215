#include "game/levels/framework/Level.h"

// Whoever has got the sign takes a break, the fan too.
class Level675 : public LevelBase {
    PIECE(Node, fan, blades, ladybird, sign, hook, bowl, covered, splash, drop, ladder, besideFan);
    PIECES(Node, ants, 4);
    static constexpr float turn = 0.6f, holdingOn = 10, deep = 130;
    Sound humming;

    void Start() override {
        WhenPasses(sign, Pieces{ladybird, fan}, [this] { Win(Rest()); });
        WhenDropped(ladybird, [this] { Distance(ladybird->Place(), bowl->Place()) < deep ? Res(Splat()) : Slip(); });
        humming = Loop("wind");
        Spin();
        HoldOn();
    }

    Routine Spin() {
        while (!IsOver()) co_await blades->TurnBy(-360, turn, Ease::Linear);
    }

    // She can, for as long as it takes.
    Routine HoldOn() {
        co_await Wait(reading);
        while (!IsOver()) {
            co_await Wait(holdingOn);
            if (IsOver() || ladybird->IsHeld()) continue;
            ladybird->Nudge({0, 60}, 0.8f);
            Slip();
        }
    }

    void Slip() { Say(ladybird, "Aaaah! ... Got it again!"); }

    Routine Splat() {
        Play("fall");
        ladybird->SetParent(GetNode());
        co_await ladybird->MoveTo(covered, 0.3f, Ease::InQuad);
        Play("splash");
        ladybird->ReplaceWith(covered);
        splash->PopIn();
        Say(covered, "Vanilla.");
        co_await Wait(1);
    }

    Routine Rest() {
        Play("snap");
        humming.Stop();
        blades->KillTweens();
        ladybird->KillTweens();
        drop->StopPlaying();
        sign->SeatOn(hook);
        Say(ladybird, "Phew!");
        co_await Wait(1.2f);
        for (Node& ant : ants) ant.SetMood("sad");
        Say(ants[1], "No sign, no break.");
        co_await Wait(1);
        Play("steps");
        ladder->MoveTo(besideFan, 1);
        for (Node& ant : ants) ant.MoveBy({-120, 0}, 1);
    }
};
LEVEL(Level675);
