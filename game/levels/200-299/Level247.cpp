#include "game/levels/framework/Level.h"

// Fruit hangs on the tree until it is taken, and then falls wherever it is let go.
class Level247 : public LevelBase {
    PIECES(Node, baskets, 3);
    PIECES(Node, cherries, 3);
    PIECES(Node, lemons, 3);
    PIECES(Node, grapes, 3);
    int entries = 0;

    void Start() override {
        for (Pieces kind : {cherries, lemons, grapes})
            for (Node& fruit : kind) {
                Collider& shape = *fruit.Get<Collider>();
                shape.solid = false;
                WhenTaken(fruit, [&shape] { shape.solid = true; });
                for (Node& basket : baskets) WhenMeet(fruit, basket, [this] { Count(); });
            }
    }

    // A second after the last fruit has come into a basket.
    Routine Count() {
        int entry = ++entries;
        co_await Wait(1);
        if (entry != entries) co_return;
        for (Node& basket : baskets)
            if (!HoldsAllOfAKind(basket)) co_return;
        Win();
    }

    bool HoldsAllOfAKind(Node& basket) {
        for (Pieces kind : {cherries, lemons, grapes}) {
            int inside = 0;
            for (Node& fruit : kind) inside += fruit.Meets(basket);
            if (inside == kind.size()) return true;
        }
        return false;
    }
};
LEVEL(Level247);
