/*
 * The player pulls out a dummy and has to hold it clear of the mouth for three seconds before the
 * man can talk. Dropping it or letting it touch the mouth makes IsOut false.
 */
#include "game/levels/framework/Level.h"

// He still has his dummy in, and it has to stay out for a while.
class Level340 : public LevelBase {
    PIECE(Node, dummy, mouth, words);
    PIECE(Person, man, mother, doctor);
    static constexpr float longEnough = 3;
    int pulls = 0;

    void Start() override {
        WhenTaken(dummy, [this] { man->SetFace("pleading-face"); });
        When([this] { return IsOut(); }, [this] {
            Say(man, "Mu ...!");
            // A new pull raises the number, so the timer of an earlier one can't win early.
            After(longEnough, [this, now = ++pulls] { if (now == pulls && IsOut()) Talk(); });
        });
        WhenDropped(dummy, [this] { man->SetFace("face-without-mouth"); });
    }

    bool IsOut() const { return dummy->IsHeld() && !dummy->Meets(mouth); }

    void Talk() {
        Win(3);
        SetDraggable(dummy, false);      // it stays out
        Play("talk");
        words->PopIn(0.5f);
        man->SetFace("grinning-face-with-big-eyes");
        man->SetPose("hug");
        mother->SetPose("scared");
        mother->SetFace("weary-face");
        doctor->SetFace("astonished-face");
    }
};
LEVEL(Level340);
