#include "game/levels/framework/Level.h"

// The sun tans him in spots, if it shines through the sieve.
class Level314 : public LevelBase {
    PIECE(Node, sieve, sunshine, spots, light, cub);
    static constexpr float timerMax = 2;

    void Start() override {
        WhenMeet(sieve, sunshine, [this] {
            Play("sizzle");
            light->FadeIn(0.3f);
            spots->FadeIn(timerMax);
        });
        WhenApart(sieve, sunshine, [this] {
            if (IsOver()) return;        // whoever is brown stays brown
            light->FadeOut(0.3f);
            spots->FadeOut(0.5f);
        });
        WhenStays(sieve, sunshine, timerMax, [this] { Win(BeProud()); });
    }

    Routine BeProud() {
        light->Hide();
        co_await sieve->GoHome();
        Play("lion");
        cub->SetMood("happy");
        cub->Punch(0.15f);
    }
};
LEVEL(Level314);
