#include "game/levels/framework/Level.h"

// It isn't the coin that has a head and tails, it's the gentleman.
class Level898 : public LevelBase {
    PIECE(Node, coin, head, tails, crown, ground, left, right, top);
    PIECE(Person, gentleman, rival, lady);
    PIECES(Node, lemons, 2);
    PIECES(Node, catchers, 2);
    static constexpr float airborneSeconds = 1.6f, passSeconds = 0.6f, height = 300;

    void Start() override {
        WhenBrought(catchers, head, [&, this](Node& catcher) { Win(Catch(catcher, true)); });
        WhenBrought(catchers, tails, [&, this](Node& catcher) { Res(Catch(catcher, false)); });
        WhenBrought(catchers, coin, [this](Node& catcher) { Refuse(catcher, gentleman, "Up there it's neither heads nor tails!"); });
        Juggle(coin, 0);
        Juggle(lemons[0], 0.75f);
        Juggle(lemons[1], 1.5f);
    }

    // Up in front of him, high over his head, and down behind his back.
    Routine Juggle(Node& piece, float delay) {
        co_await Wait(delay);
        while (!IsOver()) {
            co_await piece.JumpTo(right->position, height, airborneSeconds);
            if (IsOver()) co_return;
            co_await piece.MoveTo(left, passSeconds);
        }
    }

    Routine Catch(Node& catcher, bool heads) {
        Node& spot = heads ? crown : ground;
        co_await catcher.SeatOn(spot);
        coin->KillTweens();
        coin->ToFront();
        co_await coin->MoveTo(top, 0.3f);
        co_await coin->MoveTo(spot, 0.4f, Ease::InQuad);
        Play("coin");
        gentleman->SetFace(heads ? "flushed-face" : "smirking-face");
        rival->SetFace(heads ? "face-with-open-mouth" : "grinning-squinting-face");
        lady->SetFace(heads ? "star-struck" : "loudly-crying-face");
        Say(gentleman, heads ? "On my head ... Heads!" : "On my coat tails. Tails!");
    }
};
LEVEL(Level898);
