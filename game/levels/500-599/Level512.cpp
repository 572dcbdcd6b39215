#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// What the two shy ones need is a sharp bend, so the phone is turned on its side.
class Level512 : public LevelBase {
    PIECE(Person, woman, man);
    PIECE(Node, poodle, dachshund, tea, bench, flowers, heart);
    static constexpr float beside = 110;

    void Start() override {
        WhenTurned(Device::Pose::LandscapeRight, [this] { Win(Slide(woman, man)); });
        WhenBrought(woman, man, [this] { Refuse(woman, woman, "Oh! Er ... page two!"); });
        WhenTurned(Device::Pose::LandscapeLeft, [this] { Win(Slide(man, woman)); });
    }

    // A little lean only makes them hold on to the bench.
    void Step() override {
        float tilt = GetScene().engine.device.Tilt();
        if (!IsOver()) tea->angle = -tilt * 0.4f;
    }

    Routine Slide(Person& one, Person& other) {
        float side = one.position.x < other.position.x ? -1.f : 1.f;
        Play("train");
        one.SetFace("face-with-open-mouth");
        co_await one.MoveXTo(other.position.x + side * beside, 1, Ease::InQuad);
        Play("hit");
        other.Nudge({-side * 20, 0}, 0.3f);
        Node& dog = &one == &woman.Get() ? poodle : dachshund;
        dog.MoveXTo(one.position.x, 0.8f);
        Say(man, "That was the bend.");
        co_await Wait(1.6f);
        Say(woman, "Yes.");
        for (Person& shy : People{woman, man}) shy.SetFace("smiling-face-with-smiling-eyes");
        heart->PopIn();
        for (Node& tail : Pieces{poodle, dachshund}) tail.StartPlaying("shake", 5, 0.3f);
    }
};
LEVEL(Level512);
