/*
 * Moves an arrow on a screen along with a mouse and wakes the computer when the mouse is rubbed or
 * brought to the robot. Both ways win with the same WakeUp scene.
 */
#include "game/levels/framework/Level.h"

// A sleeping computer wakes when one moves the mouse.
class Level223 : public LevelBase {
    PIECE(Node, robot, saver, awake, arrow, mouse, toe);
    PIECE(Person, inventor);
    static constexpr float toAndFro = 0.8f;

    void Start() override {
        WhenBrought(mouse, robot, [this] { Win(WakeUp()); });
        WhenRubbed(mouse, toAndFro, [this] { Win(WakeUp()); });
        WhenTaken(mouse, [this] {
            Play("switch");
            arrow->Show();
        });
        WhenHome(mouse, [this] { arrow->Hide(); });
    }

    // The arrow goes a fifth of the way: with the mouse 100 to the right of its home, it is at 20.
    void Step() override { arrow->position = (mouse->position - mouse->Home()) * 0.2f; }

    Routine WakeUp() {
        Play("robot");
        saver->ReplaceWith(awake);
        Say(robot, "Good morning! Who moved the mouse?");
        co_await mouse->GoHome();
        co_await Wait(1.6f);
        arrow->Hide();
        Play("mouse");
        Say(robot, "Eek! It's a real one!");
        toe->Hide();
        // It lands 60 higher than it stood, so it stays up there.
        robot->JumpTo(robot->position + Vec2{0, 60}, 60, 0.6f);
        inventor->SetFace("relieved-face");
    }
};
LEVEL(Level223);
