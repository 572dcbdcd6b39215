/*
 * Gets the mayonnaise to the right end of the bottle, then squeezes it out. Turning the phone over
 * or the bottle by finger leads to TurnBottle, and its flag decides what everything else does.
 * Before it a tap on the bottle or a shake has no effect, afterwards either one wins.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Spin.h"

// The phone is the bottle: turn it over, then shake or squeeze it.
class Level108 : public LevelBase {
    PIECE(Node, bottle, rest, shoulder, squirt, mayonnaise);
    PIECE(Person, boy);
    bool turned = false;

    void Start() override {
        WhenTurned(Device::Pose::UpsideDown, [this] { if (!turned) TurnBottle(); });
        WhenReleased(bottle, [this] {
            if (!turned) IsTurnedFar() ? TurnBottle() : void(bottle->TurnTo(0, 0.2f));
        });
        WhenTapped(bottle, [this] { if (turned) Win(Squeeze()); });
        WhenTapped(boy, [this] { Say(boy, turned ? "Now it's at the right end! Squeeze!" : "It's all at the bottom!"); });
        WhenShaken([this] { if (turned) Win(Squeeze()); });
    }

    // Fingers can do it, too.
    bool IsTurnedFar() const { return std::abs(Signed(bottle->angle)) > 60; }

    void TurnBottle() {
        // Set first, so that neither turning the phone again nor letting go of the bottle starts
        // this twice.
        turned = true;
        Play("plop");
        boy->SetFace("face-with-open-mouth");
        bottle->TurnTo(180, 0.4f);
        bottle->Get<Spin>()->SetOn(false);
        rest->MoveTo(shoulder, 0.8f, Ease::InQuad);
    }

    Routine Squeeze() {
        Play("squirt");
        squirt->PopIn();
        co_await Wait(1);
        // Not awaited, so the rest disappears during the same two seconds in which the mayonnaise
        // appears.
        rest->Vanish(2);
        co_await mayonnaise->FadeIn(2);
        squirt->Hide();
        boy->SetFace("face-savoring-food");
    }
};
LEVEL(Level108);
