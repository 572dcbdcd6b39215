/*
 * Two ants quarrel over who may pay, so giving the bill or the saucer to either of them ends in
 * Fight. Bringing it to the bee or to the plates wins through Pay. The mill and the menu only give
 * hints: the guests sneeze, or the menu slips down for a moment.
 */
#include "game/levels/framework/Level.h"

// Somebody has eaten off those five plates, and he's behind the menu.
class Level670 : public LevelBase {
    PIECE(Node, bill, saucer, mill, menu, bee, brawl, button);
    PIECES(Node, ants, 2);
    PIECES(Node, cross, 2);
    PIECES(Node, glad, 2);
    PIECES(Node, plates, 5);

    void Start() override {
        WhenBrought(Pieces{bill, saucer}, bee, [this](Node& brought) { Win(Pay(brought)); });
        WhenBrought(Pieces{bill, saucer}, plates, [this](Node& brought) { Win(Pay(brought)); });
        // The ant that was passed over attacks: if ant 0 gets the bill, 1 - 0 makes ant 1 the
        // attacker.
        WhenBrought(Pieces{bill, saucer}, ants, [this](Node&, int ant) { Res(Fight(1 - ant)); });
        WhenBrought(mill, Pieces{ants[0], ants[1], bee}, [this] { Sneeze(); });
        WhenTapped(menu, [this] {
            Play("slide");
            menu->Nudge({0, -110}, 1);
        });
    }

    void Sneeze() {
        Play("sneeze");
        SendHome(mill);
        for (Node& guest : Pieces{ants[0], ants[1], bee}) guest.Nudge({0, -40});
        Say(ants[0], "Achoo! Let me pay!");
        Say(ants[1], "Achoo! No, me!");
        Say(bee, "Achoo.");
    }

    Routine Fight(int attacker) {
        Say(ants[attacker], "Give it to ME!");
        co_await Wait(0.8f);
        Play("punch");
        // The jump is waited for, so the ants give way to the brawl only when they have met.
        co_await ants[attacker].JumpTo(ants[1 - attacker].position, 120, 0.5f);
        for (Node& ant : ants) ant.Hide();
        brawl->PopIn();
        brawl->Shake(16, 2);
        co_await Wait(2);
    }

    Routine Pay(Node& brought) {
        Play("snap");
        brought.SeatOn(menu);
        co_await Wait(0.4f);
        brought.Hide();
        for (int i : {0, 1}) cross[i].ReplaceWith(glad[i]);
        Say(ants[0], "How very kind of you!");
        co_await Wait(1.6f);
        Play("steps");
        // The ants' walk isn't waited for. It takes 1.5 seconds and the menu 1, so they are still
        // leaving when the bee comes into view.
        for (Node& ant : ants) ant.MoveXTo(ant.position.x - 700, 1.5f, Ease::InQuad);
        co_await menu->MoveBy({0, -260}, 1);
        Play("swallow");
        button->PopIn();
        Say(bee, "Gulp. Do you take buttons?");
        co_await Wait(1);
    }
};
LEVEL(Level670);
