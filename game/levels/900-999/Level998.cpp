#include "game/levels/framework/Level.h"

// Nothing in this room is as quiet as sleep, and seven pieces of it lie about.
class Level998 : public LevelBase {
    PIECE(Node, bed, asleep, dog);
    PIECE(Person, man, wife);
    PIECES(Node, snores, 7);
    static constexpr float feet = 118, near = 24;        // a toe beside it makes no noise yet
    static constexpr int lightSleep = 3;                 // creaks that wake the dog
    int creaks = 0;
    bool lays = false;                                   // a way: a gap in it wakes nobody
    Vec2 quiet;                                          // where he last stood on one of them

    void Start() override {
        Repeat("snore", 6);
        WhenTaken(snores, [&, this](Node& snore) { snore.Holds(Foot()) ? Stay(snore) : void(lays = true); });
        WhenDropped(man, [this] { Uncover(); });
    }

    void Step() override {
        if (IsOver() || !man->IsHeld()) return;
        if (bed->Holds(man->Place(), near)) return Win(Sleep());
        for (Node& snore : snores)
            if (snore.Holds(Foot(), near)) return void(quiet = snore.Place() + Vec2{0, feet});
        Creak();
    }

    Vec2 Foot() const { return man->Place() - Vec2{0, feet}; }

    // What lies behind his back can be taken, too.
    void Uncover() {
        for (Node& snore : snores)
            if (!snore.Holds(Foot())) snore.ToFront();
    }

    void Stay(Node& snore) {
        snore.LetGo();
        snore.Shake(6);
        Say(man, "I'm standing on that one!");
    }

    void Creak() {
        man->LetGo();
        Play("door");
        if (!lays && ++creaks == lightSleep) return Res(Wake());
        man->MoveTo(quiet, 0.3f).Then([this] { Uncover(); });
        Say(man, creaks < lightSleep - 1 ? "Creak! There's a gap." : "Creak! Can't those Zs lie closer?");
    }

    Routine Wake() {
        dog->SetMood("angry");
        for (Node& snore : snores) snore.Vanish(0.2f);
        Play("wolf");
        man->SetFace("grimacing-face");
        Say(dog, "Awoooo!");
        co_await Wait(1);
    }

    Routine Sleep() {
        Play("slide");
        man->Vanish();
        bed->ReplaceWith(asleep);
        co_await Wait(1.2f);
        Play("door");
        wife->PopIn();
        Say(wife, "Shhh! He mustn't hear me.");
    }
};
LEVEL(Level998);
