#include "game/levels/framework/Level.h"

// A riddle for the keypad: what stands in "entry" has to be the scene's "answer".
class TypeAnswer : public LevelBase {
    PIECE(Label, entry);
    PIECE(Node, submit);
    VALUE(std::string, answer);

    void Start() override {
        WhenClicked(submit, [this] {
            if (entry->Text() == answer) Win();
            else Wrong(entry);
        });
    }
};
LEVEL(TypeAnswer);
