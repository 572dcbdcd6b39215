/*
 * Turns a troll round until the painter finds the side worth painting. Swiping the troll or
 * bringing the painter behind it wins with Turn, which runs TurnTo for the side and then for the
 * back. Powder and Show are side scenes that put their pieces back afterwards.
 */
#include "game/levels/framework/Level.h"

// Left, right and front have been tried. Her good side is the back.
class Level546 : public LevelBase {
    PIECE(Node, troll, front, side, back, behind, puff, mirror, gold, crack, easel);
    PIECE(Person, painter);

    void Start() override {
        WhenSwiped(troll, [this] { Win(Turn()); });
        WhenBrought(painter, behind, [this] { Win(Turn()); });
        WhenBrought(puff, troll, [this] { Powder(); });
        WhenBrought(mirror, troll, [this] { Show(crack, "You see?"); });
        WhenBrought(mirror, behind, [this] { Show(gold, "What was that?"); });
    }

    Routine Powder() {
        Lock lock(puff);
        Play("sneeze");
        SendHome(puff);
        Say(troll, "Aaah-choo!");
        co_await easel->TurnTo(80, 0.4f);
        co_await Wait(1.2f);
        co_await easel->TurnTo(0, 0.5f);
    }

    Routine Show(Node& seen, std::string comment) {
        Lock lock(mirror);
        // Stops the mirror where it is, so it stays up for the 1.5 seconds of the look.
        mirror->KillTweens();
        Play(&seen == &gold.Get() ? "sparkle" : "glass");
        seen.Show();
        Say(troll, comment);
        co_await Wait(1.5f);
        seen.Hide();
        SendHome(mirror);
    }

    Routine TurnTo(Node& seen) {
        Play("swish");
        // Narrowed to nothing before the pictures change, so the swap isn't seen and looks like a
        // turn.
        co_await troll->ScaleTo(Vec2{0, 1}, 0.2f);
        // Comparing addresses leaves just the wanted one of the three shown.
        for (Node& each : Pieces{front, side, back}) each.SetShown(&each == &seen);
        co_await troll->ScaleTo(Vec2{1, 1}, 0.2f);
    }

    Routine Turn() {
        SendHome(painter);
        co_await TurnTo(side);
        Say(painter, "I've already done that side!");
        co_await Wait(1);
        co_await TurnTo(back);
        Play("wow");
        painter->SetPose("reach");
        painter->SetFace("smiling-face-with-heart-eyes");
        Say(painter, "Don't move!");
    }
};
LEVEL(Level546);
