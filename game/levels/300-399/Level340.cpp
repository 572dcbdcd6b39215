#include "game/levels/framework/Level.h"

// He still has his dummy in, and his mother puts it back if she gets hold of it.
class Level340 : public LevelBase {
    PIECE(Node, dummy, mouth, words);
    PIECE(Person, man, mother, doctor);
    static constexpr float longEnough = 1, farEnough = 120;
    int pulls = 0;

    void Start() override {
        WhenTaken(dummy, [this] { man->SetFace("pleading-face"); });
        WhenApart(dummy, mouth, [this] {
            After(longEnough, [this, now = ++pulls] { if (now == pulls && dummy->IsHeld() && !dummy->Meets(mouth)) Talk(); });
        });
        WhenBrought(dummy, doctor, [this] { Talk(); });
        WhenDropped(dummy, [this] {
            if (IsOver()) return;
            bool isOut = Distance(dummy->position, dummy->Home()) > farEnough;
            bool isHers = mother->Holds(dummy->Place());
            isOut && !isHers ? Talk() : PutBack(isHers);
        });
    }

    void PutBack(bool byHer) {
        byHer ? Say(mother, "There, there. Back in it goes!") : Say(man, "Mu ...!");
        man->SetFace("face-without-mouth");
    }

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
