#include "game/levels/framework/Level.h"

#include <algorithm>

// All those hands have to be shaken, and the phone does that. Then only their beards are in a knot.
class Level463 : public LevelBase {
    PIECES(Person, knights, 3);
    PIECES(Node, flags, 3);
    PIECES(Node, castles, 3);
    PIECES(Node, beards, 3);
    PIECE(Person, monk);
    PIECE(Node, knot);
    bool areFree = false;
    int shakes = 0;                      // that have just been felt

    void Start() override {
        WhenShaken([this] { Shake(); });
        WhenDropped(knights, [&, this](Person& knight) { areFree ? Look(knight) : Resist(); });
    }

    // They hold on to each other, so whoever is pulled goes back.
    void Resist() {
        for (Person& knight : knights) {
            SendHome(knight);
            knight.Shake(10);
        }
        Say(knights[0], "He pulled first!");
    }

    // However long it lasts, it counts once.
    Routine Shake() {
        if (shakes++ == 0) Toggle();
        co_await Wait(1.5f);
        shakes--;
    }

    Routine Toggle() {
        Lock lock(GetNode());
        Play(areFree ? "punch" : "clap");
        areFree = !areFree;
        knot->SetShown(!areFree);
        for (Person& knight : knights) {
            knight.SetPose(areFree ? "wave" : "hold");
            knight.Need<Drag>().fliesHome = !areFree;
            if (!areFree) SendHome(knight);
        }
        Say(monk, areFree ? "Shaken! Now let go of those beards!" : "Oh no. Not again!");
        co_await Wait(1);
    }

    void Look(Person& pulled) {
        Play("snap");
        auto isAlone = [this](Person& one) {
            return std::ranges::none_of(knights, [&](Person& other) { return &other != &one && one.Meets(other); });
        };
        if (std::ranges::all_of(knights, isAlone)) Win(Part());
        else Say(pulled, isAlone(pulled) ? "Ah! My beard's my own again!" : "Ow! Somebody's still hanging on!");
    }

    // The blue one waves with the red one's beard.
    Routine Part() {
        beards[0].SetParent(knights[2]);
        beards[0].MoveTo(Vec2{84, 62}, 0.4f);
        for (int i = 0; i < knights.size(); i++) {
            knights[i].SetFace("smiling-face");
            knights[i].MoveTo(castles[i].position + Vec2{0, -150}, 1.2f);
        }
        Say(knights[1], "Pleased to meet you!");
        co_await Wait(1.2f);
        Play("tada");
        for (Node& flag : flags) flag.StartPlaying("sway", 10, 0.5f);
        monk->SetPose("cheer");
        monk->SetFace("relieved-face");
    }
};
LEVEL(Level463);
