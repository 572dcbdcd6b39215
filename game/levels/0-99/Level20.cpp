#include "game/levels/framework/Level.h"

// Everybody puts down the phone for the doorbell, and the line is free.
class Level20 : public LevelBase {
    PIECE(Label, question);
    PIECES(Node, blueButtons, 6);
    PIECES(Node, handset, 7);                       // the last one is his own
    PIECE(Node, redButton, door);
    PIECES(Person, callers, 6);
    PIECE(Person, man);
    VALUE(std::string, own, finally);
    VALUE(std::vector<std::string>, arrivals);            // what they say at the door, one after the other
    int count = 6;

    void Start() override {
        Ask(question, count);
        WhenTapped(question, [this] { Say(handset[6], "You're holding beautifully. Please continue to hold."); });
        WhenTapped(blueButtons, [this](int i) { Ring(i); });
        WhenTapped(redButton, [this] {
            Play("buttonClick");
            Say(man, own);
        });
    }

    void Ring(int flat) {
        Play("buttonClick");
        Play("bell");
        blueButtons[flat].SetColour("#7d8aa5");
        blueButtons[flat].SetTouchable(false);
        callers[flat].SetFace("astonished-face");
        handset[flat].Hide();
        Teach(callers[flat], "tap", arrivals.front());
        callers[flat].ToFront();
        callers[flat].ScaleTo(0.55f, 0.6f);
        callers[flat].MoveTo(door->position + Vec2{flat % 2 ? 36.f : -36.f, 60 - 62.f * float(flat / 2)}, 0.6f);
        Ask(question, --count);
        if (count) return Say(callers[flat], arrivals[arrivals.size() - count]);
        Win(1);
        man->SetFace("star-struck");
        Say(man, finally);
    }
};
LEVEL(Level20);
