/*
 * Two people on a train get together only when the phone is turned on its side: Slide lets one
 * slip to the other, the woman for one landscape pose and the man for the other. Until then Step
 * leans them and the tea with the phone's tilt, and bringing the woman to the man is refused. The
 * trees pass by in endless routines of their own.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// What the two shy ones need is a sharp bend, so the phone is turned on its side.
class Level512 : public LevelBase {
    PIECE(Person, woman, man);
    PIECE(Node, poodle, dachshund, tea, bench, flowers, heart);
    PIECES(Node, trees, 3);              // outside the windows
    static constexpr float beside = 110, bend = 15;
    bool leans = false;

    void Start() override {
        WhenTurned(Device::Pose::LandscapeRight, [this] { Win(Slide(woman, man)); });
        WhenBrought(woman, man, [this] { Refuse(woman, woman, "Oh! Er ... page two!"); });
        WhenTurned(Device::Pose::LandscapeLeft, [this] { Win(Slide(man, woman)); });
        for (int i = 0; i < trees.size(); i++) PassBy(trees[i], 0.4f * float(i));
    }

    // In a gentle bend they only lean over.
    void Step() override {
        // Once it's over the angles belong to Slide, which turns them back to 0; setting them here
        // would undo that in each frame.
        if (IsOver()) return;
        float tilt = Phone().Tilt();
        for (Node& piece : Pieces{tea, woman, man}) piece.angle = -tilt * 0.4f;
        // exchange gives the old value while leans is the new one, so he speaks once per bend: not
        // at 14, then at 16, and not again at 17.
        if (!std::exchange(leans, std::abs(tilt) > bend) && leans) Say(man, "Ooh! Nearly!");
    }

    Routine PassBy(Node& tree, float seconds) {
        co_await Wait(seconds + 0.1f);
        while (true) {
            tree.position = tree.Home();
            co_await tree.MoveXTo(-tree.Home().x, 0.8f, Ease::Linear);
            co_await Wait(1.5f);
        }
    }

    Routine Slide(Person& one, Person& other) {
        // The side that one comes from: on the way from -200 to 200 it's -1, so one stops at 200 -
        // 110 = 90 and the other is nudged by 20.
        float side = one.position.x < other.position.x ? -1.f : 1.f;
        Play("train");
        for (Node& piece : Pieces{tea, woman, man}) piece.TurnTo(0, 0.5f);
        one.SetFace("face-with-open-mouth");
        co_await one.MoveXTo(other.position.x + side * beside, 1, Ease::InQuad);
        Play("hit");
        other.Nudge({-side * 20, 0}, 0.3f);
        Node& dog = &one == &woman.Get() ? poodle : dachshund;
        dog.MoveXTo(one.position.x, 0.8f);
        Say(man, "It was the bend.");
        co_await Wait(1.6f);
        Say(woman, "Yes.");
        for (Person& shy : People{woman, man}) shy.SetFace("smiling-face-with-smiling-eyes");
        heart->PopIn();
        for (Node& tail : Pieces{poodle, dachshund}) tail.StartPlaying("shake", 5, 0.3f);
    }
};
LEVEL(Level512);
