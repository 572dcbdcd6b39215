#include "game/levels/framework/Level.h"

// However large it is drawn, a mouse is lighter than an elephant. And a tree doesn't queue.
class Level6 : public LevelBase {
    PIECE(Node, submit);
    PIECES(Node, figures, 4);        // mouse, lion, elephant, tree
    PIECES(Label, numbers, 4);       // one on each
    std::vector<int> queue;

    void Start() override {
        for (int i = 0; i < figures.size(); i++) WhenTapped(figures[i], [this, i] { Join(i); });
        WhenTapped(submit, [this] { Weigh(); });
    }

    void Join(int i) {
        if (numbers[i].IsShown()) return;
        Play("buttonClick");
        queue.push_back(i);
        numbers[i].SetText(std::to_string(queue.size()));
        numbers[i].PopIn();
    }

    void Weigh() {
        for (Label& number : numbers) number.Hide();
        if (queue != std::vector{0, 1, 2}) {
            queue.clear();
            return Wrong();
        }
        figures[0].ScaleTo(0.25f, 1);
        figures[2].ScaleTo(2.5f, 1);
        Win(1);
    }
};
LEVEL(Level6);
