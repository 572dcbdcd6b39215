#include "game/levels/framework/Level.h"

#include <algorithm>

// One came in summer, one in autumn, one just now. And the skeleton isn't a patient.
class Level6 : public LevelBase {
    PIECE(Node, submit);
    PIECE(Person, doctor);
    PIECES(Node, figures, 4);        // in swimming trunks, with an umbrella, with a woolly hat, and the skeleton
    PIECES(Label, numbers, 4);       // one on each
    enum { Summer, Autumn, Winter, Skeleton };
    std::vector<int> queue;

    void Start() override {
        WhenTapped(figures, [this](int i) { Join(i); });
        WhenTapped(submit, [this] { CallIn(); });
    }

    // A second tap sends them away again, and the others close up.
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

    void CallIn() {
        for (Label& number : numbers) number.Hide();
        if (queue == std::vector<int>{Summer, Autumn, Winter}) return Win(Examine());
        Complain();
        queue.clear();
        Wrong(submit);
    }

    void Complain() {
        auto isIn = [this](int figure) { return std::ranges::find(queue, figure) != queue.end(); };
        if (isIn(Skeleton)) return Say(figures[Skeleton], "Me? I work here.");
        for (int patient : {Summer, Autumn, Winter})
            if (!isIn(patient)) return Say(figures[patient], "And me?");
        if (queue.front() == Summer) Say(figures[Winter], "After you! I've only just come in.");
        else Say(figures[Summer], "When I sat down, the pool was open!");
    }

    Routine Examine() {
        Say(doctor, "So, what's the trouble?");
        co_await Wait(1.8f);
        Say(figures[Summer], "It was sunburn. Now it's frostbite.");
    }
};
LEVEL(Level6);
