/*
 * Ends a fight by getting the golden towel into the ring. Open brings it out of the bag, and
 * taking it to the ring wins through GiveUp. The white towel only leads to Slip and a tap on the
 * giant to Blow, and neither of these decides anything.
 */
#include "game/levels/framework/Level.h"

// Whose towel flies into the ring has lost. It may be the other one's.
class Level780 : public LevelBase {
    PIECE(Node, ring, bag, open, shut, white, golden);
    PIECE(Person, giant, boxer, referee, trainer);

    void Start() override {
        WhenTapped(bag, [this] { Open(); });
        WhenSwiped(bag, [this] { Open(); });
        WhenBrought(golden, ring, [this] { Win(GiveUp()); });
        WhenBrought(white, ring, [this] { Slip(); });
        WhenTapped(giant, [this] { Blow(); });
        WhenSwiped(giant, [this] { Say(giant, "Pull all you like! There's another gold pair underneath."); });
    }

    void Open() {
        // Taps and swipes both come here, and the towel is to pop out only once.
        if (open->IsShown()) return;
        Play("zip");
        shut->ReplaceWith(open);
        golden->PopIn(0.24f);
    }

    Routine Blow() {
        Lock lock(giant);
        co_await boxer->TurnTo(80, 0.3f);
        co_await Wait(1);
        co_await boxer->TurnTo(0, 0.3f);
    }

    Routine Slip() {
        // At 80 the referee mentions the white shorts as well, at 60 he doesn't.
        bool fromHisCorner = white->position.x > 60;
        Lock lock(white);
        referee->SetPose("reach");
        Say(referee, fromHisCorner ? "White towel, white shorts. So the little one gives up?" : "White? So the little one gives up?");
        co_await Wait(2);
        referee->SetPose("stand");
        Say(boxer, "No, no, it slipped!");
    }

    Routine GiveUp() {
        Play("bell");
        golden->ScaleTo(0.6f, 0.4f);
        golden->MoveTo(referee, 0.4f);
        referee->SetPose("reach");
        Say(referee, "Gold? Then HE gives up!");
        giant->SetFace("astonished-face");
        // The towel's 0.4 seconds aren't awaited, but they are long over when this ends and the
        // cheering starts.
        co_await Wait(2);
        Play("clap");
        boxer->SetFace("grinning-face");
        boxer->SetPose("cheer");
        co_await boxer->MoveBy({30, 110}, 0.6f);
        trainer->SetFace("winking-face");
        Say(trainer, "Have we won?");
    }
};
LEVEL(Level780);
