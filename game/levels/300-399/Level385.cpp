#include "game/levels/framework/Level.h"

#include <algorithm>

// Little cups come when a teapot is left alone on a shelf with just one other.
class Level385 : public LevelBase {
    PIECES(Node, dishes, 6);
    PIECES(Node, shelves, 2);            // the upper one, the lower one
    PIECE(Node, doors, cups);
    PIECE(Person, girl);
    static constexpr int teapot = 4, lifted = 20;
    std::vector<int> shelfOf = {0, 0, 0, 1, 1, 1};

    void Start() override {
        WhenDropped(dishes, [this](int i) { Put(i); });
    }

    void Put(int dish) {
        if (dishes[dish].FromHome() < lifted) return;
        Play("glass");
        float middle = (shelves[0].position.y + shelves[1].position.y) / 2 + 100;
        float height = dishes[dish].position.y;
        bool takenOut = dish != teapot && height < shelves[1].position.y - 50;      // and tidied away at the top
        shelfOf[dish] = height > middle || takenOut ? 0 : 1;
        for (int shelf : {0, 1}) Arrange(shelf);
        if (std::ranges::count(shelfOf, shelfOf[teapot]) == 2) Win(LeaveAlone());
        else Disturb(dish);
    }

    // Whoever else stands on her shelf is still watching.
    Routine Disturb(int moved) {
        for (int i = 0; i < dishes.size(); i++) {
            if (i == teapot || i == moved || shelfOf[i] != shelfOf[teapot]) continue;
            dishes[i].Shake(8);
            Say(dishes[i], "Ahem!");
        }
        co_await Wait(1.4f);
        if (!IsOver()) Say(dishes[teapot], "Not while somebody's watching!");
    }

    // Side by side, in the order in which they stand.
    void Arrange(int shelf) {
        std::vector<Node*> row;
        for (int i = 0; i < dishes.size(); i++)
            if (shelfOf[i] == shelf) row.push_back(&dishes[i]);
        std::ranges::sort(row, {}, [](const Node* dish) { return dish->position.x; });
        float width = shelves[shelf].size.x, step = width / float(row.size());
        for (size_t i = 0; i < row.size(); i++) {
            row[i]->SetHome({(float(i) + 0.5f) * step - width / 2, shelves[shelf].position.y + 15 + row[i]->size.y / 2});
            row[i]->MoveTo(row[i]->Home(), 0.25f);
        }
    }

    Routine LeaveAlone() {
        co_await Wait(0.4f);
        Play("door");
        doors->ToFront();
        doors->Show();
        girl->SetFace("face-with-raised-eyebrow");
        co_await Wait(1);
        Play("kiss");
        doors->Shake(8);
        co_await Wait(1);
        Play("babyCry");
        doors->Hide();
        cups->Show();
        girl->SetFace("star-struck");
    }
};
LEVEL(Level385);
