#include "game/levels/framework/Level.h"

// One kiss turns the half of a frog that is turned to her. So he needs two princesses, one on each side.
class Level770 : public LevelBase {
    PIECES(Node, upperLeft, 5);              // what each princess makes of the frogs next to her
    PIECES(Node, upperRight, 3);
    PIECES(Node, lowerLeft, 7);
    PIECES(Node, lowerRight, 5);
    PIECES(Person, princesses, 4);
    PIECES(Node, greens, 2);
    PIECE(Person, assistant);
    std::vector<Refs<Node>> princes;
    std::vector<int> kisses = {0, 0, 0, 0};

    void Start() override {
        princes = {upperLeft, upperRight, lowerLeft, lowerRight};
        for (int who = 0; who < princesses.size(); who++) WhenPressed(princesses[who], [this, who] { Court(who); });
    }

    int Missing(int who) { return princes[size_t(who)].size() - kisses[size_t(who)]; }

    Routine Court(int who) {
        do {
            Kiss(who);
            co_await Wait(0.4f);
        } while (princesses[who].IsHeld() && Missing(who) != 0 && !IsOver());
    }

    void Kiss(int who) {
        int& count = kisses[size_t(who)];
        count = (count + 1) % 10;
        Play("kiss");
        princesses[who].Punch(0.1f);
        for (int i = 0; i < princes[size_t(who)].size(); i++) princes[size_t(who)][i].SetShown(i < count);
        for (int side : {0, 1}) greens[side].SetShown(Missing(side) < 0 || Missing(side + 2) < 0);
        if (Missing(who) == -1) Say(assistant, "Not me! Now I'm turning green!");
        if (count == 0) Say(assistant, "Phew! All frogs again, on this side.");
        if (Missing(0) == 0 && Missing(1) == 0 && Missing(2) == 0 && Missing(3) == 0) Win(Count());
    }

    Routine Count() {
        co_await Wait(0.6f);
        Play("tada");
        for (Person& princess : princesses) princess.SetFace("smiling-face-with-heart-eyes");
        co_await Wait(1.5f);
        for (Person& princess : princesses) princess.SetFace("thinking-face");
        Say(assistant, "Ten princes. And one, two, three, four ... oh.");
    }
};
LEVEL(Level770);
