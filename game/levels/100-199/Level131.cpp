#include "game/levels/framework/Level.h"

// The sign on the roof has lost its last letter, and the dog has found it. The question has one to spare.
class Level131 : public LevelBase {
    PIECE(Node, chewed, spare, roof);
    PIECE(Label, gap);
    PIECES(Person, people, 3);
    PIECE(Person, driver);

    void Start() override {
        WhenBrought(Pieces{chewed, spare}, Pieces{gap, roof}, [this](Node& letter) { Place(letter); });
    }

    void Place(Node& letter) {
        Win();
        Play("snap");
        letter.Hide();
        gap->letters.a = 1;
        gap->Punch(0.2f);
        driver->SetPose("cheer");
        for (Person& one : people) {
            one.SetFace("star-struck");
            one.SetPose("wave");
        }
    }
};
LEVEL(Level131);
