#include "game/levels/framework/Level.h"
#include "game/levels/framework/Numbering.h"

#include <algorithm>

// One came in summer, one in autumn, one just now. And the skeleton isn't a patient.
class Level6 : public LevelBase {
    PIECE(Node, submit);
    PIECE(Person, doctor);
    PIECES(Node, figures, 4);        // in swimming trunks, with an umbrella, with a woolly hat, and the skeleton
    PIECES(Node, numbers, 4);
    enum { Summer, Autumn, Winter, Skeleton };
    Numbering queue{numbers};

    void Start() override {
        WhenTapped(figures, [this](int i) {
            Play("buttonClick");
            queue.Add(i, figures[i]);
        });
        WhenTapped(submit, [this] { CallIn(); });
    }

    void CallIn() {
        if (queue.Order() == std::vector<int>{Summer, Autumn, Winter}) return Win(Examine());
        Complain();
        queue.Clear();
        Wrong(submit);
    }

    void Complain() {
        auto isIn = [this](int figure) { return std::ranges::count(queue.Order(), figure) > 0; };
        if (isIn(Skeleton)) return Say(figures[Skeleton], "Me? I work here.");
        for (int patient : {Summer, Autumn, Winter})
            if (!isIn(patient)) return Say(figures[patient], "What about me?");
        if (queue.Order().front() == Summer) Say(figures[Winter], "After you! I've only just come in.");
        else Say(figures[Summer], "When I sat down, the pool was open!");
    }

    Routine Examine() {
        queue.Clear();
        Say(doctor, "What seems to be the trouble?");
        co_await Wait(1.8f);
        Say(figures[Summer], "It was sunburn. Now it's frostbite.");
    }
};
LEVEL(Level6);
