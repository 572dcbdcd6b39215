#include "game/levels/framework/Level.h"

// Birds sing when it gets light, so it's the sun that has to sleep in.
class Level530 : public LevelBase {
    PIECE(Node, sun, fur, moss, night);
    PIECE(Person, man);
    PIECES(Node, birds, 3);
    static constexpr float sunset = 100;         // so far below its place

    void Start() override {
        WhenBrought(fur, sun, [this] { Win(Sleep()); });
        WhenHeld(sun, 2, [this] { Win(Sleep()); });
        WhenDropped(sun, [this] { if (Depth() > 1) Win(Sleep()); });
        WhenBrought(moss, man, [this] { ComeCloser(); });
        Repeat("bird", 4);
    }

    float Depth() const { return (sun->Home().y - sun->position.y) / sunset; }      // from 1 the hill hides it

    void Step() override {               // it gets as dark as the sun is low
        if (!IsOver()) night->opacity = std::clamp(Depth(), 0.f, 1.f);
    }

    void ComeCloser() {
        Play("bird");
        SendHome(moss);
        for (Node& bird : birds) bird.Nudge({-60, -180}, 1.5f);
        Say(birds[0], "Can't he hear us? LOUDER!");
    }

    Routine Sleep() {
        StopSounds();
        sun->KillTweens();
        Play("plop");
        if (Depth() > 1) sun->MoveBy({0, -200}, 0.6f);
        else fur->SeatOn(sun);
        night->FadeTo(1, 0.6f);
        co_await Wait(0.8f);
        Say(birds[1], "Night already?");
        co_await Wait(1.2f);
        Play("snore");
        for (Node& bird : birds) bird.SetMood("asleep");
        sun->SetMood("asleep");
        man->SetFace("sleeping-face");
        co_await Wait(1);
    }
};
LEVEL(Level530);
