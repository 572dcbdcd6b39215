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
            light->FadeOut(0.3f);
            spots->FadeOut(0.5f);
        });
        WhenStays(sieve, sunshine, timerMax, [this] { BeProud(); });
    }

    void BeProud() {
        Win(1);
        Play("lion");
        light->Hide();
        cub->Punch(0.15f);
    }
};
LEVEL(Level314);
