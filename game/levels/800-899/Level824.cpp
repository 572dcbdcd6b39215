/*
 * Whose child the hair is decides everything: while it hangs on dad, showing him the test sets off
 * the explosion, and once it is elsewhere the test wins. Pull handles each drop of the hair and
 * changes that parent.
 */
#include "game/levels/framework/Level.h"

// He's got a short fuse: the only hair on his head. Without it he can read anything.
class Level824 : public LevelBase {
    PIECE(Node, dad, hair, spark, test, one, lap, bang);
    PIECE(Person, head, girl);
    static constexpr float root = 60;      // how far it holds

    void Start() override {
        WhenDropped(hair, [this] { Pull(); });
        WhenBrought(test, dad, [this] { HasHair() ? void(Explode()) : Win(Read()); });
    }

    bool HasHair() const { return hair->Parent() == &dad.Get(); }

    void Pull() {
        // Dropped on the head, the hair goes back on even if it was off already. Elsewhere it
        // springs back from 59 units away but comes off at 60.
        if (hair->Meets(head) || (HasHair() && hair->FromHome() < root)) {
            hair->SetParent(dad);
            hair->GoHome();
            return Say(head, "Careful! I've only got the one.");
        }
        // Hair that is already loose skips the pop and goes straight on to where it was dropped.
        if (HasHair()) {
            Play("pop");
            hair->SetParent(GetNode());
            Say(head, "Dum-de-dum. So, how was your test?");
        }
        if (hair->Meets(test)) MakeTen();
        else hair->MoveYTo(-500, 0.5f, Ease::InQuad);
    }

    void MakeTen() {
        hair->SetTouchable(false);
        // Its parent is now the one, so HasHair stays false, and as it can't be touched any more
        // nobody can pull it off the test.
        hair->SetParent(one);
        hair->SeatOn(one);
        hair->ScaleTo(1, 0.2f);
        Say(girl, "A 10! Only 90 to go!");
    }

    Routine Explode() {
        Lock lock(dad, test, hair);
        head->SetFace("pouting-face");
        Play("hiss");
        spark->Show();
        co_await spark->MoveYTo(0, 1.8f, Ease::Linear);
        spark->Hide();
        // The spark goes back to its start while hidden, so that the next explosion burns the
        // whole fuse again.
        spark->position = spark->Home();
        Play("explosion");
        bang->Appear(0.9f);
        head->SetFace("face-with-spiral-eyes", 1.5f);
        girl->SetFace("face-with-spiral-eyes", 1.5f);
        Say(girl, "I told you!");
    }

    Routine Read() {
        spark->Hide();
        test->SeatOn(lap);
        head->SetFace("pouting-face");
        co_await Wait(1.2f);
        head->SetFace("face-with-raised-eyebrow");
        Play("hmm");
        Say(head, "Hm. Well. We all have bad days.");
        girl->SetFace("astonished-face");
    }
};
LEVEL(Level824);
