/*
 * A timed run: after the reading pause the star makes for the car, and if he gets there the level
 * starts again by way of Leave. Bringing the ice to him, or into his way in time, wins with
 * Interview instead.
 */
#include "game/levels/framework/Level.h"

// A scoop of black ice cream on a cone is a microphone, and he has never run past one.
class Level221 : public LevelBase {
    PIECE(Person, star, lady);
    PIECE(Node, ice, way, car);
    static constexpr float starSeconds = 3;

    void Start() override {
        WhenBrought(ice, Pieces{star, way}, [this](Node& goal) {
            // Bringing it to the star himself counts wherever he is. The way counts only while he
            // is still left of the ice, because he can't run into what he has passed.
            if (&goal == &star.Get() || star->position.x < ice->position.x) Win(Interview());
            else Refuse(ice, lady, "I'm 84, my dear!");
        });
        star->SetPose("stand");
        After(reading, [this] { Run(); });
    }

    Routine Run() {
        // The level may have been won during the reading pause.
        if (IsOver()) co_return;
        star->SetPose("run");
        co_await star->MoveXTo(car->position.x, starSeconds, Ease::Linear);
        Res(Leave());
    }

    Routine Leave() {
        star->Hide();
        Play("horn");
        Say(car, "Sorry, wrong car!");
        co_await Wait(0.5f);
    }

    Routine Interview() {
        Play("swish");
        ice->SetParent(GetNode());
        co_await ice->MoveTo({ice->position.x, star->position.y + 10}, 0.2f);
        // He stops 50 short of the ice on his own side. With him at 100 and the ice at 300, side
        // is -1, so he runs to 250.
        float side = star->position.x < ice->position.x ? -1 : 1;
        star->scale.x = -side;
        star->SetPose("run");
        co_await star->MoveXTo(ice->position.x + side * 50, 0.6f);
        Play("slide");
        star->SetPose("hold");
        star->SetFace("star-struck");
        star->TurnTo(-side * 20, 0.3f);
        Say(star, "First of all I'd like to thank myself.");
        co_await Wait(1.5f);
        Play("tada");
        lady->SetPose("cheer");
    }
};
LEVEL(Level221);
