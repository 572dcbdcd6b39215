/*
 * Soldiers bring two legs and brooms one, and both go through Add, which keeps count equal to the
 * number of legs shown. A piece too many is refused before anything changes. The piece that makes
 * the count exactly four starts the winning routine.
 */
#include "game/levels/framework/Level.h"

// They climb in anyway, and their legs hang out: a horse needs exactly four.
class Level816 : public LevelBase {
    PIECE(Node, horse, gate, tail);
    PIECE(Label, slate);
    PIECE(Person, general, guard);
    PIECES(Node, soldiers, 3);
    PIECES(Node, brooms, 4);
    PIECES(Node, legs, 4);
    PICTURE(broomstick);
    int count = 0;

    void Start() override {
        WhenBrought(soldiers, horse, [&, this](Node& soldier) { Add(soldier, 2); });
        WhenBrought(brooms, horse, [&, this](Node& broom) { Add(broom, 1); });
    }

    void Add(Node& piece, int more) {
        // At three legs a broom still fits (3 + 1 = 4), but a soldier would make 5, so he is
        // refused and count stays 3.
        if (count + more > legs.size()) return Refuse(piece, general, "Have you ever seen a horse with five legs?");
        Play("knock");
        piece.Vanish();
        // count is itself the loop index: it starts at the first hidden leg and has reached the
        // new total when the loop ends.
        for (int last = count + more; count < last; count++) {
            if (more == 1) legs[count].SetPicture(broomstick);
            legs[count].Show();
        }
        slate->SetText(std::to_string(count));
        if (count == legs.size()) Win(GetUp());
        else if (count == 1) Say(guard, "Zzz ... A mushroom?");
        else if (count == 2) Say(guard, "Zzz ... A hen?");
        else Say(guard, "Zzz ... A stool?");
    }

    Routine GetUp() {
        co_await Wait(0.5f);
        Play("horse");
        co_await horse->MoveBy({0, 85}, 0.8f);
        for (Node& soldier : soldiers)
            if (soldier.IsShown()) soldier.Vanish(0.5f);
        tail->PopIn();
        co_await Wait(0.8f);
        guard->SetFace("grinning-face-with-big-eyes");
        Say(guard, "Oh, a horse!");
        Play("door");
        co_await gate->ScaleTo({1, 0.1f}, 1);
    }
};
LEVEL(Level816);
