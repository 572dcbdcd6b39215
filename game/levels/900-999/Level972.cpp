#include "game/levels/framework/Level.h"

// A photographer without a camera has no reason to stand in the way.
class Level972 : public LevelBase {
    PIECE(Node, reveal, roll, carpetEnd, rock, camera, flash, ground, aside, path, door);
    PIECE(Person, photographer, star);
    bool clear = false;

    void Start() override {
        roll->SetHome(roll->position);
        WhenBrought(rock, camera, [this] { BreakCamera(); });
        WhenSwiped(roll, [this] { if (clear) Unroll(); else Bump(); });
    }

    // The carpet lies as far as the roll has gone.
    void LateStep() override { reveal->size.y = roll->position.y - reveal->position.y; }

    Routine BreakCamera() {
        Play("glass");
        rock->SetTouchable(false);
        rock->GoHome();
        flash->Hide();
        camera->JumpTo(ground->position, 60, 0.45f);
        camera->TurnBy(-150, 0.45f);
        photographer->SetFace("loudly-crying-face");
        photographer->Shake(8);
        co_await Wait(1.6f);
        Play("steps");
        co_await photographer->MoveTo(aside, 0.8f, Ease::InOutSine);
        clear = true;
    }

    void Bump() {
        photographer->Shake(6, 0.3f);
        roll->JumpTo(roll->Home(), 14, 0.3f);
    }

    Routine Unroll() {
        Play("swish");
        roll->SetTouchable(false);
        roll->ScaleTo(carpetEnd->scale, 0.9f);
        co_await roll->MoveTo(carpetEnd, 0.9f);
        roll->Hide();
        Win(1.2f);
        star->SetPose("wave");
        star->TurnTo(6, 0.4f, Ease::InOutSine).Loop();
        star->ScaleTo(0.5f, 2.4f, Ease::Linear);
        star->MoveAlong({path->position, door->position}, 2.4f, Ease::Linear).Then([this] { star->Hide(); });
    }
};
LEVEL(Level972);
