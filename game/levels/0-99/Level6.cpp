#include "game/levels/framework/Level.h"

#include <algorithm>

// However large it is drawn, a mouse is lighter than an elephant. And a tree doesn't queue.
class Level6 : public LevelBase {
    PIECE(Node, submit);
    PIECES(Node, figures, 4);        // mouse, lion, elephant, tree
    PIECES(Label, numbers, 4);       // one on each
    enum { Mouse, Lion, Elephant, Tree };
    std::vector<int> queue;

    void Start() override {
        for (int i = 0; i < figures.size(); i++) WhenTapped(figures[i], [this, i] { Join(i); });
        WhenTapped(submit, [this] { Weigh(); });
    }

    // A second tap sends it away again, and the others close up.
    void Join(int i) {
        Play("buttonClick");
        if (std::erase(queue, i)) {
            numbers[i].Hide();
        } else {
            queue.push_back(i);
            numbers[i].PopIn();
        }
        for (size_t place = 0; place < queue.size(); place++) numbers[queue[place]].SetText(std::to_string(place + 1));
    }

    void Weigh() {
        for (Label& number : numbers) number.Hide();
        if (queue != std::vector<int>{Mouse, Lion, Elephant}) {
            Complain();
            queue.clear();
            return Wrong(submit);
        }
        figures[Mouse].ScaleTo(0.25f, 1);
        figures[Elephant].ScaleTo(2.5f, 1);
        Win(1);
    }

    void Complain() {
        auto isIn = [this](int figure) { return std::ranges::find(queue, figure) != queue.end(); };
        if (isIn(Tree)) return Say(figures[Tree], "Me? I've been standing here for ninety years!");
        for (int animal : {Mouse, Lion, Elephant})
            if (!isIn(animal)) return Say(figures[animal], "And me?");
        if (queue.front() == Mouse) Say(figures[Elephant], "How kind! But I'm five tonnes.");
        else Say(figures[Mouse], "I'm not heavy!\nI'm just drawn that way.");
    }
};
LEVEL(Level6);
