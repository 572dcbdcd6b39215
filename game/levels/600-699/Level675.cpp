/*
 * Two endings race here: the sign passing the ladybird or the fan wins, while a timer of the
 * reading time plus three seconds sets off the fall. Start arms both, then starts the wind and the
 * endless turning of the blades. Rest has to undo all that before anybody speaks.
 */
#include "game/levels/framework/Level.h"

// Whoever has got the sign takes a break, the fan too.
class Level675 : public LevelBase {
    PIECE(Node, fan, blades, ladybird, sign, hook, covered, splash, drop, ladder, besideFan);
    PIECES(Node, ants, 4);
    static constexpr float turn = 0.6f, holdingOn = 3;
    Sound humming;

    void Start() override {
        WhenPasses(sign, Pieces{ladybird, fan}, [this] { Win(Rest()); });
        humming = Loop("wind");
        Spin();
        After(reading + holdingOn, [this] { Res(Splat()); });
    }

    Routine Spin() {
        while (!IsOver()) co_await blades->TurnBy(-360, turn, Ease::Linear);
    }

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
        // Not awaited, so the ladder and the ants set off together and take the same second.
        ladder->MoveTo(besideFan, 1);
        for (Node& ant : ants) ant.MoveBy({-120, 0}, 1);
    }
};
LEVEL(Level675);
