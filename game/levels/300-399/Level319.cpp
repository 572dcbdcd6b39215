#include "game/levels/framework/Level.h"
#include "game/levels/framework/Pinch.h"

// He needs a bigger heart, with room for both.
class Level319 : public LevelBase {
    PIECE(Node, heart, dog);
    PIECE(Person, woman, man);
    static constexpr float wideOpen = 2, largeScale = 3.05f, inside = 0.55f;
    bool isLarge = false;
    int guests = 0;

    void Start() override {
        WhenBrought(dog, heart, [this] { isLarge ? MoveIn(dog, -75) : Refuse(dog, man, "One paw is in!"); });
        WhenBrought(woman, heart, [this] { Ask(); });
    }

    void Step() override {
        if (isLarge || heart->scale.x <= wideOpen) return;
        isLarge = true;
        Play("heartbeat");
        heart->Get<Pinch>()->SetOn(false);         // it never shrinks again
        heart->ScaleTo(largeScale, 0.2f);
        man->SetFace("smiling-face-with-hearts");
    }

    void MoveIn(Node& guest, float x) {
        Play("snap");
        guest.SetTouchable(false);
        guest.SetParent(heart);
        guest.ScaleTo(inside / largeScale, 0.3f);
        guest.MoveTo(Vec2{x, 10} * (1 / largeScale), 0.3f);
        if (++guests == 2) Win(LookRound());
    }

    void Ask() {
        if (!isLarge) return Refuse(woman, woman, "I don't fit in! And it's full of dog hair.");
        MoveIn(woman, 70);
        if (!IsOver()) Say(woman, "And where is he?");
    }

    Routine LookRound() {
        woman->SetFace("smiling-face-with-smiling-eyes");
        co_await Wait(0.6f);
        Play("dog");
        Say(woman, "Roomy! Who lived here before me?");
    }
};
LEVEL(Level319);
