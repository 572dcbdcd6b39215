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
