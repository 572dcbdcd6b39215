#include "game/levels/framework/Level.h"

// A squid that is pricked squirts ink, and nobody finds a diver behind that.
class Level1060 : public LevelBase {
    PIECE(Node, squid, urchin, ink, shark);
    PIECE(Person, diver);
    PIECES(Node, puffs, 11);

    void Start() override {
        WhenBrought(urchin, squid, [this] { Squirt(); });
    }

    Routine Squirt() {
        Play("swish");
        ink->position = squid->position + Vec2{0, -135};
        if (Distance(ink->position, diver->position) <= 110) GiveUp();
        else Res(1);
        urchin->GoHome();
        squid->Punch(0.1f);
        for (Node& puff : puffs) {
            puff.PopIn();
            co_await Wait(0.03f);
        }
        squid->MoveTo(squid->Home(), 0.8f, Ease::InOutSine);
    }

    // The shark turns round and round, and swims off.
    Routine GiveUp() {
        Win(6.4f);
        co_await Wait(0.5f);
        for (int look = 0; look < 5; look++) {
            Play("swish");
            shark->scale.x *= -1;
            co_await Wait(0.7f);
        }
        co_await shark->MoveXTo(1500, 1, Ease::InQuad);
        co_await Wait(0.6f);
        ink->FadeOut(0.6f);
        co_await Wait(0.3f);
        Play("snap");
        diver->SetFace("grinning-face-with-smiling-eyes");
        diver->Punch(0.08f);
    }
};
LEVEL(Level1060);
