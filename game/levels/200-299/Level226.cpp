#include "game/levels/framework/Level.h"

#include <algorithm>

// He isn't thinking, he's hungry: egg, chicken, ice cream, and then the bill.
class Level226 : public LevelBase {
    PIECES(Node, dishes, 4);             // as they want to be served
    PIECES(Node, places, 4);
    PIECE(Node, table);
    PIECE(Person, philosopher);
    VALUE(std::vector<std::string>, tooEarly, next);
    std::vector<int> served;

    void Start() override {
        WhenTapped(dishes, [this](int dish) { Serve(dish); });
        WhenBrought(dishes, Pieces{table, philosopher}, [this](int dish) { Serve(dish); });
    }

    // He eats in any order, but only one is right.
    void Serve(int dish) {
        Play("glass");
        dishes[dish].SetTouchable(false);
        int turn = int(served.size());
        dishes[dish].MoveTo(places[turn], 0.4f);
        served.push_back(dish);
        if (turn < dishes.size() - 1) return Say(philosopher, dish > turn ? tooEarly[dish - 1] : next[turn]);
        if (std::ranges::is_sorted(served)) return Win(Eat());
        Say(philosopher, "Now my tummy is back to front!");
        Res();
    }

    Routine Eat() {
        philosopher->SetFace("face-savoring-food");
        for (int dish : {0, 1, 2}) {
            co_await Wait(0.6f);
            Play("eat");
            dishes[dish].Vanish();
        }
        co_await Wait(0.5f);
        Play("burp");
        philosopher->SetFace("thinking-face");
        philosopher->SetPose("think");
        Say(philosopher, "Hmmm ...");
    }
};
LEVEL(Level226);
