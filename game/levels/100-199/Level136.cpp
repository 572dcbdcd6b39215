/*
 * A wrong answer shakes the baby and then takes the base class's usual course. The right one wins,
 * and flies as a letter into the question.
 */
#include "game/levels/framework/TypeAnswer.h"

#include "game/levels/framework/Level.h"

// It has bitten a letter off the question.
class Level136 : public TypeAnswer {
    PIECE(Label, question, letter);
    PIECE(Node, baby);
    PIECES(Node, cheeks, 2);
    PIECE(Person, head);
    VALUE(std::string, whole);

    void Missed(const std::string& typed) override {
        baby->Shake(12);
        TypeAnswer::Missed(typed);
    }

    void Solved() override {
        Win(2);
        Play("burp");
        for (Node& cheek : cheeks) cheek.Hide();
        head->SetFace("grinning-face-with-smiling-eyes");
        letter->SetText(answer);
        letter->Show();
        // The full text waits until the letter has landed, and the letter hides first, so it isn't
        // seen twice.
        letter->MoveTo(question, 0.8f).Then([this] {
            Play("plop");
            letter->Hide();
            question->SetText(whole);
            question->Punch(0.1f);
        });
    }
};
LEVEL(Level136);
