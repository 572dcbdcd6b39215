#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

// Everybody has somebody else's head. Only the bat has her own, and it's the wrong way up for one who hangs by her toes.
class Level373 : public LevelBase {
    PIECES(Node, heads, 4);              // on the witch, the dragon, the cat and the hen
    PIECE(Node, mask, bat, frog);
    PIECE(Person, wizard);
    Slots* slots = nullptr;
    const std::vector<int> owners = {2, 3, 0, 1};
    bool isRotated = false;

    void Start() override {
        slots = &SwapPlaces("heads", [this] { CheckWin(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { mask->TurnTo(180, 0.5f); });
        When([this] { return std::abs(Signed(mask->angle)) > 170; }, [this] { Rotated(); });
    }

    void Rotated() {
        isRotated = true;
        mask->SetTouchable(false);
        mask->angle = 180;
        Play("snap");
        Say(bat, "Ahh! That's better!");
        CheckWin();
    }

    void CheckWin() {
        for (int i = 0; i < heads.size(); i++)
            if (slots->Of(i) != owners[i]) return;
        if (!isRotated) return Say(bat, "Why aren't you all upside down?");
        Win(SneezeAgain());
    }

    Routine SneezeAgain() {
        Play("tada");
        for (Node& head : heads) head.Punch(0.2f);
        co_await Wait(1);
        Say(wizard, "Ah ... ah ...");
        for (Node& head : heads) head.Shake(6, 1.2f);
        co_await Wait(1.4f);
        Play("sneeze");
        frog->PopIn(0.1f);
        Say(wizard, "Oh, croak.");
    }
};
LEVEL(Level373);
