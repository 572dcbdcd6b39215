/*
 * Bringing the hole to the pipe's end sends the mouse up, and then a tap on the toggle or letting
 * go of the mouse puts out the light and wins. Under the sofa the hole only makes the aunts lift
 * their feet. A visible nose means that the mouse is still in the hole, and once it is hidden
 * moving the hole does nothing more.
 */
#include "game/levels/framework/Level.h"

// A mouse hole can move house. From the pipe the mouse gets up to the switch, and no aunt stays for that.
class Level997 : public LevelBase {
    PIECE(Node, hole, nose, underSofa, pipeEnd, bulge, mouse, toggle, night, rays);
    PIECES(Person, couple, 2);
    PIECES(Person, aunts, 2);
    PIECES(Node, eyes, 3);

    void Start() override {
        WhenBrought(hole, pipeEnd, [this] { if (nose->IsShown()) Climb(); });
        WhenBrought(hole, underSofa, [this] { if (nose->IsShown()) LiftFeet(); });
        WhenReleased(mouse, [this] { Win(SwitchOff()); });
        WhenTapped(toggle, [this] { if (mouse->IsShown()) Win(SwitchOff()); });
    }

    void LiftFeet() {
        Play("mouse");
        for (Person& aunt : aunts) {
            aunt.SetFace("fearful-face", 2);
            aunt.Nudge({0, 50}, 1.5f);
        }
        Say(aunts[0], "Eek! Feet up! It can't climb.");
    }

    Routine Climb() {
        // Hole and toggle stay locked until the couple has spoken.
        Lock lock(hole, toggle);
        hole->MoveXTo(pipeEnd->position.x, 0.2f);
        nose->Hide();
        Play("mouse");
        bulge->Show();
        co_await bulge->MoveYTo(mouse->position.y - 70, 1);
        bulge->Hide();
        mouse->PopIn();
        Say(mouse, "Squeak!");
        Play("scream");
        for (Person& aunt : aunts) {
            aunt.SetFace("face-screaming-in-fear");
            aunt.SetPose("run");
            SetDraggable(aunt, false);
            // The aunts are told apart by address: the first runs 800 to the left, the other 800
            // to the right.
            aunt.MoveBy({&aunt == &aunts[0] ? -800.f : 800.f, 0}, 0.9f, Ease::InQuad);
        }
        for (Person& one : couple) one.SetFace("flushed-face");
        co_await Wait(0.6f);
        Say(couple[0], "Alone at last! But it's so bright ...");
    }

    Routine SwitchOff() {
        // Reckoned from the toggle, so it ends 40 beside it wherever the mouse was let go.
        co_await mouse->MoveXTo(toggle->position.x + 40, 0.4f);
        Play("switch");
        rays->Hide();
        night->Show();
        for (Node& pair : eyes) pair.Show();
        co_await Wait(0.7f);
        eyes[0].MoveBy({175, 0}, 1.2f);
        // Both moves take 1.2 seconds, so waiting for one is enough.
        co_await eyes[1].MoveBy({-175, 0}, 1.2f);
        Play("kiss");
        eyes[2].TurnTo(180, 0.3f);
        co_await Wait(0.8f);
    }
};
LEVEL(Level997);
