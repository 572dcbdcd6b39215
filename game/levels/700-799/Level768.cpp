/*
 * Lowers a net to the spot where the fish lands, then has it thrown. Throw asks IsLow at that
 * moment and hands Catch to Win or Slap to Res, and both of these go through Fly. The net's height
 * is the only state, so the gentleman's pose and the outcome follow the same test.
 */
#include "game/levels/framework/Level.h"

// The fish always flies to the same place, and the print on his face shows which.
class Level768 : public LevelBase {
    PIECE(Node, net, fish, print, catching);
    PIECE(Person, fishmonger, gentleman);
    PIECES(Person, queue, 2);

    void Start() override {
        WhenTapped(Pieces{fishmonger, fish}, [this] { Throw(); });
        WhenSwiped(fishmonger, [this] { Throw(); });
        WhenSwiped(net, "up", [this] { if (!IsLow()) Say(gentleman, "It won't go any higher!"); });
        WhenSwiped(gentleman, "down", [this] { net->MoveTo(catching, 0.15f); });
        WhenBrought(fish, Pieces{net, gentleman}, [this] { Throw(); });
        When([this] { return IsLow(); }, [this] { gentleman->SetPose("scared"); });
        When([this] { return !IsLow(); }, [this] { gentleman->SetPose("lift"); });
    }

    // Low enough is up to half the target's height above its middle: with a height of 80, a net 40
    // above still catches and one 41 above doesn't.
    bool IsLow() const { return net->position.y <= catching->position.y + catching->size.y / 2; }

    void Throw() {
        if (IsLow()) Win(Catch());
        else Res(Slap());
    }

    Routine Fly(float seconds) {
        Play("swish");
        fishmonger->SetPose("point");
        // Not awaited, so he spins during the jump and not before it.
        fish->TurnBy(-360, seconds, Ease::Linear);
        co_await fish->JumpTo(catching->position, 150, seconds);
    }

    Routine Slap() {
        Say(fishmonger, "Ready? Same place as always!");
        co_await Wait(1);
        co_await Fly(0.8f);
        Play("punch");
        gentleman->Shake(16);
        Say(gentleman, "Once more, please!");
        co_await Wait(1);
    }

    Routine Catch() {
        co_await Fly(0.8f);
        Play("plop");
        net->ToFront();
        net->Punch(0.15f);
        print->Hide();
        gentleman->SetFace("face-blowing-a-kiss");
        Say(gentleman, "Got it! Mwah!");
        for (Person& next : queue) next.SetPose("cheer");
        fishmonger->SetPose("cheer");
        Play("clap");
        co_await Wait(0.8f);
        Play("kiss");
        fish->SetMood("in love");
    }
};
LEVEL(Level768);
