/*
 * Turns the tiger round for a few seconds when he is distracted, and lets the vet give her jab in
 * that time. Tapping him, the lollipop behind him or the vet herself behind him all lead to
 * LookRound(). isLookingRight is the state that decides everything: while it is true the attempts
 * end in Jab(), otherwise in another look or in Cuddle().
 */
#include "game/levels/framework/Level.h"

// He is only a large cat, and no cat can resist a thing that twitches. Then he doesn't see who comes from behind.
class Level260 : public LevelBase {
    PIECE(Node, tiger, go, lollipop, behind, plaster, vetArms);
    PIECE(Person, vet);
    static constexpr float looksAway = 7, reach = 200;
    bool isLookingRight = false;

    void Start() override {
        WhenTapped(tiger, [this] { LookRound(); });
        WhenBrought(lollipop, behind, [this] { LookRound(); });
        WhenBrought(vet, Pieces{behind, tiger}, [this] {
            if (!IsBehindHim()) return;
            if (isLookingRight) Win(Jab());
            else LookRound();
        });
        WhenTapped(vet, [this] { if (isLookingRight) Win(Jab()); });
        WhenTapped(go, [this] { isLookingRight ? Win(Jab()) : Res(Cuddle()); });
    }

    // Which side is behind depends on where he looks. With the tiger at x = 0 the border is at
    // 100: while he looks right she is behind him below that, while he looks left from 100
    // upwards.
    bool IsBehindHim() const { return (vet->position.x < tiger->position.x + reach / 2) == isLookingRight; }

    void LookRound() {
        // A second distraction must not flip him back, nor does it add to the 7 seconds.
        if (isLookingRight) return;
        isLookingRight = true;
        Say(tiger, "Ooh! What's that?");
        tiger->scale.x = -tiger->scale.x;
        After(looksAway, [this] {
            // Once the level is over he stays as he is, or he would turn round in the middle of
            // the ending.
            if (IsOver()) return;
            isLookingRight = false;
            tiger->scale.x = -tiger->scale.x;
        });
    }

    // From where he has his tail.
    Routine Jab() {
        vet->LetGo();
        co_await vet->MoveTo({tiger->position.x - reach, vet->Home().y}, 0.3f);
        Play("squirt");
        plaster->PopIn();
        vet->MoveBy({-30, 0}, 0.3f);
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
