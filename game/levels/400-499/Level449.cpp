/*
 * The tip is pulled until the whole tongue is out, and then the small writing on it has to be made
 * large. Step follows the drag: it stretches the tongue, sets isOut once, and after that watches
 * for the tip being zoomed. Magnify is the other way to win, with the glass.
 */
#include "game/levels/framework/Level.h"

// It really is on the tip of his tongue, in very small letters.
class Level449 : public LevelBase {
    PIECE(Node, tip, tongue, writing, glass, letter, name, eye, heart);
    PIECE(Person, man, wife, doctor);
    static constexpr float wholeTongue = 120;
    bool isOut = false;

    void Start() override {
        WhenTaken(tip, [this] { Play("slide"); });
        WhenDropped(tip, [this] { isOut ? Say(doctor, "There's writing on it! But it's tiny.") : Snap(); });
        WhenBrought(glass, tip, [this] { Magnify(); });
        WhenBrought(man, glass, [this] { Magnify(); });
        WhenBrought(glass, wife, [this] { Look(eye); });
    }

    void Step() override {
        Vec2 way = tip->position - tip->Home();
        // Makes the tongue reach from the tip's home to the tip: a pull of 60 on a tongue 120 high
        // gives a scale of 0.5.
        tongue->scale.y = Length(way) / tongue->size.y;
        tongue->angle = AngleOf(way) + 90;
        writing->SetShown(Length(way) > 30);
        // Until the tongue is out, zoom is undone here, so 1.8 can't be reached too early.
        if (!isOut) tip->scale = {1, 1};
        else if (tip->scale.x > 1.8f) Win(Remember(tip, 5));
        if (isOut || Length(way) <= wholeTongue) return;
        isOut = true;                    // and stays out
        // isOut is already true, so a drop handled from now on gets the doctor's line and not
        // Snap.
        tip->LetGo();
        SetDraggable(tip, false);
    }

    void Snap() {
        Play("snap");
        SendHome(tip);
        Say(man, "Thath not all of it!");
    }

    void Magnify() {
        if (!isOut) {
            Say(doctor, "An L! The rest is still inside.");
            return void(Look(letter));
        }
        name->Show();
        Win(Remember(glass, 1.4f));
    }

    Routine Look(Node& seen) {
        Lock lock(glass);
        Play("hmm");
        seen.Show();
        co_await Wait(1.6f);
        seen.Hide();
        SendHome(glass);
    }

    Routine Remember(Node& large, float size) {
        large.ScaleTo(size, 0.3f);
        Play("sparkle");
        co_await Wait(1);
        man->SetFace("beaming-face-with-smiling-eyes");
        Say(man, "Lily!");
        co_await Wait(1.2f);
        wife->SetFace("kissing-face-with-closed-eyes");
        wife->ToFront();
        co_await wife->MoveXTo(man->position.x + 130, 0.6f);
        Play("kiss");
        heart->PopIn();
    }
};
LEVEL(Level449);
