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

    void Start() override {
        princes = {upperLeft, upperRight, lowerLeft, lowerRight};
        for (int who = 0; who < princesses.size(); who++) {
            WhenPressed(princesses[who], [this, who] { Court(who); });
            for (Node& half : princes[size_t(who)])
                WhenBrought(*half.Parent(), princesses[who], [this, who, &half] { Kiss(who, half); });
        }
    }

    // Whom she kisses next: when all her frogs are done, it's the shop assistant.
    Node& Next(int who) {
        for (Node& half : princes[size_t(who)]) if (!half.IsShown()) return half;
        return greens[who % 2];
    }

    bool IsDone(int who) { return &Next(who) == &greens[who % 2] && !greens[who % 2].IsShown(); }

    Routine Court(int who) {
        do {
            Kiss(who, Next(who));
            co_await Wait(0.4f);
        } while (princesses[who].IsHeld() && !IsDone(who) && !IsOver());
    }

    void Kiss(int who, Node& half) {
        Play("kiss");
        princesses[who].Punch(0.1f);
        Node& green = greens[who % 2];
        if (&half != &green) half.Show();
        else {
            green.SetShown(!green.IsShown());
            Say(assistant, green.IsShown() ? "Not me! Now I'm turning green!" : "Phew! That's better.");
        }
        if (IsDone(0) && IsDone(1) && IsDone(2) && IsDone(3)) Win(Count());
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
