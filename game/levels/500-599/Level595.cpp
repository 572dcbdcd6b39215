#include "game/levels/framework/TypeAnswer.h"

// Teachers pick the one who hopes that they won't.
class Level595 : public TypeAnswer {
    PIECE(Person, teacher);
    PIECE(Node, six);

    void Solved() override { Win(Ask()); }

    Routine Ask() {
        Say(teacher, "What's three times two?");
        co_await Wait(1.8f);
        Play("ouch");
        six->MoveBy({0, 26}, 0.3f);
        six->ColourTo("#f7a3a3", 0.4f);
        Say(six, "Er ... me?");
    }
};
LEVEL(Level595);
