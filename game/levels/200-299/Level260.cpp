#include "game/levels/framework/Level.h"

// He is only a large cat, and no cat can resist a thing that twitches.
class Level260 : public LevelBase {
    PIECE(Node, tiger, go, lollipop, behind, plaster, vetArms, syringe);
    PIECE(Person, vet);
    static constexpr float looksAway = 4;
    bool isLookingRight = false;

    void Start() override {
        WhenTapped(tiger, [this] { LookRound(); });
        WhenBrought(lollipop, behind, [this] { LookRound(); });
        WhenTapped(vet, [this] { if (isLookingRight) Win(Jab()); });
        WhenTapped(go, [this] { isLookingRight ? Win(Jab()) : Slip(Cuddle()); });
    }

    void LookRound() {
        if (isLookingRight) return;
        isLookingRight = true;
        Say(tiger, "Ooh! What's that?");
        tiger->scale.x = -tiger->scale.x;
        After(looksAway, [this] {
            if (IsOver()) return;
            isLookingRight = false;
            tiger->scale.x = -tiger->scale.x;
        });
    }

    Routine Jab() {
        co_await vet->MoveBy({130, 0}, 0.3f);
        Play("squirt");
        plaster->PopIn();
        vet->MoveBy({-130, 0}, 0.3f);
        Say(tiger, "When do we start?");
    }

    Routine Cuddle() {
        Play("jump");
        co_await tiger->JumpTo(vetArms->position, 180, 0.7f);
        Play("cat");
        Say(tiger, "Mummy!");
    }
};
LEVEL(Level260);
