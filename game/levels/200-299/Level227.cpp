/*
 * Adds a beak full of teeth to a level with a typed answer. Tapping a tooth or giving it back only
 * brings a hint that it still counts, and the win comes through Solved.
 */
#include "game/levels/framework/TypeAnswer.h"

// No hen has teeth, so those in her beak are his.
class Level227 : public TypeAnswer {
    PIECES(Node, teeth, 12);
    PIECE(Node, hand);
    PIECE(Person, man);

    void Start() override {
        // This Start replaces the inherited one, so that has to be called by hand.
        TypeAnswer::Start();
        WhenTapped(teeth, [this](Node& tooth) { Drop(tooth); });
        WhenBrought(teeth, man, [this](Node& tooth) { Return(tooth); });
    }

    void Return(Node& tooth) {
        Play("snap");
        tooth.SeatOn(hand);
        tooth.Vanish();
        Say(man, "Ah! Thank you!\nThat one counts, too.");
    }

    void Drop(Node& tooth) {
        Play("plop");
        // It can't be tapped a second time while it falls.
        tooth.SetTouchable(false);
        tooth.MoveBy({0, -200}, 0.7f, Ease::InCubic);
        tooth.FadeOut(0.7f);
        Say(man, "Hey! That's mine!\nIt still counts.");
    }

    void Solved() override { Win(Smile()); }

    Routine Smile() {
        Play("squirt");
        for (Node& tooth : teeth) tooth.MoveTo(hand, 0.6f);
        // A little longer than the move of 0.6, so that they have all arrived before they are
        // hidden.
        co_await Wait(0.7f);
        for (Node& tooth : teeth) tooth.Hide();
        Play("snap");
        man->SetFace("beaming-face-with-smiling-eyes");
    }
};
LEVEL(Level227);
