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
        WhenTapped(princesses, [this](int who) { Kiss(who, Next(who)); });
        for (int who = 0; who < princesses.size(); who++)
            for (Node& half : princes[size_t(who)])
                WhenBrought(*half.Parent(), princesses[who], [this, who, &half] { Kiss(who, &half); });
    }

    // None, when all her frogs are done.
    Node* Next(int who) {
        for (Node& half : princes[size_t(who)]) if (!half.IsShown()) return &half;
        return nullptr;
    }

    void Kiss(int who, Node* half) {
        Play("kiss");
        princesses[who].Punch(0.1f);
        if (half) half->Show();
        else Overdo(who);
        if (!Next(0) && !Next(1) && !Next(2) && !Next(3)) Win(Count());
    }

    // One kiss too many is the shop assistant's, and her princes are frogs again.
    void Overdo(int who) {
        greens[who % 2].Appear(1.5f);
        Say(assistant, "Not me! Now I'm turning green!");
        Play("frog");
        for (Node& half : princes[size_t(who)]) half.Hide();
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
