/*
 * Strokes across the dog send the fleas off, and Sleep follows when none is left. The dog, the
 * fleas and the spots each react to the stroke: a flea hops away, a spot goes to Res, and a stroke
 * that ends with scratched still set only tickles.
 */
#include "game/levels/framework/Level.h"

// The spots that look back at you are fleas.
class Level804 : public LevelBase {
    PIECES(Node, fleas, 21);
    PIECES(Node, spots, 4);
    PIECE(Node, dog, leg, closed, open);
    PIECE(Person, boy);
    int left = 21;
    bool scratched = false;              // and no flea caught

    void Start() override {
        WhenDrawn(dog, [this] { scratched = true; });
        WhenDrawn(fleas, [this](Node& flea) { Hop(flea); });
        WhenDrawn(spots, [this] { Hurt(); });
        WhenLifted([this] { if (scratched) Tickle(); });
        WhenShaken([this] { Tickle(); });
    }

    void Hop(Node& flea) {
        scratched = false;
        // A locked flea is already in the air and a hidden one has left, so each lowers the count
        // just once.
        if (!flea.IsLocked() && flea.IsShown()) Leave(flea);
    }

    Routine Leave(Node& flea) {
        Lock lock(flea);
        Play("pop");
        // Off to the side it sits on: from x = -30 it lands at -530.
        co_await flea.JumpTo(flea.position + Vec2{flea.position.x < 0 ? -500.f : 500.f, -200}, 400, 0.7f);
        flea.Hide();
        if (--left == 0) Win(Sleep());
    }

    void Tickle() {
        scratched = false;
        Play("bounce");
        // Fleas in mid-jump are left out, as a nudge would disturb their flight.
        for (Node& flea : fleas) if (!flea.IsLocked()) flea.Nudge({0, 60});
        Say(dog, "Again!");
    }

    void Hurt() {
        Play("dog");
        Say(dog, "Ow! That's me!");
        Res();
    }

    Routine Sleep() {
        co_await Wait(0.6f);
        leg->StopPlaying();
        co_await leg->TurnTo(0, 0.7f);
        open->ReplaceWith(closed);
        dog->SetMood("asleep");
        Play("snore");
        boy->SetFace("astonished-face");
        // 21 fleas and 4 real spots make the 25.
        Say(boy, "Four? I paid for 25!");
    }
};
LEVEL(Level804);
