/*
 * Swaps the plus between man and woman for the equals sign, and that wins. Read slides equals in,
 * throws plus away and gives him two of the baskets; a basket brought to him by hand is refused.
 */
#include "game/levels/framework/Level.h"

// Man equals woman, once the sign between them is right.
class Level521 : public LevelBase {
    PIECE(Node, plus, equals);
    PIECES(Node, baskets, 4);
    PIECES(Node, hands, 2);                      // his
    PIECE(Person, man, woman);

    void Start() override {
        WhenBrought(equals, plus, [this] { Win(Read()); });
        WhenBrought(baskets, man, [this](Node& basket) { Refuse(basket, man, "Lovely! But they look better on you."); });
    }

    Routine Read() {
        // The gap to fill is where plus belongs, wherever it has got to by now.
        Vec2 place = plus->Home();
        Play("snap");
        equals->MoveTo(place, 0.25f);
        plus->TurnBy(-200, 0.8f);
        co_await plus->MoveBy({60, -500}, 0.8f, Ease::InQuad);
        plus->Hide();
        man->SetFace("face-with-raised-eyebrow");
        Say(man, "Man ... equals ... woman?");
        co_await Wait(2);
        Play("swish");
        for (int i : {0, 1}) baskets[i].SeatOn(hands[i], 0.6f);
        co_await Wait(0.6f);
        man->SetFace("grimacing-face");
        woman->SetFace("relieved-face");
    }
};
LEVEL(Level521);
