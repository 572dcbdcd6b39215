#include "game/levels/framework/Level.h"

// Those aren't commas between the words, those are worms.
class Level127 : public LevelBase {
    PIECES(Node, fish, 4);
    PIECES(Node, commas, 4);
    std::vector<Node*> fed;

    void Start() override {
        for (Node& comma : commas)
            for (Node& one : fish) WhenBrought(comma, one, [this, &comma, &one] { Feed(comma, one); });
    }

    void Feed(Node& worm, Node& one) {
        for (Node* full : fed)
            if (full == &one) {
                SendHome(worm);
                return Wrong(one);
            }
        Play("swallow");
        worm.Vanish();
        one.Punch(0.2f);
        fed.push_back(&one);
        if (int(fed.size()) == fish.size()) Win(0.5f);
    }
};
LEVEL(Level127);
