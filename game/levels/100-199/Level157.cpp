#include "game/levels/framework/Level.h"

// Yawning is catching, and the cat does it best.
class Level157 : public LevelBase {
    PIECE(Node, cat, gate);
    PIECE(Person, guard, prisoner);
    static constexpr float longYawn = 2;
    bool asleep = false;

    void Start() override {
        WhenMeet(cat, guard, [this] { if (!asleep) Yawn(); });
        WhenApart(cat, guard, [this] { if (!asleep) guard->SetFace("flushed-face"); });
        WhenStays(cat, guard, longYawn, [this] { FallAsleep(); });
        WhenTapped(prisoner, [this] {
            if (asleep) Win(Escape());
            else if (!cat->Meets(guard)) Try();          // he waits while the guard yawns
        });
    }

    void Yawn() {
        Play("yawn");
        guard->SetFace("yawning-face");
    }

    void FallAsleep() {
        if (asleep) return;
        asleep = true;
        Play("snore");
        guard->SetFace("sleeping-face");
    }

    Routine Try() {
        Lock lock(prisoner, cat);
        Play("steps");
        co_await prisoner->MoveBy({100, 0}, 0.6f);
        Play("whistle");
        Wrong(guard);
        co_await prisoner->GoHome();
    }

    Routine Escape() {
        Play("steps");
        co_await prisoner->MoveTo(gate, 1.8f);
        Play("yawn");
        prisoner->SetFace("yawning-face");
    }
};
LEVEL(Level157);
