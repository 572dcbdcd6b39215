/*
 * A shake of the phone is judged by whether the cradle is being kept still at that very moment.
 * Either a finger does it, or a parent brought to the cradle, which sets a flag that nothing here
 * clears. Still means Win with the sliding snow, otherwise it's Res with the baby awake.
 */
#include "game/levels/framework/Level.h"

// The hut may shake as long as somebody keeps the cradle still: a finger, or a parent.
class Level104 : public LevelBase {
    PIECE(Node, hut, cradle, yeti);
    PIECE(Person, baby);
    PIECES(Person, parents, 2);
    PIECES(Node, snow, 2);
    static constexpr float slip = 60;               // that far the finger may be beside the cradle
    static constexpr float beside = 110;            // where a parent holds it
    bool steady = false;

    void Start() override {
        WhenShaken([this] { Rattle(); });
        WhenPressed(cradle, [this] { Say(parents[1], "There. Perfectly still."); });
        WhenReleased(cradle, [this] { if (!steady) Rock(); });
        WhenBrought(parents, cradle, [&, this](Person& parent) { Steady(parent); });
    }

    void Rattle() {
        // The flag is asked first, so once a parent has hold no finger is needed. Without one, the
        // finger must be down at the moment of the shake, on the cradle or within the slip beside
        // it.
        bool isStill = steady || (cradle->IsHeld() && cradle->Holds(cradle->Finger(), slip));
        isStill ? Win(Slide()) : Res(Scream());
    }

    void Steady(Person& parent) {
        steady = true;
        SetDraggable(parent, false);
        // copysign keeps a parent on the side of the old home: x = -300 becomes -110, and 300
        // becomes 110. This has to come before GoHome, which would otherwise lead back to the old
        // place.
        parent.SetHome({std::copysign(beside, parent.Home().x), parent.Home().y});
        parent.GoHome();
        Say(parent, "I've got it. It won't budge now.");
    }

    void Rock() {
        Play("crack");
        cradle->Nudge({24, 0}, 0.9f);
        baby->SetFace("smiling-face-with-smiling-eyes", 2);
        Say(parents[0], "One touch and it swings!");
    }

    Routine Scream() {
        hut->Shake(20, 1);
        cradle->Shake(40, 1);
        Play("babyCry");
        baby->SetFace("loudly-crying-face");
        Say(parents[1], "Wide awake! Why was nobody holding the cradle?");
        for (Person& parent : parents) parent.SetFace("face-screaming-in-fear");
        co_await Wait(1);
        Play("slide");
        for (Node& half : snow) half.ScaleTo(Vec2{half.scale.x, 1.2f}, 0.6f);
        co_await Wait(1);
    }

    Routine Slide() {
        Play("slide");
        hut->Shake(22, 1.4f);
        co_await Wait(0.5f);
        for (int i : {0, 1}) snow[i].MoveBy({i ? 560.0f : -560.0f, -420}, 1, Ease::InQuad);
        co_await Wait(1);
        Play("yawn");
        Say(yeti, "And I'd only just dropped off!");
        baby->SetFace("smiling-face-with-smiling-eyes");
        for (Person& parent : parents) parent.SetFace("relieved-face");
        co_await Wait(1.2f);
    }
};
LEVEL(Level104);
