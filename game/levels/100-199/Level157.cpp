#include "game/levels/framework/Level.h"

// Yawning is catching, and the cat does it best.
class Level157 : public LevelBase {
    PIECE(Node, cat, shoulder, gate);
    PIECE(Person, guard, prisoner);
    static constexpr float shortYawn = 1.5f, longYawn = 2;
    int underWay = 0;                    // while he yawns, his eyes are shut

    void Start() override {
        WhenBrought(cat, guard, [this] { Win(Escape()); });
        WhenTapped(cat, [this] { Yawn(); });
        WhenTapped(prisoner, [this] { if (underWay) Win(Escape()); else Try(); });
    }

    Routine Yawn() {
        guard->SetFace("yawning-face", shortYawn);
        underWay++;
        co_await Wait(shortYawn);
        underWay--;
    }

    Routine Try() {
        Lock lock(prisoner, cat);
        Play("steps");
        co_await prisoner->MoveBy({100, 0}, 0.6f);
        Play("whistle");
        Say(guard, "Halt! I saw that. I see everything.");
        co_await prisoner->GoHome();
    }

    Routine Escape() {
        cat->SeatOn(shoulder);
        Play("yawn");
        guard->SetFace("yawning-face");
        co_await Wait(longYawn);
        Play("snore");
        guard->SetFace("sleeping-face");
        co_await Wait(0.7f);
        Play("steps");
        co_await prisoner->MoveTo(gate, 1.8f);
        Play("yawn");
        prisoner->SetFace("yawning-face");
    }
};
LEVEL(Level157);
