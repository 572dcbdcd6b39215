#include "game/levels/framework/Level.h"

// He needs a bigger heart, with the dog in it first.
class Level319 : public LevelBase {
    PIECE(Node, heart, dog);
    PIECE(Person, woman, man);
    static constexpr float wideOpen = 2, largeScale = 2.5f, inside = 0.55f;
    bool isLarge = false;

    void Start() override {
        WhenBrought(dog, heart, [this] { isLarge ? MoveIn(dog, -75) : Refuse(dog, man, "One paw is in!"); });
        WhenBrought(woman, heart, [this] { Ask(); });
    }

    void Step() override {
        if (isLarge || heart->scale.x <= wideOpen) return;
        isLarge = true;
        Play("heartbeat");
        heart->SetTouchable(false);
        heart->ScaleTo(largeScale, 0.2f);
        man->SetFace("smiling-face-with-hearts");
    }

    void MoveIn(Node& guest, float x) {
        Play("snap");
        guest.SetTouchable(false);
        guest.ScaleTo(inside, 0.3f);
        guest.MoveTo(heart->position + Vec2{x, 10}, 0.3f);
    }

    void Ask() {
        if (!isLarge) return Refuse(woman, woman, "It's full of dog hair!");
        if (dog->scale.x > inside) return Refuse(woman, woman, "And where is he?");
        Win(2.5f);
        MoveIn(woman, 70);
        woman->SetFace("smiling-face-with-smiling-eyes");
        After(0.6f, [this] {
            Play("dog");
            Say(woman, "All right!");
        });
    }
};
LEVEL(Level319);
