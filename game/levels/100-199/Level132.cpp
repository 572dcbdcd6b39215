#include "game/levels/framework/Level.h"
#include "game/levels/framework/Numbering.h"

// His nose is blocked, but the tulips had to stand beside the cheeses all day.
class Level132 : public LevelBase {
    PIECES(Node, cheeses, 4);            // in the right order: tiny, yellow, huge, green
    PIECES(Node, numbers, 4);
    PIECE(Node, submit);
    PIECE(Person, judge);
    Numbering chosen{numbers};

    void Start() override {
        WhenTapped(cheeses, [this](int i) { Choose(i); });
        WhenTapped(submit, [this] { Judge(); });
    }

    void Choose(int cheese) {
        Play("buttonClick");
        chosen.Add(cheese, cheeses[cheese]);
    }

    void Judge() {
        Play("bell");
        bool isRight = chosen.Order() == std::vector{0, 1, 2, 3};
        chosen.Clear();
        if (isRight) return Win(Sniff());
        Say(judge, "Are you sure? I can't smell a thing.");
        Wrong();
    }

    Routine Sniff() {
        judge->SetFace("relieved-face");
        Say(judge, "My nose has cleared! I can smell ag...");
        co_await Wait(1.6f);
        judge->SetFace("nauseated-face");
        co_await judge->TurnTo(90, 0.5f);
        Play("hit");
    }
};
LEVEL(Level132);
