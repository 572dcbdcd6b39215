/*
 * Swings a punchbag back at a boxer, and the second push floors him. Swipes are counted in pushes:
 * the first goes to Nudge, the second to KnockOut, and both use Swing. Tapping the boxer runs
 * Fight, which raises a score and leaves pushes alone.
 */
#include "game/levels/framework/Level.h"

// It has no arms, but it hangs on a chain: what is pushed away comes back.
class Level779 : public LevelBase {
    PIECE(Node, bag, mat, dog);
    PIECE(Person, boxer);
    PIECE(Label, mine, his);
    int fights = 900, pushes = 0;

    void Start() override {
        WhenSwiped(bag, [this] { if (++pushes == 2) Win(KnockOut()); else Nudge(); });
        WhenTapped(boxer, [this] { Fight(); });
    }

    void Fight() {
        Play("punch");
        bag->Shake(20);
        mine->SetText(std::to_string(++fights));
        Say(boxer, "Pow, pow! Won again.");
    }

    Routine Swing(float far) {
        Play("swish");
        co_await bag->TurnTo(far, 0.45f);
        // The bag stops at -far, and the callers bring it back to 0 at their own speed.
        co_await bag->TurnTo(-far, 0.5f, Ease::InQuad);
        Play("punch");
    }

    Routine Nudge() {
        co_await Swing(22);
        // A second push may have won during this swing, and then the bag is KnockOut's.
        if (IsOver()) co_return;
        boxer->Nudge({-40, 0});
        boxer->SetFace("face-with-raised-eyebrow", 2.5f);
        Say(boxer, "Who was that? The dog?");
        dog->SetMood("surprised", 2.5f);
        bag->TurnTo(0, 0.6f);
    }

    Routine KnockOut() {
        co_await Swing(30);
        bag->TurnTo(0, 0.8f);
        boxer->SetFace("star-struck");
        boxer->TurnTo(90, 0.5f);
        co_await boxer->MoveTo(mat, 0.5f);
        Play("boom");
        his->SetText("1");
        his->Punch(0.5f);
        Say(boxer, "At last!");
    }
};
LEVEL(Level779);
