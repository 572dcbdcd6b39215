#include "game/levels/framework/Level.h"

// He never leaves his bowl: when it goes away, he runs after it, and gets thinner all the way.
class Level338 : public LevelBase {
    PIECE(Node, bowl, dog, tummy);
    PIECE(Person, owner, vet);
    static constexpr float speed = 65, tiring = 1, enough = 4, slim = 0.45f, moved = 20;
    Sound steps;
    float run = 0;

    void Start() override {
        WhenMeet(bowl, dog, [this] { if (!bowl->IsHeld() || run > tiring) Catch(); });       // past him it may go
        WhenDropped(bowl, [this] { if (run > 0 && bowl->Meets(dog)) Catch(true); });
    }

    void PhysicsStep() override {
        if (IsOver() || dog->IsHeld() || bowl->Meets(dog)) return;
        if (Distance(bowl->position, bowl->Home()) < moved) return Stop();
        if (!steps.IsOn()) {
            steps = Repeat("steps", 0.8f);
            dog->StartPlaying("bob", 14, 0.3f);
        }
        const Vec2 way = bowl->position - dog->position;
        dog->position += way * (speed * Scene::physicsStep / Length(way));
        dog->scale.x = way.x > 0 ? -1 : 1;
        run += Scene::physicsStep;
        tummy->scale = Vec2{1, 1} * (1 - (1 - slim) * run / enough);
        if (run >= enough) Win(Praise());
    }

    void Stop() {
        if (!steps.IsOn()) return;
        steps.Stop();
        dog->StopPlaying();
    }

    // Only who pushes it under his nose loses: whoever made him run, or put it down too near, was right to take it away.
    void Catch(bool isServed = false) {
        if (IsOver()) return;
        Play("eat");
        const bool tired = std::exchange(run, 0.0f) > tiring;
        tummy->ScaleTo(1, 0.4f);
        if (isServed && !tired) Res();
        Refuse(bowl, tired ? vet : owner, tired ? "He ran! Just don't let him catch it." : "Munch! Now he's as round as before.");
        dog->GoHome();
        dog->scale.x = 1;
    }

    Routine Praise() {
        Stop();
        Play("dog");
        dog->SetMood("happy");
        vet->SetFace("grinning-face");
        owner->SetFace("star-struck");
        Say(vet, "Very good!");
        co_return;
    }
};
LEVEL(Level338);
