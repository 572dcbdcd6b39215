/*
 * Runs a race between falling and putting on wings. When the reading time is up, Fall lowers air
 * for ten seconds, and then Land calls Res. Until then two single wings, in either order, or the
 * whole plate at once bring Fly to Win.
 */
#include "game/levels/framework/Level.h"

// The chicken comes as two wings, and that's what somebody without a parachute needs.
class Level494 : public LevelBase {
    PIECE(Node, air, haystack, plate);
    PIECE(Person, girl);
    PIECES(Node, wings, 2);
    PIECES(Node, worn, 2);
    static constexpr float seconds = 10;

    void Start() override {
        WhenBrought(wings, girl, [this](int wing) { Wear(wing); });
        WhenBrought(plate, girl, [this] {
            plate->Hide();
            for (Node& wing : worn) wing.PopIn();
            Win(Fly());
        });
        // Whoever has won while still reading mustn't start to fall afterwards.
        After(reading, [this] { if (!IsOver()) Fall(); });
    }

    void Fall() {
        Play("wind");
        air->MoveTo(haystack, seconds, Ease::Linear).Then([this] { Land(); });
    }

    void Land() {
        Res();
        Play("bounce");
        Say(girl, "Hay! I should have had the chicken.");
    }

    void Wear(int wing) {
        Play("snap");
        wings[wing].Hide();
        worn[wing].PopIn();
        // The wing that just popped in has to count as shown already; that's how the second one
        // wins, whichever it is.
        if (worn[0].IsShown() && worn[1].IsShown()) return Win(Fly());
        Say(girl, "One wing! I'm going round in circles!");
        girl->TurnBy(360, 1);
    }

    Routine Fly() {
        // The fall may still be running as a tween on air and would pull against the climb.
        air->KillTweens();
        girl->SetFace("star-struck");
        Say(girl, "Chicken, please!");
        for (int i : {0, 1}) worn[i].StartPlaying("sway", 30, 0.4f);
        Repeat("fly", 1);
        co_await air->MoveYTo(260, 2);
        co_await Wait(0.5f);
    }
};
LEVEL(Level494);
