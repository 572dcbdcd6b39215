#include "game/levels/framework/Level.h"

// Birds sing when it gets light, so it's the sun that has to sleep in.
class Level530 : public LevelBase {
    PIECE(Node, sun, fur, moss, night);
    PIECE(Person, man);
    PIECES(Node, birds, 3);
    static constexpr float sunset = 150;         // so far below its place

    void Start() override {
        WhenBrought(fur, sun, [this] { Win(Cover()); });
        WhenHeld(sun, 2, [this] { Win(Cover()); });
        WhenDropped(sun, [this] { if (sun->Home().y - sun->position.y > sunset) Win(Cover()); });
        WhenBrought(moss, man, [this] { ComeCloser(); });
        Repeat("bird", 4);
    }

    void Step() override {               // it gets as dark as the sun is low
        if (!IsOver()) night->opacity = std::clamp((sun->Home().y - sun->position.y) / 250, 0.f, 1.f);
    }

    void ComeCloser() {
        Play("bird");
        SendHome(moss);
        for (Node& bird : birds) bird.Nudge({-60, -180}, 1.5f);
        Say(birds[0], "Can't he hear us? LOUDER!");
    }

    Routine Cover() {
        StopSounds();
        sun->KillTweens();
        Play("plop");
        fur->SeatOn(sun);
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
