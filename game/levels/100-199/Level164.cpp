#include "game/levels/framework/Level.h"

// He opens his mouth for the hamburger, and then the broccoli can go in.
class Level164 : public LevelBase {
    PIECE(Person, boy);
    PIECE(Node, mouth, hamburger, broccoli);
    static constexpr float openDistance = 230, eatDistance = 70;
    bool hungry = false;

    float ToMouth(const Node& food) const { return Distance(food.Middle(), mouth->Place()); }

    void Step() override {
        if (IsOver()) return;
        bool sees = hamburger->IsHeld() && ToMouth(hamburger) < openDistance;
        if (std::exchange(hungry, sees) != sees) {
            boy->SetFace(sees ? "grinning-face-with-big-eyes" : "unamused-face");
            if (sees) Play("wow");
        }
        if (hungry && ToMouth(broccoli) < eatDistance) Eat();
        else if (hungry && ToMouth(hamburger) < eatDistance) {
            SendHome(hamburger);
            Wrong(mouth);
        }
    }

    void Eat() {
        broccoli->Vanish(0.3f);
        boy->SetFace("nauseated-face");
        Play("swallow");
        Win();
    }
};
LEVEL(Level164);
