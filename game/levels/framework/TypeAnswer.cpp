/*
 * Checks the entry on submit: a match solves the level, an empty entry may be accepted by
 * LetAnswer, and all else is rejected first and then handed to Missed, which falls back to the
 * answer "typed".
 */
#include "game/levels/framework/TypeAnswer.h"

void TypeAnswer::Start() {
    WhenClicked(submit, [this] {
        Play("buttonClick");
        if (entry->Text() == answer) return Solved();
        if (entry->Text().empty() && LetAnswer("")) return;
        Reject();
        Missed(entry->Text());
    });
}

void TypeAnswer::Missed(const std::string& typed) {
    if (!LetAnswer(typed)) LetAnswer("typed");
}
LEVEL(TypeAnswer);
