#include "game/levels/framework/Level.h"

// Everybody puts down the phone for the doorbell, and the line is free.
class Level20 : public LevelBase {
    PIECE(Label, question);
    PIECES(Node, blueButtons, 6);
    PIECE(Node, redButton);
    PIECES(Person, callers, 6);
    PIECE(Person, man);
    VALUE(std::string, own, finally);
    int count = 6;

    void Start() override {
        Ask(question, count);
        for (int i = 0; i < blueButtons.size(); i++) WhenTapped(blueButtons[i], [this, i] { Ring(i); });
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
        callers[flat].FadeOut(0.5f);
        Ask(question, --count);
        if (count) return;
        Win(1);
        man->SetFace("star-struck");
        Say(man, finally);
    }
};
LEVEL(Level20);
