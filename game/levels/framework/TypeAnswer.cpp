#include "game/levels/framework/TypeAnswer.h"

void TypeAnswer::Start() {
    WhenClicked(submit, [this] {
        Play("buttonClick");
        if (entry->Text().empty()) return;
        if (entry->Text() == answer) return Solved();
        Wrong(entry);
        if (!LetAnswer(entry->Text())) LetAnswer("typed");
    });
}
LEVEL(TypeAnswer);
