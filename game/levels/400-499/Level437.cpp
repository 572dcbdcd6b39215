#include "game/levels/framework/Level.h"

// Nobody eats an egg with hair on it, and a sea urchin is a hairdo.
class Level437 : public LevelBase {
    PIECE(Node, man, urchin, crown, eyes, sore, tears, shark);

    void Start() override {
        WhenBrought(urchin, man, [this] { Win(Comb()); });
    }

    Routine Comb() {
        Play("ouch");
        urchin->ToFront();
        urchin->SeatOn(crown, 0.15f);
        eyes->ReplaceWith(sore);
        tears->Show();
        co_await Wait(0.5f);
        Play("burp");
        Say(shark, yuck);
        shark->MoveBy({500, 0}, 1);
    }
    VALUE(std::string, yuck);
};
LEVEL(Level437);
