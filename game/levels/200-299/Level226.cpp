#include "game/levels/framework/Level.h"

#include <algorithm>

// He isn't thinking, he's hungry: egg, chicken, ice cream, and then the bill.
class Level226 : public LevelBase {
    PIECES(Node, dishes, 4);             // as they stand on the trolley
    PIECES(Node, places, 4);
    PIECE(Node, table);
    PIECE(Person, philosopher);
    VALUE(std::vector<std::string>, tooEarly);
    const std::vector<int> menu = {1, 0, 2, 3};
    std::vector<int> served;

    void Start() override {
        for (int i = 0; i < dishes.size(); i++) {
            WhenTapped(dishes[i], [this, i] { Serve(i); });
            WhenBrought(dishes[i], table, [this, i] { Serve(i); });
        }
    }

    void Serve(int dish) {
        Play("glass");
        dishes[dish].SetTouchable(false);
        dishes[dish].MoveTo(places[int(served.size())], 0.4f);
        served.push_back(dish);
        if (served == menu) return void(Win(Eat()));
        if (served.size() == menu.size()) return Wrong(table, [this] { Reset(); });
        if (dish != menu[served.size() - 1]) Say(philosopher, tooEarly[size_t(dish)]);
    }

    void Reset() {
        served.clear();
        for (Node& dish : dishes) {
            dish.SetTouchable(true);
            dish.GoHome();
        }
    }

    Routine Eat() {
        philosopher->SetFace("face-savoring-food");
        for (int dish : {1, 0, 2}) {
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
