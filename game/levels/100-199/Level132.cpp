#include "game/levels/framework/Level.h"
#include "game/levels/framework/Numbering.h"

// His nose is blocked, but the tulips had to stand beside the cheeses all day.
class Level132 : public LevelBase {
    PIECES(Node, cheeses, 4);            // in the right order: tiny, yellow, huge, green
    PIECES(Node, numbers, 4);
    PIECE(Node, submit);
    PIECE(Person, judge);
    VALUE(std::string, no, more);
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
        std::vector<int> order = chosen.Order();
        if (int(order.size()) < cheeses.size()) return Say(judge, more);
        chosen.Clear();
        if (order == std::vector{0, 1, 2, 3}) {
            Win(Sniff());
            return;
        }
        Say(judge, no);
        Wrong();
    }

    Routine Sniff() {
        judge->SetFace("relieved-face");
        Say(judge, "My nose is free! I can smell ag...");
        co_await Wait(1.6f);
        judge->SetFace("nauseated-face");
        co_await judge->TurnTo(90, 0.5f);
        Play("hit");
    }
};
LEVEL(Level132);
