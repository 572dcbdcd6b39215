#include "game/levels/framework/Level.h"

// He isn't cross with her, he's only shy: his eye has to be turned up until it looks into hers.
class Level90 : public LevelBase {
    PIECE(Node, stalk, lady);
    PIECES(Node, lids, 2);
    PIECES(Node, blushes, 2);
    static constexpr float herEye = -38, nearEnough = 55;        // degrees
    float shoe = -150;                                           // the one that he looks at

    void Start() override {
        WhenReleased(stalk, [this] { if (!IsOver()) LookDown(); });
        WhenTaken(lady, [this] { LookAway(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { Win(Meet()); });
    }

    void Step() override {
        if (stalk->IsHeld() && std::abs(Signed(stalk->angle - herEye)) < nearEnough) Win(Meet());
    }

    void LookAway() {
        shoe = -shoe;
        stalk->TurnTo(shoe, 0.3f);
    }

    Routine LookDown() {
        Lock lock(stalk);
        Play("swish");
        Say(lady, "Peekaboo! Oh. Gone again.");
        co_await stalk->TurnTo(std::copysign(112.f, shoe), 0.3f);
        co_await stalk->TurnTo(shoe, 0.25f, Ease::OutBounce);
    }

    Routine Meet() {
        Play("sparkle");
        co_await stalk->TurnTo(herEye, 0.3f);
        co_await Wait(0.6f);
        for (Node& lid : lids) lid.Appear(0.5f);
        co_await Wait(0.7f);
        Play("kiss");
        for (Node& blush : blushes) blush.FadeIn(0.5f);
        Say(lady, "Did you just wink at me?");
    }
};
LEVEL(Level90);
