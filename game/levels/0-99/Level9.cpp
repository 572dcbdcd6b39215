#include "game/levels/framework/Level.h"

// Each hand is a digit: one finger and five fingers make 15.
class Level9 : public LevelBase {
    PIECE(Label, entry);
    PIECE(Node, submit);

    void Start() override {
        WhenClicked(submit, [this] {
            if (entry->Text() == "15") Win();
            else Wrong(entry);
        });
    }
};
LEVEL(Level9);
