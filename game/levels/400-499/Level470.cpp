/*
 * A knight gets a unicorn for a coin and gallops off, which shakes the pretzels from its horn.
 * Bringing the unicorn to him or to the coin wins through Gallop. Bringing him the lance alone
 * makes him Run a short way on foot and come back, and the level goes on.
 */
#include "game/levels/framework/Level.h"

// What holds the pretzels up is a horn: a unicorn is a horse and a lance.
class Level470 : public LevelBase {
    PIECE(Node, unicorn, saddle, coin, lance);
    PIECES(Node, pretzels, 4);
    PIECE(Person, knight, rival);

    void Start() override {
        WhenBrought(unicorn, Pieces{knight, coin}, [this] { Win(Gallop()); });
        WhenBrought(lance, knight, [this] { Run(); });
    }

    // On his own two feet.
    Routine Run() {
        // Neither can be moved until he is back and standing.
        Lock lock(knight, lance);
        SendHome(lance);
        Play("steps");
        knight->SetPose("run");
        Say(knight, "Clip-clop! Clip-clop! Puff.");
        co_await knight->MoveBy({180, 0}, 0.7f);
        co_await knight->GoHome();
        knight->SetPose("stand");
    }

    Routine Gallop() {
        Play("coin");
        coin->Vanish();
        unicorn->GoHome();
        co_await knight->JumpTo(saddle->PlaceIn(*knight->Parent()), 100, 0.6f);
        knight->SetFace("grinning-face-with-big-eyes");
        Play("horse");
        for (int i = 0; i < pretzels.size(); i++) {
            pretzels[i].TurnBy(360, 0.8f);
            // The four fly off at 20, 65, 110 and 155 degrees.
            pretzels[i].MoveBy(Turned({1500, 0}, 20 + 45.f * i), 0.9f);
        }
        // Both jump by the same offset in the same time, so he stays in the saddle.
        for (Node& one : Pieces{knight, unicorn}) one.JumpTo(one.position + Vec2{-120, 60}, 70, 0.8f);
        co_await Wait(0.8f);
        Play("sparkle");
        rival->SetFace("astonished-face");
        Say(rival, "Is that a horn? I'm getting off.");
        co_await Wait(1.5f);
        rival->SetPose("stand");
        co_await rival->JumpTo(rival->position + Vec2{-130, -60}, 50, 0.5f);
        rival->SetPose("scared");
    }
};
LEVEL(Level470);
