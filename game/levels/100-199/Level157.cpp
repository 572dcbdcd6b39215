/*
 * Bringing the cat to the guard makes him yawn, and two seconds together put him to sleep for
 * good. Tapping the prisoner then wins. Before that it gives a warning while the cat is with the
 * guard, or else a failed attempt.
 */
#include "game/levels/framework/Level.h"

// Yawning is catching, and the cat does it best. After two seconds beside her he's asleep.
class Level157 : public LevelBase {
    PIECE(Node, cat, shoulder, gate);
    PIECE(Person, guard, prisoner);
    bool sleeps = false;

    void Start() override {
        WhenTapped(cat, [this] { guard->SetFace("yawning-face", 1.5f); });
        WhenMeet(cat, guard, [this] { Yawn(); });
        // Taking the cat away too early wakes him up again.
        WhenApart(cat, guard, [this] { guard->SetFace("flushed-face"); });
        WhenStays(cat, guard, 2, [this] { FallAsleep(); });
        WhenBrought(cat, guard, [this] { cat->MoveTo(shoulder, 0.2f); });
        WhenTapped(prisoner, [this] { Go(); });
    }

    void Yawn() {
        Play("yawn");
        guard->SetFace("yawning-face");
    }

    void FallAsleep() {
        sleeps = true;
        cat->SeatOn(shoulder);
        Play("snore");
        guard->SetFace("sleeping-face");
        Teach(guard, "tap", "I never ... zzz.");
    }

    void Go() {
        if (sleeps) Win(Escape());
        else if (cat->Meets(guard)) Say(prisoner, "Not yet! He's only yawning.");
        else Try();
    }

    Routine Try() {
        // Neither may be used until the prisoner is back, or a second tap would start another
        // attempt halfway.
        Lock lock(prisoner, cat);
        Play("steps");
        co_await prisoner->MoveBy({100, 0}, 0.6f);
        Play("whistle");
        Say(guard, "Halt! I saw that. I see everything.");
        Wrong(prisoner);
        co_await prisoner->GoHome();
    }

    Routine Escape() {
        Play("steps");
        // Awaited, so he catches the yawn only at the gate.
        co_await prisoner->MoveTo(gate, 1.8f);
        Play("yawn");
        prisoner->SetFace("yawning-face");
    }
};
LEVEL(Level157);
