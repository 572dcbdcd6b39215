#include "game/levels/framework/Level.h"

// The phone that the cook can still see is the player's own: it has to lie on its face, or his glasses steam up.
class Level32 : public LevelBase {
    PIECE(Node, steam, glasses, pot, emptyPot);
    PIECES(Person, people, 4);
    Sound simmering;

    void Start() override {
        simmering = Loop("boil");
        using enum Device::Pose;
        for (Device::Pose pose : {Portrait, UpsideDown, LandscapeLeft, LandscapeRight}) WhenTurned(pose, [this, pose] { Lean(pose); });
        WhenTurned(FaceDown, [this] { Win(Eat()); });
        WhenBrought(steam, glasses, [this] {
            steam->SeatOn(glasses);
            Win(Eat());
        });
    }

    void Lean(Device::Pose pose) {
        Play("hmm");
        for (Person& one : people) one.TurnTo(0.12f * Device::TiltOf(pose), 0.5f);
    }

    Routine Eat() {
        simmering.Stop();
        Play("glass");
        co_await Wait(0.6f);
        Play("drink");
        pot->ReplaceWith(emptyPot);
        for (Person& one : people) one.SetFace("face-savoring-food");
        co_await Wait(0.7f);
        Play("laugh");
    }
};
LEVEL(Level32);
