/*
 * Puts a whole family to sleep for a photo while Grandpa sleeps too. Each of the three has a
 * number in states, which Tire changes by a tap or by the zzz. After each change LookAtAll
 * compares them all with grandpaSleeps: everyone asleep wins, everyone talking with Grandpa awake
 * gives only a spoilt picture. Wake takes Grandpa through the same stages by himself.
 */
#include "game/levels/framework/Level.h"

// Grandpa is only a nuisance as long as he's the only one asleep.
class Level876 : public LevelBase {
    PIECE(Person, grandpa, photographer);
    PIECE(Node, camera, flash, zzz);
    PIECES(Person, family, 3);                      // mother, aunt and boy
    // Runs parallel to sounds: a state is the index into both, from 0 for talking to 3 for asleep,
    // so a new stage needs an entry in each.
    const std::vector<std::string> faces = {"grinning-face-with-big-eyes", "yawning-face", "sleepy-face", "sleeping-face"};
    const std::vector<std::string> sounds = {"talk", "yawn", "hmm", "snore"};
    static constexpr int talking = 0, asleep = 3;
    std::vector<int> states = {0, 1, 2};
    bool grandpaSleeps = true;

    void Start() override {
        // Goes round: a tap on a sleeper gives (3 + 1) % 4 = 0, and he's talking again.
        WhenTapped(family, [this](int i) { Tire(i, (states[size_t(i)] + 1) % int(faces.size())); });
        WhenBrought(zzz, family, [this](int i) { Tire(i, asleep); });
        WhenTapped(grandpa, [this] { Wake(); });
    }

    void Become(Person& who, int state) {
        Play(sounds[size_t(state)]);
        who.SetFace(faces[size_t(state)]);
        who.Punch(0.08f);
    }

    void Tire(int i, int state) {
        states[size_t(i)] = state;
        Become(family[i], state);
        if (state == 1) Say(family[i], "Aaah ... It's catching!");
        LookAtAll();
        // The look above may just have won, and then this remark would be out of place.
        if (state == asleep && !IsOver()) Say(photographer, "There goes another! Grandpa will be pleased.");
    }

    void LookAtAll() {
        if (grandpaSleeps && states == std::vector(3, asleep)) Win(Doze());
        if (!grandpaSleeps && states == std::vector(3, talking)) Snap();
    }

    void Snap() {
        Play("camera");
        Say(photographer, "Four open mouths! That one's not going on my wall!");
    }

    // He gets back to sleep by himself.
    Routine Wake() {
        Lock lock(grandpa);
        // Has to come before the first look, which would otherwise take him for a sleeper and
        // could win.
        grandpaSleeps = false;
        zzz->Hide();
        Become(grandpa, talking);
        Say(grandpa, "What? Who?");
        LookAtAll();
        // Three stages at 1.2 seconds each: for 3.6 seconds the family can't win, even if they're
        // all asleep.
        for (int state = talking + 1; state <= asleep; state++) {
            co_await Wait(1.2f);
            Become(grandpa, state);
        }
        grandpaSleeps = true;
        zzz->PopIn();
        // The others may have dropped off while he was awake, and no further tap would come to
        // notice it.
        LookAtAll();
    }

    Routine Doze() {
        Play("snore");
        co_await Wait(1);
        Play("yawn");
        photographer->SetFace("yawning-face");
        co_await Wait(1.2f);
        photographer->SetFace("sleeping-face");
        co_await photographer->TurnTo(-16, 0.6f);
        Play("camera");
        flash->Show();
        flash->FadeOut(0.8f);
        zzz->Hide();
        grandpa->SetFace("astonished-face");
        co_await Wait(1.4f);
    }
};
LEVEL(Level876);
