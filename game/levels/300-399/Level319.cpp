/*
 * The heart must be pinched wide, then take in the dog and last the woman, who wins the level.
 * isLarge and isDogIn keep that order: whoever comes too early is refused with a hint at what is
 * lacking. MoveIn serves both guests, who become children of the heart.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Pinch.h"

// He needs a bigger heart, with room for both. And she only moves in with somebody who has kept his dog.
class Level319 : public LevelBase {
    PIECE(Node, heart, dog);
    PIECE(Person, woman, man);
    static constexpr float wideOpen = 2.05f, largeScale = 3.05f, inside = 0.55f;
    bool isLarge = false, isDogIn = false;

    void Start() override {
        WhenPinched(heart, wideOpen, [this] { Widen(); });
        WhenBrought(dog, heart, [this] {
            if (!isLarge) return Refuse(dog, man, "That's one paw in!");
            isDogIn = true;
            MoveIn(dog, -75);
        });
        WhenBrought(woman, heart, [this] {
            // Size comes before the dog, so she names the first thing that is still to be done.
            if (!isLarge) return Refuse(woman, woman, "I'll never fit! And it's full of dog hair.");
            if (!isDogIn) return Refuse(woman, woman, "And where's the dog?");
            MoveIn(woman, 70);
            Win(LookRound());
        });
    }

    void Widen() {
        isLarge = true;
        Play("heartbeat");
        heart->Get<Pinch>()->SetOn(false);         // it never shrinks again
        heart->ScaleTo(largeScale, 0.2f);
        man->SetFace("smiling-face-with-hearts");
    }

    void MoveIn(Node& guest, float x) {
        Play("snap");
        guest.SetTouchable(false);
        // From here on the guest's scale and position count within the heart, which is why both
        // are divided by its scale below.
        guest.SetParent(heart);
        // 0.55 / 3.05 is about 0.18, and the heart's own 3.05 brings it back to 0.55.
        guest.ScaleTo(inside / largeScale, 0.3f);
        // In the same way the dog's -75 becomes about -24.6 inside the heart.
        guest.MoveTo(Vec2{x, 10} * (1 / largeScale), 0.3f);
    }

    Routine LookRound() {
        woman->SetFace("smiling-face-with-smiling-eyes");
        co_await Wait(0.6f);
        Play("dog");
        Say(woman, "Roomy! Who lived here before me?");
    }
};
LEVEL(Level319);
