/*
 * Puts the two fallen hands back on their clocks, and the second one wins with Lunch(). A hand
 * fits the clock of the same index, and Raise() seats and counts it. Surrender(), on tapping the
 * sheriff, and Look(), on hands off, are jokes that don't touch that count.
 */
#include "game/levels/framework/Level.h"

// The clocks have hands as well. Each of them has dropped one.
class Level754 : public LevelBase {
    PIECE(Node, dog, spoon);
    PIECE(Person, sheriff);
    PIECES(Node, hands, 2);
    PIECES(Node, clocks, 2);
    PIECES(Node, axles, 2);
    PIECES(Node, hats, 6);
    PIECES(Person, cowboys, 6);
    int up = 0, touches = 0;

    void Start() override {
        WhenBrought(hands, clocks, [this](int hand, int clock) {
            if (hand == clock) Raise(hand);
            else Refuse(hands[hand], clocks[clock]);
        });
        WhenTapped(sheriff, [this] { Surrender(); });
        WhenHandsOff([this] { Look(); });
    }

    void Raise(int hand) {
        Play("tick");
        hands[hand].SeatOn(axles[hand]);
        if (++up == hands.size()) Win(Lunch());
    }

    Routine Surrender() {
        sheriff->SetPose("hang");
        Say(sheriff, "Me?");
        spoon->Show();
        co_await spoon->MoveBy({60, -180}, 0.5f, Ease::InQuad);
        Play("coin");
        co_await Wait(1.5f);
        spoon->Hide();
        // Put back so that the next tap drops the spoon from the same spot.
        spoon->position = spoon->Home();
        sheriff->SetPose("point");
    }

    Routine Look() {
        // Counts every call but goes on just for the second, so the joke is told once.
        if (++touches != 2) co_return;
        co_await Wait(2.5f);
        if (IsOver()) co_return;
        Say(sheriff, "You, too! I can see your finger.");
        co_await Wait(5);
        // touches is still 2 here if there was no further hands-off during the two waits;
        // otherwise he has nothing to thank for.
        if (touches == 2 && !IsOver()) Say(sheriff, "Thank you. And who else?");
    }

    Routine Lunch() {
        Repeat("bell", 0.4f);
        co_await Wait(1);
        Say(sheriff, "Noon! Lunch!");
        for (Node& hat : hats) hat.MoveBy({Random(-30.0f, 30.0f), Random(160.0f, 260.0f)}, 0.8f);
        for (Person& cowboy : cowboys) {
            cowboy.SetFace("grinning-face");
            cowboy.SetPose("cheer");
        }
        dog->TurnTo(0, 0.2f);
        co_await dog->JumpTo({170, -400}, 120, 0.9f);
        Play("eat");
    }
};
LEVEL(Level754);
