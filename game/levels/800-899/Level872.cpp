/*
 * Plays a departure that is won by a tap on guard, whistle or flag. Depart is one chain of awaited
 * steps: he whistles, jumps to the step, and only then do the world and the train move.
 */
#include "game/levels/framework/Level.h"

// No train leaves before the guard has whistled, and he stands at its other end.
class Level872 : public LevelBase {
    PIECE(Node, world, train, step, whistle, flag, steam);
    PIECE(Person, bride, groom, guard);

    void Start() override {
        WhenTapped(Pieces{guard, whistle, flag}, [this] { Win(Depart()); });
    }

    Routine Depart() {
        Play("whistle");
        Say(guard, "Peeeep!");
        co_await Wait(0.8f);
        co_await guard->JumpTo(step->position, 90, 0.5f);
        // Goes on under both movements until StopSounds ends it.
        Loop("engine");
        steam->Show();
        co_await world->MoveXTo(0, 2, Ease::InOutSine);
        bride->SetFace("smiling-face-with-hearts");
        co_await train->MoveXTo(-70, 1.2f, Ease::OutSine);
        StopSounds();
        Play("hiss");
        groom->SetFace("smiling-face-with-heart-eyes");
        Say(groom, "Right on time, my love!");
    }
};
LEVEL(Level872);
