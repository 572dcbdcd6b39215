#include "game/levels/framework/Level.h"

// The moon on the pole is the lost ball, stuck in the floodlight. Without a moon the wolf is a referee again.
class Level232 : public LevelBase {
    PIECE(Node, ball, lamp, light, lampDay, day, night, wolf, grass);
    PIECE(Person, referee);
    PIECES(Person, team, 3);
    static constexpr float dawn = 0.5f, halfOut = 60;

    void Start() override {
        Play("wolf");
        WhenApart(ball, lamp, [this] { if (ball->IsHeld()) Win(Free()); });
        WhenDropped(ball, [this] { if (ball->FromHome() > halfOut) Win(Free()); });
        WhenShaken([this] { Win(Free()); });
    }

    Routine Free() {
        Play("pop");
        ball->JumpTo(grass->position, 60, 0.8f);
        co_await Wait(1);
        lamp->ReplaceWith(lampDay);
        light->FadeIn(dawn);
        day->FadeIn(dawn);
        night->FadeOut(dawn);
        wolf->Vanish(dawn);
        co_await Wait(dawn);
        Play("whistle");
        referee->SetFace("flushed-face");
        for (Person& player : team) {
            player.SetFace("grinning-face-with-big-eyes");
            player.SetPose("cheer");
        }
    }
};
LEVEL(Level232);
