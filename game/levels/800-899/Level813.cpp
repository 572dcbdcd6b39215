/*
 * Everything turns on who sits opposite the lady when she looks. Seat puts the stone man in the
 * chair and sets seated; Look lowers the menu and then reads it, to win with Thaw or go to Res
 * with Freeze.
 */
#include "game/levels/framework/Level.h"

// Her look turns whatever it meets into the opposite, so the stone man is the one for her.
class Level813 : public LevelBase {
    PIECE(Node, menu, stone, chair, table, seat, hedge, frozen, stoneCat, cat, bubble, snakes);
    PIECE(Person, lady, date, alive);
    bool seated = false;

    void Start() override {
        WhenBrought(stone, Pieces{chair, date, table, lady}, [this] { Seat(); });
        WhenTapped(Pieces{menu, lady, snakes}, [this] { Look(); });
        WhenSwiped(menu, [this] { Look(); });
    }

    Routine Seat() {
        // Sets the flag and returns its old value, so a second try does nothing.
        if (std::exchange(seated, true)) co_return;
        // These three lead to Look, and stay locked until the date has reached the hedge.
        Lock lock(menu, lady, snakes);
        Play("slide");
        bubble->Hide();
        stone->SeatOn(seat);
        date->SetPose("run");
        date->SetFace("relieved-face");
        Say(date, "Please, take my chair!");
        co_await date->MoveTo(hedge, 0.8f);
        date->SetPose("stand");
        Say(lady, "May I have a look at him now?");
    }

    void Look() {
        Play("swish");
        menu->MoveBy({0, -150}, 0.3f);
        lady->SetFace("smiling-face-with-hearts");
        if (seated) Win(Thaw());
        else Res(Freeze());
    }

    Routine Thaw() {
        for (int i : {0, 1}) {
            co_await Wait(0.5f);
            Play("crack");
            // Shakes by 10, then by 20.
            stone->Shake(10 + 10.0f * float(i));
        }
        co_await Wait(0.5f);
        // The stone has been moved to the seat, so alive has to be put there before taking over.
        alive->SetPlace(stone->Place());
        stone->ReplaceWith(alive);
        Play("magic");
        Say(alive, "... NING!");
    }

    Routine Freeze() {
        Say(date, "Good eve...");
        co_await Wait(0.9f);
        Play("crack");
        frozen->SetPlace(date->Place());
        date->ReplaceWith(frozen);
        co_await Wait(0.6f);
        Play("cat");
        // The look works both ways: the man turns to stone and the stone cat comes to life.
        stoneCat->ReplaceWith(cat);
        cat->SetMood("happy");
        co_await Wait(1.5f);
    }
};
LEVEL(Level813);
