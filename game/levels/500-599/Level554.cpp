/*
 * Ends the working day through one routine, Leave, which is reached by bringing the foreman the
 * bell or by turning the clock's long hand close to zero.
 */
#include "game/levels/framework/Level.h"

// The lion works here, and goes home when the bell rings.
class Level554 : public LevelBase {
    PIECE(Node, bell, hand, shortHand, longHand, moustache, lion, body, lunchbox);
    PIECE(Person, foreman);
    PIECES(Person, builders, 3);
    static constexpr float near = 25;

    void Start() override {
        WhenBrought(bell, foreman, [this] { Win(Leave()); });
        WhenTaken(moustache, [this] { Play("zip"); });
        // Both sides of zero count: -20 and 20 pass, 25 doesn't. Leave then turns the hand the
        // rest of the way.
        When([this] { return std::abs(Signed(longHand->angle)) < near; }, [this] { Win(Leave()); });
        Play("scream");
    }

    Routine Leave() {
        bell->SeatOn(hand);
        Play("bell");
        bell->Shake(20, 0.8f);
        longHand->TurnTo(0, 0.5f);
        shortHand->TurnTo(-150, 0.5f);
        co_await Wait(0.8f);
        Play("lion");
        // Has to come before the lion moves, so that the lunchbox travels along.
        lunchbox->SetParent(lion);
        Say(body, "See you tomorrow!");
        // The builders cheer after this wait, when the lion has gone.
        co_await lion->MoveXTo(620, 1.8f, Ease::InQuad);
        for (Person& builder : builders) {
            builder.SetFace("grinning-face");
            builder.SetPose("cheer");
        }
        foreman->SetFace("face-exhaling");
        Play("wow");
    }
};
LEVEL(Level554);
