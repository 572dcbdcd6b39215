/*
 * The queen, brought to the pipe, is turned on the stub and wins. Until then Drip runs beside the
 * input handlers as an endless loop that ends once IsOver() is true. Holding the pipe merely
 * hushes the dripping.
 */
#include "game/levels/framework/Level.h"

// The tap has lost its handle, and the white queen's crown is one.
class Level784 : public LevelBase {
    PIECE(Node, pipe, queen, stub, drop);
    PIECE(Person, man, lady);
    static constexpr float dropDuration = 0.6f, delayBetweenDrops = 0.2f, fall = -200;

    void Start() override {
        WhenBrought(queen, pipe, [this] { Win(Close()); });
        WhenPressed(pipe, [this] { Say(man, "Silence! Can you stay there for three hours?"); });
        Drip();
    }

    Routine Drip() {
        while (!IsOver()) {
            drop->position = drop->Home();
            // Asked once per drop: a hand laid on the pipe in mid-fall counts from the next one.
            // The hidden drop still falls, which keeps the beat at 0.6 + 0.2 = 0.8 seconds.
            drop->SetShown(!pipe->IsHeld());
            if (drop->IsShown()) Play("plop");
            co_await drop->MoveYTo(drop->Home().y + fall, dropDuration, Ease::InQuad);
            drop->Hide();
            co_await Wait(delayBetweenDrops);
        }
    }

    Routine Close() {
        // Drip may still have a drop in the air at this moment.
        drop->KillTweens();
        drop->Hide();
        co_await queen->SeatOn(stub);
        Play("scratch");
        co_await queen->ScaleTo({-1, 1}, 0.3f);
        co_await queen->ScaleTo({1, 1}, 0.3f);
        man->SetFace("smirking-face");
        lady->SetFace("face-screaming-in-fear");
        Say(lady, "He's giving up his queen?");
        co_await Wait(1.5f);
        Say(man, "And that's mate in three.");
    }
};
LEVEL(Level784);
