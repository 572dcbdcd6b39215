#include "game/levels/framework/TypeAnswer.h"

// The waiter doesn't add up his guests' fingers, he reads them: one and five are fifteen.
class Level9 : public TypeAnswer {
    PIECE(Node, keypad);
    PIECES(Label, numbers, 2);
    PIECES(Node, drinks, 15);
    PIECE(Person, waiter);

    void Solved() override { Win(Serve()); }

    Routine Serve() {
        keypad->Hide();
        numbers[1].SetText(answer);
        for (Node& drink : drinks) {
            Play("plop");
            drink.PopIn(0.2f);
            co_await Wait(0.1f);
        }
        Say(waiter, "Just give me a wave\nif you'd like more!");
    }
};
LEVEL(Level9);
