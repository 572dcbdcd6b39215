/*
 * Puts a family to sleep upside down, and knows two ways to it. Turning the device runs TurnOver,
 * which rocks the cradle, hangs the parents the other way up and then calls Sleep; turning the
 * cradle far enough goes to Sleep directly. A cradle let go before that is turned back and rocked
 * by Swing.
 */
#include "game/levels/framework/Level.h"

// Nobody in this family sleeps with his head at the top.
class Level535 : public LevelBase {
    PIECE(Node, hanging, cradle, baby, dummy, cloak, fur, ceiling);
    PIECES(Node, openEyes, 3);                   // of mum, dad and the little one
    PIECES(Node, shutEyes, 3);
    PIECES(Node, parents, 2);
    static constexpr float overHead = 150;

    void Start() override {
        WhenTurned(Device::Pose::UpsideDown, [this] { Win(TurnOver()); });
        // Either way round counts: -160 passes as well as 160, and the cradle is then brought to
        // exactly 180.
        When([this] { return std::abs(Signed(cradle->angle)) >= overHead; }, [this] {
            cradle->TurnTo(180, 0.3f);
            Win(Sleep(-1));
        });
        WhenReleased(cradle, [this] { Swing(1); });
        WhenTapped(fur, [this] { KickOff(); });
    }

    Routine Swing(int times) {
        Lock lock(cradle);
        Play("babyLaugh");
        Say(baby, "Wheee!");
        cradle->TurnTo(0, 0.3f);
        for (; times > 0; times--) {
            co_await hanging->TurnTo(10, 0.35f);
            co_await hanging->TurnTo(-10, 0.5f);
        }
        co_await hanging->TurnTo(0, 0.35f);
        openEyes[1].ReplaceWith(shutEyes[1]);        // it works with Dad
    }

    void KickOff() {
        Play("swish");
        fur->JumpTo(fur->Home(), 120, 0.6f);
        Say(baby, "Too hot!");
    }

    // The floor is up there now.
    Routine TurnOver() {
        co_await Swing(3);
        baby->MoveBy({0, 80}, 0.4f);
        for (Node& one : parents) {
            one.TurnTo(180, 0.9f);
            one.MoveYTo(ceiling->position.y, 0.9f, Ease::InQuad);
        }
        co_await Sleep(1);
    }

    // The sign of the fall is in down: -1 drops the dummy 380 towards the bottom of the level, 1
    // towards its top, which is the ground once the device is upside down.
    Routine Sleep(float down) {
        Play("yawn");
        for (int i = 0; i < openEyes.size(); i++) openEyes[i].ReplaceWith(shutEyes[i]);
        cloak->PopIn();
        dummy->SetParent(GetNode());
        dummy->MoveBy({0, 380 * down}, 0.8f, Ease::InQuad);
        co_await Wait(0.9f);
        Play("snore");
        baby->SetMood("asleep");
        for (Node& one : parents) one.SetMood("asleep");
    }
};
LEVEL(Level535);
