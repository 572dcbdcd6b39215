#include "game/levels/framework/Level.h"

// He opens his mouth for the hamburger, and then the broccoli can go in. Or it goes in with it.
class Level164 : public LevelBase {
    PIECE(Person, boy);
    PIECE(Node, mouth, hamburger, broccoli, stalk);
    static constexpr float openDistance = 230, eatDistance = 120;
    static constexpr float biteDistance = 70;     // he leaves a mere hamburger time to wait for the broccoli
    bool hungry = false;

    void Start() override {
        WhenBrought(broccoli, hamburger, [this] { hungry ? Eat(broccoli) : Hide(); });
    }

    void Hide() {
        Play("pop");
        broccoli->Vanish();
        stalk->PopIn();
        hamburger->Punch(0.15f);
    }

    float ToMouth(const Node& food) const { return Distance(food.Middle(), mouth->Place()); }

    void Step() override {
        if (IsOver()) return;
        bool sees = hamburger->IsHeld() && ToMouth(hamburger) < openDistance;
        if (std::exchange(hungry, sees) != sees) {
            boy->SetFace(sees ? "grinning-face-with-big-eyes" : "unamused-face");
            if (sees) Play("wow");
        }
        if (hungry && ToMouth(broccoli) < eatDistance) Eat(broccoli);
        else if (hungry && stalk->IsShown() && ToMouth(hamburger) < eatDistance) Eat(hamburger);
        else if (hungry && ToMouth(hamburger) < biteDistance) Munch();
    }

    // The next one is on the plate already.
    void Munch() {
        hamburger->Hide();
        hamburger->position = hamburger->Home();
        hamburger->PopIn();
        Say(boy, "Yum! Can I have another one?");
        Wrong(boy);
    }

    void Eat(Node& food) {
        food.Vanish(0.3f);
        food.MoveTo(mouth, 0.3f);
        boy->SetFace("nauseated-face");
        Play("swallow");
        Win();
    }
};
LEVEL(Level164);
