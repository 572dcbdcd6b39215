/*
 * Both have to be dressed, then MoveOut moves tiny and the teacup, and only after that does MoveIn
 * win by moving the barrel to big's place. A waist counts as dressed if it has a child, so the
 * SetParent in Wrap is what the other steps wait for. IsShy guards both moves and lets somebody
 * still bare complain.
 */
#include "game/levels/framework/Level.h"

// They want to swap, but nobody may see them on their way. A towel for each, and the small house first.
class Level700 : public LevelBase {
    PIECE(Node, big, tiny, teacup, barrel, bigWaist, tinyWaist, porch, bigBack, tinyBack);
    PIECES(Node, towels, 2);
    bool hasMoved = false;

    void Start() override {
        WhenBrought(towels, big, [this](Node& towel) { AreDressed() ? MoveIn() : Wrap(towel, bigWaist); });
        WhenBrought(towels, barrel, [this](Node& towel) { AreDressed() ? MoveIn() : Wrap(towel, tinyWaist); });
        WhenBrought(towels, tiny, [this](Node& towel) { if (AreDressed()) MoveOut(); else Wrap(towel, tinyWaist); });
        WhenBrought(teacup, Pieces{tiny, barrel}, [this] { MoveOut(); });
        WhenBrought(barrel, big, [this] { MoveIn(); });
        WhenBrought(tiny, big, [this] { MoveOut(); });
        WhenTurned(Device::Pose::FaceDown, [this] { LookAway(); });
    }

    static bool IsDressed(const Node& waist) { return !waist.Children().empty(); }
    bool AreDressed() { return IsDressed(bigWaist) && IsDressed(tinyWaist); }       // and whoever meets a towel means its wearer

    void Wrap(Node& towel, Node& waist) {
        if (towel.Parent() == &waist) return Say(*waist.Parent(), "It's slipping! Don't look!");
        // One towel to a waist, or the other would stay bare with no towel left.
        if (IsDressed(waist)) return Say(*waist.Parent(), "I've got one. What about him?");
        Play("swish");
        towel.SetParent(waist);
        towel.SeatOn(waist);
        towel.ScaleTo(1, 0.25f);
        if (AreDressed()) Say(tiny, "Ready! Don't look ... Who's first?");
        else Say(*waist.Parent(), "That's better. What about him?");
    }

    // Nobody's looking.
    void LookAway() {
        // Turning the phone face down hands out the towels nobody wears yet. With both bare, the
        // first goes to big; for the second, IsDressed already sees that and picks tiny.
        for (Node& towel : towels)
            if (towel.Parent() == &GetNode()) Wrap(towel, IsDressed(bigWaist) ? tinyWaist : bigWaist);
    }

    bool IsShy() {
        bool shy = !AreDressed();
        if (shy) Say(IsDressed(bigWaist) ? tiny : big, "With nothing on? Don't look!");
        return shy;
    }

    Routine MoveOut() {
        if (hasMoved || IsShy()) co_return;
        // Set before the first wait, so MoveOut can't run twice, and MoveIn may already win while
        // tiny is on the way.
        hasMoved = true;
        for (Node& one : Pieces{teacup, tiny}) SetDraggable(one, false);
        Play("pop");
        co_await tiny->MoveTo(porch, 0.4f);
        co_await teacup->MoveTo(tinyBack, 0.4f);
        Say(tiny, "Aaah! Cosy!");
    }

    void MoveIn() {
        if (IsShy()) return;
        if (hasMoved) Win(Settle());
        else Say(tiny, "I'm still in here! Where do I go?");
    }

    Routine Settle() {
        SetDraggable(barrel, false);
        Play("slide");
        co_await barrel->MoveTo(bigBack, 0.6f);
        big->ToFront();
        big->Punch(0.15f);
        big->SetMood("happy");
        Say(big, "Aaah! Legroom!");
    }
};
LEVEL(Level700);
