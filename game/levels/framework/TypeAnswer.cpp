#include "game/levels/framework/TypeAnswer.h"

void TypeAnswer::Start() {
    WhenClicked(submit, [this] {
        Play("buttonClick");
        if (entry->Text() == answer) Solved();
        else Wrong(entry);
    });
}
LEVEL(TypeAnswer);
