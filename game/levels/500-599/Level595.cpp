#include "game/levels/framework/TypeAnswer.h"

// Teachers pick the one who hopes that they won't.
class Level595 : public TypeAnswer {
    PIECE(Person, teacher);
    PIECE(Node, six, seat);

    void Start() override {
        TypeAnswer::Start();
        Watch();
    }

    // Whoever is pulled up is picked. The keys come after the level's own start.
    Routine Watch() {
        co_await Wait(0);
        WhenSwiped(*GetNode().Find(answer), "up", [this] { Win(Ask()); });
    }

    void Solved() override { Win(Ask()); }

    Routine Ask() {
        Say(teacher, "What's three times two?");
        co_await Wait(1.8f);
        Play("ouch");
        six->MoveBy({0, 30}, 0.3f);
        seat->ColourTo("#f7a3a3", 0.4f);
        Say(six, "Er ... me?");
    }
};
LEVEL(Level595);
