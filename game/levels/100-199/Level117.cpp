#include "game/levels/framework/Level.h"

// The moon hides behind the cloud, the cloud behind the mountain, and the mountain where she will never look.
class Level117 : public LevelBase {
    PIECE(Node, moon, cloud, mountain, behindHer);
    PIECE(Person, girl);
    VALUE(std::string, andMe, tooSmall, where);
    int hidden = 0;

    void Start() override {
        WhenBrought(moon, cloud, [this] { Hide(moon, 0); });
        WhenBrought(moon, mountain, [this] { Hide(moon, 0); });
        WhenBrought(cloud, mountain, [this] { Hide(cloud, 1); });
        WhenBrought(mountain, girl, [this] { Hide(mountain, 2); });
        WhenBrought(mountain, cloud, [this] { Refuse(mountain, cloud, tooSmall); });
    }

    void Hide(Node& who, int turn) {
        if (hidden != turn) return Refuse(who, Pieces{moon, cloud}[hidden], andMe);
        Play("swish");
        if (++hidden == 3) Win(Seek());
        else who.Vanish(0.3f);
    }

    Routine Seek() {
        mountain->SetIndex(girl->Index());
        co_await mountain->SeatOn(behindHer);
        co_await Wait(0.4f);
        girl->SetFace("confused-face");
        Say(girl, where);
    }
};
LEVEL(Level117);
