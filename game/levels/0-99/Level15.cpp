#include "game/levels/framework/TypeAnswer.h"

// He ordered three cheeses, and so did the echo. Twice.
class Level15 : public TypeAnswer {
    PIECE(Node, cheeses);
    PIECE(Person, maker);

    void Start() override {
        TypeAnswer::Start();
        WhenClicked(submit, [this] {
            if (entry->Text() == "3") Say(maker, "And the other two gentlemen?");
            if (entry->Text() == "6") Say(maker, "So one of you three isn't hungry?");
        });
    }

    void Solved() override {
        Win(1);
        Play("steps");
        cheeses->PopIn();
        maker->SetFace("hot-face");
    }
};
LEVEL(Level15);
