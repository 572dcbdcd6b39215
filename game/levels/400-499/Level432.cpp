/*
 * The beard gets to the top of the head in one of two ways, by being brought there or by the phone
 * being turned upside down. Both end in Restyle, which swaps the beard for hair. Scissors and
 * tonic are false trails: what they do is undone after a moment.
 */
#include "game/levels/framework/Level.h"

// He has more than enough hair, only in the wrong place.
class Level432 : public LevelBase {
    PIECE(Node, beard, top, hair, singleHair, tonic, scissors);
    PIECE(Person, boldman, barber);

    void Start() override {
        WhenTaken(beard, [this] { Play("pop"); });
        WhenBrought(beard, top, [this] { Win(Restyle()); });
        WhenTurned(Device::Pose::UpsideDown, [this] { Win(SlideUp()); });
        WhenBrought(tonic, top, [this] { Sprout(); });
        WhenPasses(scissors, beard, [this] { Snip(); });
    }

    Routine Snip() {
        SendHome(scissors);
        Play("scissors");
        // Half the length goes in 0.3 seconds and is back 0.6 seconds later, so the beard is whole
        // again for the real solution.
        co_await beard->ScaleTo(Vec2{1, 0.5f}, 0.3f);
        co_await beard->ScaleTo(Vec2{1, 1}, 0.6f);
    }

    Routine Sprout() {
        SendHome(tonic);
        Play("squirt");
        singleHair->PopIn(0.6f);
        co_await Wait(1);
        singleHair->Vanish();
        Say(boldman, "Is that it?");
    }

    // With the phone on its head the beard slides to where it's wanted.
    Routine SlideUp() {
        Play("slide");
        co_await beard->MoveTo(top, 0.7f, Ease::InQuad);
        // Restyle is awaited as part of this routine, so it starts when the beard has arrived and
        // Win needs just the one routine.
        co_await Restyle();
    }

    Routine Restyle() {
        Play("snap");
        beard->ReplaceWith(hair);
        co_await Wait(0.5f);
        boldman->SetFace("relieved-face");
        Say(barber, "That'll be one haircut and one shave.");
    }
};
LEVEL(Level432);
