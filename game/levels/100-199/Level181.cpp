/*
 * Rubbing the soot for long enough wins, and until then each step sets its look from how much it
 * is held.
 */
#include "game/levels/framework/Hold.h"
#include "game/levels/framework/Level.h"

// It isn't the sky that is so black, it's the window.
class Level181 : public LevelBase {
    PIECE(Node, soot, streaks);
    PIECE(Person, astronaut);
    static constexpr float timerMax = 2;

    void Start() override {
        WhenRubbed(soot, timerMax, [this] { Uncover(); });
        WhenReleased(soot, [this] { soot->Get<Hold>()->Forget(); });
    }

    void Step() override {
        // Without this, the next step would write the soot's alpha and the streaks again and spoil
        // the fade in Uncover.
        if (IsOver()) return;
        bool streaky = HeldShare(soot) > 0.2f;
        // The streaks still show the last step's state here, so this has to come before SetShown;
        // that way he complains once, when it turns black again.
        if (streaks->IsShown() && !streaky) Say(astronaut, "Black again! That pan smokes faster than I can wipe.");
        soot->colour.a = streaky ? 0.45f : 1;
        streaks->SetShown(streaky);
    }

    void Uncover() {
        Win(2);
        streaks->Hide();
        soot->FadeOut(0.3f);
        Play("clap");
        Play("laugh");
        astronaut->SetFace("astonished-face");
        astronaut->SetPose("cheer");
    }
};
LEVEL(Level181);
