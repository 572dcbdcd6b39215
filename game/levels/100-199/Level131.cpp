#include "game/levels/framework/Level.h"

// The sign on the roof has lost its last letter, and the dog has found it.
class Level131 : public LevelBase {
    PIECE(Node, stick, questionI, roof, gap, letter);
    PIECES(Person, people, 3);
    PIECE(Person, driver);

    void Start() override {
        WhenBrought(Pieces{stick, questionI}, Pieces{gap, roof}, [this](Node& i) { Place(i); });
    }

    void Place(Node& placed) {
        Win();
        Play("snap");
        placed.Hide();
        letter->PopIn();
        driver->SetPose("cheer");
        for (Person& one : people) {
            one.SetFace("star-struck");
            one.SetPose("wave");
        }
    }
};
LEVEL(Level131);
