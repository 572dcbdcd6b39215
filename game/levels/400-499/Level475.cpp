/*
 * Gives the player the ten seconds of the nose's run to the door to lure it back. A raw egg only
 * makes it hop, but in the pan Fry turns it into the fried egg, and bringing that to the nose or
 * its lane wins through ComeHome. If the run reaches the door first, Escape follows through Res.
 */
#include "game/levels/framework/Level.h"

// No nose runs past something that smells good: an egg, fried in the judge's pan.
class Level475 : public LevelBase {
    PIECE(Node, nose, legs, gap, egg, friedEgg, pan, plate, lane, door, shutDoor);
    PIECE(Person, judge);

    void Start() override {
        WhenBrought(egg, pan, [this] { Fry(); });
        WhenBrought(egg, nose, [this] { HopOver(); });
        WhenBrought(friedEgg, Pieces{nose, lane}, [this] { Win(ComeHome()); });
        WhenSwiped(nose, [this] { SlipAway(); });
        WhenTapped(door, [this] { Shut(); });
        After(reading, [this] { if (!IsOver()) Run(); });
    }

    // Only x is driven, at an even speed, and arriving is what starts Escape.
    void Run() { nose->MoveXTo(door->position.x, 10, Ease::Linear).Then([this] { Res(Escape()); }); }

    void Fry() {
        Play("fry");
        egg->ReplaceWith(friedEgg);
        friedEgg->Punch(0.3f);
        // Registered only now, so that the pan doesn't attract the nose before the egg is fried.
        WhenBrought(pan, nose, [this] { Win(ComeHome()); });
        Say(nose, "Sniff? ... Sniiiff!");
    }

    void HopOver() {
        Play("jump");
        SendHome(egg);
        nose->Nudge({0, 120});
        Say(nose, "Sniff. Raw.");
    }

    void SlipAway() {
        Play("slide");
        nose->Nudge({-50, 20});
        Say(judge, "You cad't hold it. It's too wet!");
    }

    void Shut() {
        Play("door");
        shutDoor->Show();
        Say(judge, "That wod't help. There's a keyhole!");
    }

    Routine Escape() {
        Play("steps");
        nose->ScaleTo(0.5f, 1);
        co_await nose->MoveTo(door, 1);
        nose->Vanish();
        Say(judge, "By dose! By dose!");
    }

    Routine ComeHome() {
        // The run may still be pulling at x and would fight the flight to the gap.
        nose->KillTweens();
        nose->StopPlaying();
        Play("fly");
        legs->Vanish();
        nose->ToFront();
        friedEgg->SetParent(GetNode());
        friedEgg->MoveTo(plate, 1, Ease::InOutSine);
        nose->ScaleTo(0.4f, 1.5f);
        co_await nose->MoveTo(gap, 1.5f, Ease::InOutSine);
        Play("plop");
        gap->Hide();
        judge->SetFace("relieved-face");
        Say(judge, "Mmm, egg! ... And what's that other smell?");
    }
};
LEVEL(Level475);
