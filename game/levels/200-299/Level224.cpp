#include "game/levels/framework/Level.h"

// The name on the mirror is lipstick. Without it, the mirror can speak.
class Level224 : public LevelBase {
    PIECE(Node, lipstick, answer, cat, frog, crown, dwarf);
    PIECE(Person, queen);
    static constexpr float rubSeconds = 3;
    Sound rubbing;

    void Start() override {
        WhenRubbed(lipstick, rubSeconds, [this] { Speak(); });
        WhenReleased(lipstick, [this] { rubbing.Stop(); });
        WhenTapped(cat, [this] { answer->IsShown() ? Crown() : Doubt(cat); });
        WhenTapped(frog, [this] { Doubt(frog); });
        WhenTapped(queen, [this] { Doubt(queen); });
    }

    // What is left alone for a second writes itself again.
    void Step() override {
        float left = 1 - HeldShare(lipstick);
        if (left < lipstick->opacity && !rubbing.IsOn()) rubbing = Loop("brush");
        if (left == 1 && lipstick->opacity < 1) Play("scratch");
        lipstick->opacity = left;
    }

    void Speak() {
        rubbing.Stop();
        Play("magic");
        lipstick->Hide();
        answer->FadeIn(0.5f);
    }

    void Doubt(Node& who) {
        Wrong(who);
        if (!answer->IsShown()) Say(queen, "It says Snow White!");
    }

    void Crown() {
        Win(1.8f);
        Play("cat");
        crown->MoveTo(cat->position + Vec2{-52, 92}, 0.5f);
        queen->SetFace("face-with-open-mouth");
        dwarf->MoveBy({300, 0}, 1.5f);
    }
};
LEVEL(Level224);
