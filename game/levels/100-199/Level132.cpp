#include "game/levels/framework/Level.h"

#include <algorithm>

// His nose is blocked, but the tulips had to stand beside the cheeses all day.
class Level132 : public LevelBase {
    PIECES(Node, cheeses, 4);            // in the right order: tiny, yellow, huge, green
    PIECES(Node, numbers, 4);
    PIECE(Node, submit);
    PIECE(Person, judge);
    VALUE(std::string, no, more);
    std::vector<int> chosen;

    void Start() override {
        for (int i = 0; i < cheeses.size(); i++) WhenClicked(cheeses[i], [this, i] { Choose(i); });
        WhenClicked(submit, [this] { Judge(); });
    }

    void Choose(int cheese) {
        if (std::ranges::count(chosen, cheese)) return;
        Play("buttonClick");
        Node& number = numbers[int(chosen.size())];
        number.SetPlace(cheeses[cheese].Place() + Vec2{0, -86});
        number.PopIn();
        chosen.push_back(cheese);
    }

    void Judge() {
        Play("bell");
        if (chosen == std::vector{0, 1, 2, 3}) {
            judge->SetFace("nauseated-face");
            return Win(1);
        }
        Say(judge, int(chosen.size()) < cheeses.size() ? more : no);
        for (Node& number : numbers) number.Hide();
        chosen.clear();
        Wrong();
    }
};
LEVEL(Level132);
