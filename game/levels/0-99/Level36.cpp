#include "game/levels/framework/TypeAnswer.h"

// Robots count with 0 and 1 alone, so a table for two is a table for 10.
class Level36 : public TypeAnswer {
    PIECE(Node, waiter, bill, table);
    PIECES(Person, couple, 2);

    void Start() override {
        TypeAnswer::Start();
        WhenTurned(Device::Pose::UpsideDown, [this] {
            if (bill->IsShown()) return;
            Play("paper");
            bill->PopIn();
        });
    }

    void Solved() override {
        Win(3);
        Say(waiter, "A table for 10!");
        bill->Hide();
        table->PopIn();
        for (Person& one : couple) one.SetFace("fearful-face");
    }
};
LEVEL(Level36);
