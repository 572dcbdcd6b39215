#include "game/levels/framework/Level.h"

// A cookie breaks only when both ends are pulled at the same time.
class Level61 : public LevelBase {
    PIECES(Drag, halves, 2);
    PIECES(Person, friends, 2);

    void Start() override {
        for (Drag& half : halves) half.taken.Add([this] { Play(IsPulled() ? "crack" : "knock"); });
    }

    bool IsPulled() const { return halves[0].IsHeld() && halves[1].IsHeld(); }

    bool HasHalf(int i) const {
        constexpr float reach = 160;
        return Distance(halves[i].GetNode().Place(), friends[i].Place()) < reach;
    }

    void LateStep() override {
        if (IsOver()) return;
        if (!IsPulled())
            for (Drag& half : halves) half.GetNode().position = half.GetNode().Home();
        if (HasHalf(0) && HasHalf(1)) Share();
    }

    void Share() {
        Play("eat");
        for (Drag& half : halves) half.GetNode().Vanish(0.5f);
        for (Person& one : friends) one.SetFace("face-savoring-food");
        Win(1);
    }
};
LEVEL(Level61);
