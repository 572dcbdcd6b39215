/*
 * Pulls a cloth off a cage to wake a parrot. Let go too near, the cloth goes back, and the lamp
 * beside it only switches its light. Rustle runs alongside from the start and draws the eye to the
 * cloth until the level is over.
 */
#include "game/levels/framework/Level.h"

// The right lamp is a parrot's cage with a cloth over it, and he thinks that it's night.
class Level231 : public LevelBase {
    PIECE(Node, cloth, cage, parrot, lamp, light);
    PIECE(Person, man);
    static constexpr float farEnough = 110;

    void Start() override {
        WhenTaken(cloth, [this] { Say(cage, "Good morning!"); });
        WhenDropped(cloth, [this] {
            if (cloth->FromHome() > farEnough) Win(Uncover());
            else Drop();
        });
        WhenTapped(lamp, [this] { Switch(); });
        Rustle();
    }

    Routine Rustle() {
        while (!IsOver()) {
            co_await Wait(3);
            // Asked again here, because the level may have ended during the wait. A cloth in the
            // hand isn't shaken.
            if (!cloth->IsHeld() && !IsOver()) cloth->Shake(8, 0.6f);
        }
    }

    void Drop() {
        SendHome(cloth);
        Say(cage, "Good night.");
    }

    void Switch() {
        Play("switch");
        light->SetShown(!light->IsShown());
        Say(cage, "Still dark!");
    }

    Routine Uncover() {
        Play("swish");
        // It flies on the way it was pulled, three times as far again: dropped 120 to the left, it
        // goes another 360.
        cloth->MoveBy((cloth->position - cloth->Home()) * 3, 0.5f);
        co_await parrot->ScaleTo(1.4f, 0.5f, Ease::OutBack);
        Play("scream");
        Say(cage, "GOOD MORNING!");
        man->SetFace("astonished-face");
        man->SetPose("jump");
        man->JumpTo(man->position + Vec2{-40, -90}, 160, 0.7f).Then([this] { Play("fall"); });
    }
};
LEVEL(Level231);
