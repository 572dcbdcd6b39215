#include "game/levels/framework/Level.h"

// A cookie breaks only when both ends are pulled at the same time.
class Level61 : public LevelBase {
    PIECES(Drag, halves, 2);
    PIECES(Person, friends, 2);

    bool IsPulled() const { return halves[0].IsHeld() && halves[1].IsHeld(); }

    void Start() override {
        for (Drag& half : halves) half.taken.Add([this] { if (!IsPulled()) Play("knock"); });
    }

    // One hand alone moves nothing.
    void LateStep() override {
        Node &left = halves[0].GetNode(), &right = halves[1].GetNode();
        if (!IsPulled() && !IsOver()) {
            left.position = left.Home();
            right.position = right.Home();
        }
        constexpr float apart = 330;
        if (IsOver() || right.position.x - left.position.x < apart) return;
        Play("crack");
        for (Person& one : friends) one.SetFace("face-savoring-food");
        Win(1);
    }
};
LEVEL(Level61);
