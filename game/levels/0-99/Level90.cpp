#include "game/levels/framework/Level.h"

// He isn't cross with her, he's only shy: his eye has to be turned up until it looks into hers.
class Level90 : public LevelBase {
    PIECE(Node, stalk, lady);
    PIECES(Node, lids, 2);
    PIECES(Node, blushes, 2);
    static constexpr float herEye = -38, nearEnough = 25;        // degrees

    void Start() override {
        WhenReleased(stalk, [this] { LetAnswer(lady, "tap"); });
        WhenTaken(lady, [this] { stalk->TurnTo(-stalk->angle, 0.3f); });         // to his other shoe
        WhenTurned(Device::Pose::UpsideDown, [this] { Win(Meet()); });
        When([this] { return stalk->IsHeld() && std::abs(Signed(stalk->angle - herEye)) < nearEnough; }, [this] { Win(Meet()); });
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
