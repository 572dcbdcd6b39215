/*
 * Step turns a finger wiping to and fro over the cashier into turns of his head, and Turn counts
 * them. Five turns without a long pause win with Refuse, and so does shaking the device. Tapping
 * the robber plays Pay, which shows the money going over and leaves the count alone.
 */
#include "game/levels/framework/Level.h"

// Whoever can't say no can still shake his head.
class Level899 : public LevelBase {
    PIECE(Node, zone, sack, bundle, loot);
    PIECE(Person, cashier, robber);
    static constexpr int enough = 5;
    static constexpr float length = 56, pause = 2.5f, beside = 60;
    float from = 0, since = 0;
    int turns = 0, side = 0;

    void Start() override {
        WhenPressed(zone, [this] { from = zone->Finger().x; });
        WhenShaken([this] { Win(Refuse()); });
        WhenTapped(robber, [this] { Pay(); });
    }

    void Step() override {
        since += FrameSeconds();
        if (IsOver() || !zone->IsHeld()) return;
        // While the finger is more than 60 away from him the start moves along with it, so wiping
        // elsewhere adds no distance.
        if (!cashier->Holds(zone->Finger(), beside)) from = zone->Finger().x;
        float way = zone->Finger().x - from;
        if (std::abs(way) < length) return;
        // The start also follows a finger that keeps going the same way, so a turn back is
        // measured from near the furthest point. From 0 to 60 is a turn to the right; on to 120
        // moves only the start; back at 64 the way is -56, a turn to the left.
        from += way;
        if (int next = way > 0 ? 1 : -1; next != side) Turn(next);
    }

    void Turn(int next) {
        Play("swish");
        side = next;
        cashier->scale.x = std::abs(cashier->scale.x) * float(side);
        // The first turn is never too slow. Later, more than 2.5 s since the last one starts the
        // count again at 1.
        bool tooSlow = turns && since > pause;
        turns = tooSlow ? 1 : turns + 1;
        since = 0;
        if (turns == enough) Win(Refuse());
        else if (tooSlow) Say(cashier, "I'm just having a look round.");
        else if (turns == 1) Say(cashier, "There's more over there!");
        else if (turns == 3) Say(robber, "Was that a ...?");
    }

    Routine Pay() {
        Lock lock(robber);
        Say(robber, "All the money, please!");
        co_await Wait(1);
        // The head may have been shaken during that second, and then the robbery must not go on.
        if (IsOver()) co_return;
        Say(cashier, "With pleasure! In small notes?");
        Play("paper");
        bundle->Show();
        co_await bundle->MoveTo(sack, 0.5f);
        bundle->Hide();
        bundle->GoHome();
    }

    Routine Refuse() {
        cashier->SetFace("expressionless-face");
        for (float way : {-24.f, 24.f, -24.f}) co_await cashier->Nudge({way, 0}, 0.25f);
        robber->SetFace("astonished-face");
        co_await Wait(1);
        cashier->SetFace("astonished-face");
        Say(robber, "Oh. Sorry.");
        co_await Wait(1);
        Play("paper");
        loot->PopIn();
    }
};
LEVEL(Level899);
