/*
 * The barbell decides everything here: brought to the dog it wins through Fetch, brought to the
 * lifter it goes up to his chin and home again. Squeezing it smaller sets off SpringBack, whose
 * smitten dog is a hint. Bark runs alongside until the level is over.
 */
#include "game/levels/framework/Level.h"

// A bar with two knobs at each end is a bone, and the dog has seen it at once.
class Level785 : public LevelBase {
    PIECE(Node, barbell, dog, chin);
    PIECE(Person, lifter);
    PIECES(Node, tens, 3);

    void Start() override {
        WhenBrought(barbell, dog, [this] { Win(Fetch()); });
        WhenBrought(barbell, lifter, [this] { Lift(); });
        WhenHandsOff([this] { if (barbell->scale.x < 0.95f) SpringBack(); });
        Bark();
    }

    Routine Bark() {
        while (!IsOver()) {
            co_await Wait(reading);
            // The level can end during the wait, and then the dog must not bark into the final
            // scene.
            if (IsOver()) break;
            Play("dog");
            Say(dog, "Woof!");
        }
    }

    void SpringBack() {
        Play("bounce");
        barbell->ScaleTo(1, 0.3f);
        dog->SetMood("in love", 1.5f);
        Say(lifter, "Smaller, yes! Lighter, no!");
    }

    Routine Lift() {
        Lock lock(barbell, dog);
        // Ends a SpringBack that is still scaling, so that it doesn't run on into the lift.
        barbell->KillTweens();
        lifter->SetPose("hang");
        lifter->SetFace("hot-face");
        barbell->MoveTo(chin, 1);
        // The move isn't awaited; 1.2 seconds cover its 1 second and leave a short hold at the
        // chin.
        co_await Wait(1.2f);
        barbell->Shake(8, 0.6f);
        co_await Wait(0.6f);
        co_await barbell->GoHome();
        Play("boom");
        lifter->SetPose("hips");
        lifter->SetFace("face-with-steam-from-nose");
        dog->SetMood("in love", 1.5f);
        Say(lifter, "Got it to my chin! And that dog's drooling.");
    }

    Routine Fetch() {
        dog->StopPlaying();
        dog->MoveTo({120, -360}, 0.3f);
        barbell->ScaleTo(0.4f, 0.4f);
        co_await barbell->MoveTo({75, -350}, 0.4f);
        Play("eat");
        lifter->SetFace("astonished-face");
        // From now on the barbell travels with the dog, so one move takes both away.
        barbell->SetParent(dog);
        co_await Wait(0.8f);
        dog->MoveXTo(-520, 2, Ease::InQuad);
        // The run lasts 2 seconds, so the tens start popping up while the dog is still on its way.
        co_await Wait(0.8f);
        for (Node& ten : tens) {
            Play("pop");
            ten.PopIn();
            co_await Wait(0.3f);
        }
        Play("clap");
    }
};
LEVEL(Level785);
