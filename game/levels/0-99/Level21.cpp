#include "game/levels/framework/TypeAnswer.h"

// Rosa is a cow: she comes when she is called, and her number is on her ear.
class Level21 : public TypeAnswer {
    PIECES(Node, cows, 3);
    PIECES(Node, ears, 3);
    PIECE(Person, farmer);
    PIECE(Node, door);
    VALUE(std::string, rosa, moo);

    void Start() override {
        TypeAnswer::Start();
        WhenTapped(farmer, [this] { Call(); });
        WhenTapped(ears, [this](Node& ear) { Lift(ear); });
    }

    Routine Call() {
        Lock lock(farmer);
        Say(farmer, rosa);
        co_await Wait(0.8f);
        Play("cow");
        cows[1].Nudge({0, 36});
        Lift(ears[1]);
        Say(cows[1], moo);
    }

    void Lift(Node& ear) {
        Play("swish");
        ear.TurnTo(100, 0.2f).Then([this, &ear] { ear.TurnTo(0, 0.4f).After(2.5f); });
    }

    void Solved() override {
        Win(1);
        Play("door");
        door->MoveBy({0, 200}, 0.6f);
    }
};
LEVEL(Level21);
