/*
 * Flutter takes the wig from perch to perch until the level is over, and `tired` tells whether it
 * can be caught just now. However wig and man are brought together, Meet decides: a tired wig wins
 * with Sit, any other flees in Escape. The cactus and the dog stand in for the wig while it rests
 * on their perches, 0 and 2.
 */
#include "game/levels/framework/Level.h"

// The wig is shy like a butterfly: it can only be caught where it rests.
class Level839 : public LevelBase {
    PIECE(Node, wig, head, atop, cactus, dog);
    PIECES(Node, perches, 3);
    PIECE(Person, man, lady);
    bool tired = false;

    void Start() override {
        SetDraggable(wig, false);
        WhenTapped(wig, [this] { Flap(); });
        // The wig also flies about by itself, so meeting the head counts only while somebody holds
        // the man.
        WhenMeet(wig, head, [this] { if (man->IsHeld()) Meet(); });
        WhenBrought(man, wig, [this] { Meet(); });
        WhenBrought(wig, man, [this] { Meet(); });
        WhenBrought(man, cactus, [this] {
            if (SitsOn(0)) Meet();
            else Refuse(man, man, "Ouch! It's not even here!");
        });
        // TryOn returns a Routine and Meet nothing, so the cast gives both branches the same type.
        WhenBrought(dog, man, [this] { SitsOn(2) ? Meet() : void(TryOn()); });
        Flutter();
    }

    bool SitsOn(int perch) { return tired && wig->Holds(perches[perch].Place()); }

    Routine Flutter() {
        constexpr float flight = 2.6f, landing = 0.6f, rest = 4;
        for (int i = 0; !IsOver(); i = (i + 1) % perches.size()) {
            wig->StartPlaying("pulse", 0.25f, 0.3f);
            wig->MoveTo(perches[i], flight, Ease::InOutSine);
            co_await Wait(flight - landing);
            // It can be caught a little early: of the 2.6 seconds of flight the last 0.6 already
            // count as resting. Dragging has to wait for the landing, though.
            tired = true;
            co_await Wait(landing);
            wig->StopPlaying();
            SetDraggable(wig, true);
            co_await Wait(rest);
            while (wig->IsHeld()) co_await Wait(0.2f);
            // Reached when nobody holds the wig any more, so `tired` doesn't end in the middle of
            // a drag.
            SetDraggable(wig, false);
            tired = false;
        }
    }

    void Flap() {
        Play("fly");
        wig->Shake(12);
        Say(man, tired ? "Shhh! It's landed!" : "Don't chase it! It's shy!");
    }

    void Meet() {
        if (tired) Win(Sit());
        else Res(Escape());
    }

    Routine Escape() {
        Play("fly");
        Say(man, "Missed! It's so shy in the air.");
        co_await wig->MoveTo({700, 500}, 0.8f);
    }

    // From afar it would do.
    Routine TryOn() {
        Lock lock(dog, man);
        Play("dog");
        dog->ToFront();
        co_await man->GoHome();
        co_await dog->SeatOn(atop);
        man->SetFace("smirking-face", 3);
        co_await Wait(1);
        Play("kiss");
        Say(lady, "Ugh! Your parting just licked me!");
        co_await Wait(2);
        SetDraggable(dog, true);
        co_await dog->GoHome();
    }

    Routine Sit() {
        wig->StopPlaying();
        // Caught while landing, the wig still has its flight to the perch running, which would
        // pull it away from the head.
        wig->KillTweens();
        wig->SetParent(man);
        // Measured from the man, who is its parent now, so it goes home with him afterwards.
        co_await wig->MoveTo(Vec2{0, 134}, 0.4f);
        Play("purr");
        Say(wig, "Purrr.");
        co_await wig->TurnBy(360, 0.6f);
        co_await man->GoHome();
        man->SetFace("smirking-face");
        co_await Wait(0.5f);
        Play("kiss");
        man->MoveBy({24, 0}, 0.3f);
        lady->SetMood("in love");
    }
};
LEVEL(Level839);
