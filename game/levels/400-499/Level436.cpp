#include "game/levels/framework/Level.h"

// Two of the three monkeys are wise. The third one is chewing.
class Level436 : public LevelBase {
    PIECE(Node, a, b, c, cheeks, gorilla);

    void Start() override {
        WhenTapped(a, [this] { Slip(Accuse(a, "Who put that there?")); });
        WhenTapped(b, [this] { Slip(Accuse(b, "Pardon?")); });
        WhenTapped(c, [this] { Win(Confess()); });
        WhenSwiped(c, [this] { Win(Confess()); });
    }

    Routine Accuse(Node& monkey, const char* answer) {
        Play("monkey");
        Say(monkey, answer);
        co_await monkey.JumpTo(monkey.position, 60, 0.4f);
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
