/*
 * The player drags the bowl away and keeps it ahead of the dog for 5.5 seconds. SetOff starts the
 * chase, PhysicsStep moves him, thins him and finally wins, and Eat loses the level when the two
 * meet. The sound in steps doubles as the sign that he is running.
 */
#include "game/levels/framework/Level.h"

// He never leaves his bowl: when it goes away, he runs after it, and gets thinner all the way.
class Level338 : public LevelBase {
    PIECE(Node, bowl, dog, tummy);
    PIECE(Person, owner, vet);
    static constexpr float speed = 100, enough = 5.5f, slim = 0.45f, moved = 20;
    Sound steps;
    float run = 0;

    void Start() override {
        When([this] { return bowl->FromHome() > moved; }, [this] { SetOff(); });
        WhenMeet(bowl, dog, [this] { Res(Eat()); });
    }

    void SetOff() {
        if (steps.IsOn()) return;
        steps = Repeat("steps", 0.8f);
        dog->StartPlaying("bob", 14, 0.3f);
        SetDraggable(dog, false);
    }

    void PhysicsStep() override {
        if (IsOver() || !steps.IsOn()) return;
        const Vec2 way = bowl->position - dog->position;
        // Dividing by the length keeps his pace at 100 units a second, however far off the bowl
        // is.
        dog->position += way * (speed * Scene::physicsStep / Length(way));
        dog->scale.x = way.x > 0 ? -1 : 1;
        run += Scene::physicsStep;
        // Shrinks evenly with the time run: full size at 0, 0.725 after 2.75 seconds and 0.45 at
        // 5.5.
        tummy->scale = Vec2{1, 1} * (1 - (1 - slim) * run / enough);
        if (run >= enough) Win(Praise());
    }

    void Stop() {
        steps.Stop();
        dog->StopPlaying();
    }

    Routine Eat() {
        Stop();
        Play("eat");
        tummy->ScaleTo(1, 0.4f);
        Say(owner, "One bite, and he's as round as ever.");
        co_return;
    }

    Routine Praise() {
        Stop();
        Play("dog");
        dog->SetMood("happy");
        vet->SetFace("grinning-face");
        owner->SetFace("star-struck");
        Say(vet, "Good boy!");
        co_return;
    }
};
LEVEL(Level338);
