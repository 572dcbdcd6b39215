/*
 * Decides whether a falling moon lands on a bed or on the ground. Start asks IsSoft where the bed
 * stands and picks Win or Res by it; Land and Crash play the two endings, and Knock is the broom's
 * way into either.
 */
#include "game/levels/framework/Level.h"

// Nobody flies to the moon today: it's the moon that lands, and it needs something soft.
class Level862 : public LevelBase {
    PIECE(Node, moon, bed, broom, hand, hole, flag);
    PIECE(Person, girl);
    static constexpr float fall = 0.45f;

    void Start() override {
        WhenDropped(bed, [this] { if (IsSoft()) Say(moon, "Ooh. That looks comfortable."); });
        WhenBrought(broom, Pieces{girl, moon}, [this] { IsSoft() ? Win(Knock()) : Res(Knock()); });
        WhenSwiped(moon, "down", [this] { IsSoft() ? Win(Land()) : Res(Crash()); });
    }

    bool IsSoft() {
        constexpr float edge = 40;
        // The outer 40 at each end of the bed don't count: a bed 200 wide takes a moon up to 60
        // from its middle.
        return std::abs(bed->position.x - moon->position.x) <= bed->size.x / 2 - edge;
    }

    Routine Knock() {
        broom->SeatOn(hand);
        co_await Wait(0.8f);
        Play("bounce");
        broom->Nudge({30, 40});
        co_await moon->TurnTo(-12, 0.3f);
        // Must agree with the test in Start that chose Win or Res, or the ending won't fit the
        // result.
        if (IsSoft()) co_await Land();
        else co_await Crash();
    }

    Routine Land() {
        co_await moon->MoveYTo(bed->position.y + 105, fall, Ease::InQuad);
        Play("whoopee");
        bed->Punch(0.15f);
        Say(moon, "Aaaah. A lie-down at last.");
        co_await Wait(1);
        girl->SetPose("cheer");
        flag->PopIn();
    }

    Routine Crash() {
        co_await moon->MoveYTo(hole->position.y + 70, fall, Ease::InQuad);
        Play("boom");
        hole->Show();
        moon->SetMood("hurt");
        girl->SetFace("fearful-face");
        Say(moon, "Bonk! Another crater.");
    }
};
LEVEL(Level862);
