/*
 * Turns a spoon and two biscuits into a plane. A swipe or a drop on the spoon leads to Fit, which
 * swaps a biscuit for its wing and counts it in wings; the spoon is refused at the mouth until
 * there are two.
 */
#include "game/levels/framework/Level.h"

// A plane has wings, and no spoon has any.
class Level569 : public LevelBase {
    PIECE(Node, spoon, left, right, leftWing, rightWing, mouth);
    PIECE(Person, baby, father);
    int wings = 0;

    void Start() override {
        WhenSwiped(left, "right", [this] { Fit(left, leftWing); });
        WhenSwiped(right, "left", [this] { Fit(right, rightWing); });
        WhenBrought(left, spoon, [this] { Fit(left, leftWing); });
        WhenBrought(right, spoon, [this] { Fit(right, rightWing); });
        WhenBrought(spoon, mouth, [this] { wings == 2 ? Win(Land()) : Refuse(spoon, baby, "Spoon."); });
    }

    void Fit(Node& biscuit, Node& wing) {
        // Swipe and drop both lead here, so a wing that is already on mustn't count again.
        if (wing.IsShown()) return;
        Play("snap");
        biscuit.Hide();
        wing.PopIn();
        // The count goes up here, and the next line reads the new value.
        baby->SetFace(++wings == 1 ? "face-with-raised-eyebrow" : "astonished-face");
        Say(baby, wings == 1 ? "Sp ...?" : "Pl ...!");
    }

    Routine Land() {
        Play("plane");
        Say(baby, "PLANE!");
        baby->SetFace("face-with-open-mouth");
        spoon->ScaleTo(0.35f, 1);
        // The shrinking runs alongside the flight, and both take a second.
        co_await spoon->MoveTo(baby->Place() - Vec2{0, 50}, 1);
        spoon->Hide();
        Play("eat");
        baby->SetFace("face-savoring-food");
        father->SetFace("star-struck");
        father->SetPose("cheer");
        co_await Wait(1);
    }
};
LEVEL(Level569);
