#include "game/levels/framework/Level.h"

// Mum was a DJ. The baby only sleeps when the record is scratched.
class Level293 : public LevelBase {
    PIECE(Node, record, baby, sleepingBaby, rattle);
    PIECE(Person, father);

    void Start() override {
        WhenSwiped(record, [this] { Win(Scratch()); });
        WhenRubbed(record, 0.7f, [this] { Win(Scratch()); });        // in short strokes, or round and round
    }

    Routine Scratch() {
        record->StopPlaying();
        for (float way : {-100.f, 130.f, -130.f, 100.f}) {
            Play("scratch");
            co_await record->TurnBy(way, 0.2f);
        }
        rattle->Hide();
        baby->ReplaceWith(sleepingBaby);
        Play("jump");
        father->SetFace("smiling-face-with-sunglasses");
        father->SetPose("cheer");
        co_await father->JumpTo(father->position + Vec2{0, 60}, 150, 0.5f);
        for (int step = 0; step < 4; step++) {
            father->SetPose(step % 2 ? "cheer" : "hips");
            co_await Wait(0.3f);
        }
    }
};
LEVEL(Level293);
