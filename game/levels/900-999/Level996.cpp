/*
 * Rice pours only once the hat is off: combing, swiping or shaking then wins through Pour, and
 * before that merely nudges the hat. A tap on the hat takes it off. Bringing the loose grains to
 * the pot gets a word from the cook but doesn't win.
 */
#include "game/levels/framework/Level.h"

// The guests have thrown the rice at the groom, and it is all still in his curls.
class Level996 : public LevelBase {
    PIECE(Node, hat, curls, pot, mound, sack, fullSack);
    PIECE(Person, groom, bride, cook);
    PIECES(Node, grains, 3);
    PIECES(Node, rice, 16);
    int found = 0;

    void Start() override {
        WhenTapped(hat, [this] { LiftHat(); });
        WhenTapped(curls, [this] { Comb(); });
        WhenSwiped(Pieces{curls, groom}, [this] { Comb(); });
        WhenShaken([this] { Comb(); });
        WhenBrought(grains, pot, [&, this](Node& grain) { Count(grain); });
    }

    Routine LiftHat() {
        // Held until the hat is hidden. Comb takes either state as a hat that is off, so there is
        // no gap between them, and the rice may come while it still flies.
        Lock lock(hat);
        Play("swish");
        Say(groom, "My hat! Why's my hair rustling?");
        hat->TurnBy(-200, 0.8f);
        co_await hat->MoveBy({-500, 260}, 0.8f);
        hat->Hide();
    }

    void Comb() {
        if (!hat->IsShown() || hat->IsLocked()) {
            Win(Pour());
            return;
        }
        hat->Nudge({0, 30});
        Say(groom, "Something's rustling! Under my hat.");
    }

    void Count(Node& grain) {
        Play("plop");
        grain.Vanish();
        Say(cook, ++found == 1 ? "One! Who wants it?" : "Another one! Where's he getting them from?");
    }

    Routine Pour() {
        Loop("rain");
        groom->SetFace("flushed-face");
        bride->SetFace("astonished-face");
        // A grain starts every 0.08 seconds and falls for 0.5, so about six are in the air at
        // once, and the loop takes 1.28 for all 16.
        for (Node& grain : rice) {
            grain.PopIn(0.1f);
            grain.MoveYTo(pot->position.y + 90, 0.5f, Ease::InQuad);
            co_await Wait(0.08f);
        }
        mound->PopIn(0.6f);
        sack->ReplaceWith(fullSack);
        co_await Wait(0.6f);
        StopSounds();
        cook->SetPose("cheer");
        cook->SetFace("star-struck");
        Say(groom, "I'm two kilos lighter!");
    }
};
LEVEL(Level996);
