#include "game/levels/framework/Level.h"

// A sleeping computer wakes when one moves the mouse.
class Level223 : public LevelBase {
    PIECE(Node, robot, asleep, awake, blinking, dream, mouse, cheese, toe);
    PIECE(Person, inventor);
    static constexpr float toAndFro = 0.8f;

    void Start() override {
        WhenBrought(Pieces{mouse, cheese}, robot, [this] { Win(WakeUp()); });
        WhenRubbed(mouse, toAndFro, [this] { Win(WakeUp()); });
        WhenTaken(mouse, [this] { Flicker(); });
    }

    void Flicker() {
        Play("switch");
        blinking->Appear(0.5f);
    }

    Routine WakeUp() {
        Play("mouse");
        mouse->MoveAlong({{120, 60}, {200, 150}, {60, 230}}, 0.8f);
        blinking->Hide();
        asleep->ReplaceWith(awake);
        dream->Hide();
        co_await Wait(0.8f);
        Play("robot");
        Say(robot, "Eeek!");
        toe->Hide();
        robot->JumpTo(robot->position + Vec2{0, 60}, 60, 0.6f);
        inventor->SetFace("relieved-face");
    }
};
LEVEL(Level223);
