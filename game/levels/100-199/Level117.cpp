#include "game/levels/framework/Level.h"

// The moon hides behind the cloud, the cloud behind the mountain, and the mountain where she will never look.
class Level117 : public LevelBase {
    PIECE(Node, moon, cloud, mountain);
    PIECE(Person, girl);
    VALUE(std::string, andUs, tooSmall);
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
        who.Vanish(0.3f);
        if (++hidden < 3) return;
        girl->SetFace("confused-face");
        Win(1);
    }

    void Fail(Node& who) {
        Say(who, andUs);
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
