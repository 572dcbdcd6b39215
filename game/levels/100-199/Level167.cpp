#include "game/levels/framework/Level.h"

// The lift stops at every floor for those who press all of its buttons.
class Level167 : public LevelBase {
    PIECES(Node, buttons, 9);
    PIECES(Node, covers, 2);
    PIECE(Person, father, baby);
    PIECE(Label, display);
    int count = 0;

    void Start() override {
        for (Node& button : buttons) WhenPressed(button, [this, &button] { Light(button); });
        for (Node& cover : covers) WhenPressed(cover, [this, &cover] { Move(cover); });
        WhenShaken([this] {
            Play("bounce");
            GetNode().Shake(14);
            baby->SetFace("face-with-raised-eyebrow", 2);
        });
    }

    void Move(Node& cover) {
        Play("swish");
        cover.MoveXTo(-45, 0.3f);
    }

    void Light(Node& button) {
        Play("buttonClick");
        button.SetTouchable(false);
        button.SetColour("#ffd34d");
        if (++count == buttons.size()) Ride();
        else if (count == 1) Say(father, "Is that all?");
    }

    Routine Ride() {
        Win(3.4f);
        for (const char* floor : {"2", "3", "4"}) {
            Play("bell");
            display->SetText(floor);
            co_await Wait(0.6f);
        }
        Play("snore");
        father->SetPose("sit");
        father->SetFace("sleeping-face");
        father->SetMood("asleep");
        father->MoveBy({0, -60}, 0.4f);
    }
};
LEVEL(Level167);
