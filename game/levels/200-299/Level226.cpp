#include "game/levels/framework/Level.h"

// He isn't thinking, he's hungry: egg, chicken, ice cream, and then the bill.
class Level226 : public LevelBase {
    PIECES(Node, dishes, 4);             // as they want to be served
    PIECES(Node, places, 4);
    PIECE(Node, table);
    PIECE(Person, philosopher);
    VALUE(std::vector<std::string>, tooEarly, next);
    int served = 0;

    void Start() override {
        for (int i = 0; i < dishes.size(); i++) {
            WhenTapped(dishes[i], [this, i] { Serve(i); });
            WhenBrought(dishes[i], Pieces{table, philosopher}, [this, i] { Serve(i); });
        }
    }

    void Serve(int dish) {
        if (dish != served) return SendBack(dish);
        Play("glass");
        dishes[dish].SetTouchable(false);
        dishes[dish].MoveTo(places[served], 0.4f);
        if (++served == dishes.size()) Win(Eat());
        else Say(philosopher, next[size_t(dish)]);
    }

    // A meal in the wrong order begins anew.
    void SendBack(int dish) {
        Refuse(dishes[dish], philosopher, tooEarly[size_t(dish) - 1]);
        while (served > 0) {
            dishes[--served].SetTouchable(true);
            dishes[served].GoHome();
        }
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
