#include "game/levels/framework/Level.h"

// The long cow in the haystack is two cows, if both ends are pulled at the same time.
class Level61 : public LevelBase {
    PIECES(Node, halves, 2);
    PIECES(Person, friends, 2);

    void Start() override {
        for (Node& half : halves) WhenTaken(half, [this, &half] {
                Play("cow");
                Say(half, "Moo!");
            });
    }

    bool IsPulled() const { return halves[0].IsHeld() && halves[1].IsHeld(); }

    bool HasHalf(int i) const {
        constexpr float reach = 160;
        return Distance(halves[i].Place(), friends[i].Place()) < reach;
    }

    void LateStep() override {
        if (IsOver()) return;
        if (!IsPulled())
            for (Node& half : halves) half.position = half.Home();
        if (HasHalf(0) && HasHalf(1)) Share();
    }

    void Share() {
        Play("pop");
        for (Node& half : halves) {
            half.Find("end")->Hide();
            half.Find("whole")->PopIn();
        }
        for (Person& one : friends) one.SetFace("astonished-face");
        Win(1);
    }
};
LEVEL(Level61);
