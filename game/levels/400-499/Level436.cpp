#include "game/levels/framework/Level.h"

// Two of the three monkeys are wise. The third one is chewing.
class Level436 : public LevelBase {
    PIECE(Node, a, b, c, cheeks, gorilla);

    void Start() override {
        WhenClicked(a, [this] { Accuse(a, "Who put that there?"); });
        WhenClicked(b, [this] { Accuse(b, "Pardon?"); });
        WhenClicked(c, [this] { Confess(); });
        WhenSwiped(c, [this] { Confess(); });
    }

    void Accuse(Node& monkey, const char* answer) {
        Res(1.8f);
        Play("monkey");
        monkey.JumpTo(monkey.position, 60, 0.4f);
        Say(monkey, answer);
    }

    Routine Confess() {
        Win(2.2f);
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
