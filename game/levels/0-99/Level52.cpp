/*
 * The soup starts with two portions of heat, and Cool takes one away for the snow, the window or a
 * bathing penguin. Taste decides by what is left: at 0 it wins with Enjoy, above that he burns his
 * tongue and the soup goes home.
 */
#include "game/levels/framework/Level.h"

// What is too hot for his tongue is just right for cold feet, and they are the best ice cubes there are.
class Level52 : public LevelBase {
    PIECE(Node, soup, bather, window, thawed, snow);
    PIECES(Node, steam, 2);
    PIECES(Node, penguins, 2);
    PIECES(Node, warmFeet, 2);
    PIECE(Person, man);
    int hot = 2;

    void Start() override {
        WhenBrought(soup, penguins, [this](int i) { Bathe(i); });
        WhenBrought(soup, snow, [this] { Cool(); });
        WhenBrought(soup, window, [this] {
            thawed->PopIn();
            Cool();
        });
        WhenBrought(soup, man, [this] { Taste(); });
        WhenTapped(Pieces{soup, man}, [this] { Taste(); });
    }

    void Cool() {
        Play("sizzle");
        // The count is also the index: 2 becomes 1 and fades steam[1], then 1 becomes 0 and fades
        // steam[0]. Without the check a third cooling would reach for steam[-1].
        if (hot > 0) steam[--hot].FadeOut(0.5f);
        if (hot == 0) man->SetFace("hushed-face");
    }

    Routine Bathe(int who) {
        // The lock lives as long as the routine, so it spans the whole bath.
        Lock lock(soup, man, penguins[0], penguins[1]);
        SendHome(penguins[who]);
        penguins[who].Hide();
        SendHome(soup);
        bather->PopIn();
        Cool();
        Say(bather, "Aaah!");
        co_await Wait(1.5f);
        bather->Hide();
        warmFeet[who].Show();
        penguins[who].PopIn();
        if (hot == 0) Say(man, "It's stopped steaming!");
    }

    void Taste() {
        SendHome(soup);
        if (hot == 0) {
            Win(Enjoy());
            return;
        }
        Play("sizzle");
        man->SetFace("hot-face", 2);
        Say(man, "Ouch!");
    }

    Routine Enjoy() {
        Play("swallow");
        man->SetFace("face-savoring-food");
        Say(man, "Delicious! What's in it?");
        co_await Wait(2);
        Play("whistle");
        for (Node& penguin : penguins) penguin.TurnTo(14, 0.4f);
    }
};
LEVEL(Level52);
