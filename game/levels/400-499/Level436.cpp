#include "game/levels/framework/Level.h"

// Two of the three monkeys are wise. The third one is chewing.
class Level436 : public LevelBase {
    PIECE(Node, a, b, c, cheeks, gorilla);

    void Start() override {
        WhenTapped(a, [this] { Accuse(a, "Who put that there?"); });
        WhenTapped(b, [this] { Accuse(b, "Pardon?"); });
        WhenTapped(c, [this] { Win(Confess()); });
        WhenSwiped(c, [this] { Win(Confess()); });
    }

    void Accuse(Node& monkey, const char* answer) {
        Res(1.8f);
        Play("monkey");
        monkey.JumpTo(monkey.position, 60, 0.4f);
        Say(monkey, answer);
    }

    Routine Confess() {
        Play("monkey");
        c->ReplaceWith(cheeks);
        gorilla->SetMood("angry");
        co_await cheeks->JumpTo(cheeks->position, 60, 0.4f);
        co_await Wait(0.4f);
        Play("burp");
        Say(cheeks, "Burp.");
    }
};
LEVEL(Level436);
