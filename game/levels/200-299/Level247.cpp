/*
 * Six pigs have to be sorted into trough and safe, and only their sound tells the banks from the
 * rest. Taps, shaking and landings all go through Sound, and a landing in a container also starts
 * Count, which waits for a quiet second and then checks both containers.
 */
#include "game/levels/framework/Level.h"

// Three of them are piggy banks, which can only be heard.
class Level247 : public LevelBase {
    PIECE(Node, ground, trough, safe);
    PIECES(Node, pigs, 6);
    PIECE(Person, farmer);
    int entries = 0;

    static bool IsBank(int pig) { return pig == 1 || pig == 2 || pig == 5; }

    void Start() override {
        for (Node& pig : pigs) {
            Collider& shape = *pig.Get<Collider>();
            shape.solid = false;                             // it sits on the beam until it is taken
            WhenTaken(pig, [&shape] { shape.solid = true; });
        }
        WhenTapped(pigs, [this](int pig) { Sound(pig); });
        WhenMeet(pigs, ground, [this](int pig) { Sound(pig); });
        WhenMeet(pigs, Pieces{trough, safe}, [this](int pig) {
            Sound(pig);
            Count();
        });
        WhenShaken([this] { for (int i = 0; i < pigs.size(); i++) if (IsBank(i)) Sound(i); });
    }

    void Sound(int pig) {
        Play(IsBank(pig) ? "coin" : "pig");
        Say(pigs[pig], IsBank(pig) ? "Clink!" : "Oink!");
    }

    // A second after the last pig has come into one of them.
    Routine Count() {
        // Each landing takes a number, and a later one makes it stale. Landings at 0 and 0.6 s
        // leave only the check at 1.6 s.
        int entry = ++entries;
        co_await Wait(1);
        if (entry != entries) co_return;
        if (HoldsAll(trough, false) && HoldsAll(safe, true)) Sorted(pigs[1], "We're saving up for a sty of our own!");
        // The pigs sorted the other way round win too.
        if (HoldsAll(trough, true) && HoldsAll(safe, false)) Sorted(farmer, "I'll just swap the trough and the safe.");
    }

    // A pig must be in this home exactly if it is of the wanted kind. So one stray pig, or one in
    // the wrong place, is enough to fail.
    bool HoldsAll(Node& home, bool banks) {
        for (int i = 0; i < pigs.size(); i++)
            if (pigs[i].Meets(home) != (IsBank(i) == banks)) return false;
        return true;
    }

    void Sorted(Node& who, const std::string& comment) {
        Win(1.8f);
        Play("eat");
        farmer->SetPose("cheer");
        Say(who, comment);
        for (Node& pig : pigs) pig.SetMood("happy");
    }
};
LEVEL(Level247);
