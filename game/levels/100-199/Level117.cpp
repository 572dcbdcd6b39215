#include "game/levels/framework/Level.h"

// The moon hides behind the cloud, the cloud behind the mountain, and the mountain where she will never look.
class Level117 : public LevelBase {
    PIECE(Node, moon, cloud, mountain, behindHer);
    PIECE(Person, girl);
    VALUE(std::string, andMe, tooSmall, where);
    int hidden = 0;

    void Start() override {
        WhenPut(moon, cloud, [this] { Hide(moon, 0); });
        WhenPut(moon, mountain, [this] { Refuse(moon, mountain); });
        WhenPut(cloud, mountain, [this] { Hide(cloud, 1); });
        WhenPut(mountain, girl, [this] { Hide(mountain, 2); });
        WhenPut(mountain, cloud, [this] { Refuse(mountain, cloud, tooSmall); });
    }

    void Hide(Node& who, int turn) {
        if (hidden != turn) return Fail(who);
        Play("swish");
        if (++hidden == 3) Seek();
        else who.Vanish(0.3f);
    }

    Routine Seek() {
        Win(3);
        mountain->SetIndex(girl->Index());
        co_await mountain->SeatOn(behindHer);
        co_await Wait(0.4f);
        girl->SetFace("confused-face");
        Say(girl, where);
    }

    void Fail(Node& who) {
        Say(Pieces{moon, cloud}[hidden], andMe);
        Wrong(who, [this] {
            hidden = 0;
            for (Node& piece : Pieces{moon, cloud, mountain}) {
                piece.Show();
                piece.GoHome();
            }
        });
    }
};
LEVEL(Level117);
