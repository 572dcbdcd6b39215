/*
 * The level is won when the letter or the mouse stands on its head, or when the phone itself is
 * turned upside down. Whichever it was, Meet brings both pieces to the same final angles before
 * the bat flies to its chair.
 */
#include "game/levels/framework/Level.h"

// A bat writes head down.
class Level961 : public LevelBase {
    PIECE(Node, letter, mouse, bat, flame, chair, menu);
    static constexpr float winAngleTolerance = 12;

    void Start() override {
        WhenTurned(Device::Pose::UpsideDown, [this] { Win(Meet()); });
        WhenReleased(letter, [this] { Puzzle(); });
        WhenReleased(mouse, [this] { mouse->TurnTo(0, 0.4f); });
        When([this] { return IsTurned(letter) || IsTurned(mouse); }, [this] { Win(Meet()); });
    }

    // The remainder takes whole turns out, so 190 and -170 degrees both come to 10 and count,
    // while 165 misses by 15 and doesn't.
    static bool IsTurned(Node& piece) { return std::abs(std::remainder(piece.angle - 180, 360.f)) <= winAngleTolerance; }

    void Puzzle() {
        // Upright and upside down are both 0 here, and lying on its side is 90: a letter at 100
        // degrees gives 80 and gets the remark.
        float aslant = std::abs(std::remainder(letter->angle, 180.f));
        if (aslant > 45) Say(mouse, "Z, O? Who's Zo?");
    }

    Routine Meet() {
        Lock lock(letter, mouse);
        Play("snap");
        mouse->TurnTo(0, 0.4f);
        letter->TurnTo(180, 0.2f, Ease::OutBack);
        Say(mouse, "It's ON!");
        co_await Wait(1);
        Play("fire");
        flame->PopIn();
        Play("fly");
        bat->TurnTo(0, 1);
        co_await bat->MoveTo(chair, 1.2f, Ease::InOutSine);
        menu->PopIn();
        Say(bat, "I'll have the puos.");
    }
};
LEVEL(Level961);
