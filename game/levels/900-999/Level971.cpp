/*
 * The answer is typed, and the base class reports it through Solved and Reject, which lead to Win
 * with Bow or to Res. Tapping the dinosaurs only makes all four shake as a hint.
 */
#include "game/levels/framework/TypeAnswer.h"

// Birds are dinosaurs: the skeleton, the pigeon on its head, and the guard's lunch.
class Level971 : public TypeAnswer {
    PIECE(Node, pigeon, lunch);
    PIECE(Person, guard, girl);
    PIECES(Node, dinosaurs, 4);

    void Start() override {
        // This override replaces the base's Start, so it has to call it, or none of that setup
        // would run.
        TypeAnswer::Start();
        WhenTapped(dinosaurs, [this] { Flap(); });
    }

    void Flap() {
        Play("bird");
        for (Node& one : dinosaurs) one.Shake(10);
    }

    void Solved() override { Win(Bow()); }
    void Reject() override { Res(); }

    Routine Bow() {
        girl->SetPose("cheer");
        Play("bird");
        Say(pigeon, "Coo!");
        co_await pigeon->TurnTo(25, 0.4f);
        co_await pigeon->TurnTo(0, 0.4f);
        guard->SetFace("flushed-face");
        // The lunch is drawn 90 to the left and, after the guard has thought it over, goes back by
        // the same 90.
        co_await lunch->MoveBy({-90, 0}, 0.7f);
        co_await Wait(0.8f);
        guard->SetFace("face-savoring-food");
        co_await lunch->MoveBy({90, 0}, 0.4f);
    }
};
LEVEL(Level971);
