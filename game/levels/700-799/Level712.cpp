/*
 * Five helmets lie about, and the one at index head wins with Click when it's brought to the
 * knight; the others drop through him in Fall. Tickle, Dust and Rattle are the hints: whatever is
 * done, it's that one helmet that laughs, sneezes or complains.
 */
#include "game/levels/framework/Level.h"

// Whoever tickles his tummy hears where his head is laughing.
class Level712 : public LevelBase {
    PIECES(Node, helmets, 5);
    PIECE(Node, knight, neck, feather, mouse, found);
    static constexpr int head = 3, inhabited = 1;

    void Start() override {
        WhenTapped(knight, [this] { Tickle(); });
        WhenPasses(feather, knight, [this] { Tickle(); });
        WhenShaken([this] { Rattle(); });
        WhenPasses(feather, helmets, [this](int i) { Dust(i); });
        // Both sides of ?: must be void here, so the Routine that Fall returns is cast away.
        WhenBrought(helmets, knight, [this](int i) { i == head ? Win(Click()) : void(Fall(i)); });
    }

    void Tickle() {
        Play("laugh");
        knight->Nudge({0, 40});
        helmets[head].Shake(12, 1);
        Say(helmets[head], "Hee hee!");
    }

    void Dust(int i) {
        if (i != head) return void(Play("sparkle"));
        Play("sneeze");
        helmets[i].Shake(12);
        Say(helmets[i], "Atchoo!");
    }

    void Rattle() {
        Play("bell");
        // All of them shake alike, so here only the speech gives the head away.
        for (Node& helmet : helmets) helmet.Shake(14);
        Say(helmets[head], "Ow!");
    }

    // It's empty, and goes right through him.
    Routine Fall(int i) {
        // i is passed by value and lives in the coroutine, so it can still be used after the
        // waits.
        Node& helmet = helmets[i];
        Lock lock(helmet);
        helmet.LetGo();
        co_await helmet.MoveTo(neck, 0.2f);
        co_await helmet.MoveBy({0, -270}, 0.4f, Ease::InQuad);
        Play("hit");
        if (i == inhabited) {
            // Taken after the fall, so that the mouse turns up 60 above the spot where the helmet
            // landed.
            mouse->SetPlace(helmet.Place() + Vec2{0, 60});
            mouse->Appear(1.2f);
            Play("mouse");
        }
        Say(helmet, i == inhabited ? "Occupied!" : "Clonk. Empty.");
        co_await Wait(1.2f);
        co_await helmet.GoHome();
    }

    Routine Click() {
        Play("snap");
        knight->TurnTo(-14, 0.4f);
        co_await helmets[head].SeatOn(neck);
        // Seated first, then swapped, so the change happens on the neck. From here on it's found
        // that speaks.
        helmets[head].ReplaceWith(found);
        co_await knight->TurnTo(0, 0.4f);
        Say(found, "Found me!");
        co_await Wait(1.4f);
        Play("steps");
        knight->ToFront();
        co_await knight->MoveXTo(290, 1, Ease::InQuad);
        Play("hit");
        knight->Shake(20);
    }
};
LEVEL(Level712);
