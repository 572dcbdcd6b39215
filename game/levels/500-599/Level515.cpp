/*
 * Nine passengers tell the guard three jokes, and each has to get past him without setting him off
 * while he's still laughing. Tapping and dragging both lead to Tell, which counts the teller,
 * sends him in and starts Laugh for a new joke. Laugh marks the joke as known only when his breath
 * is back, and Continue hands Blow to Win once all have told theirs.
 */
#include "game/levels/framework/Level.h"

// Nobody laughs at the same joke twice, but everybody needs his breath back after a new one.
class Level515 : public LevelBase {
    PIECES(Person, passengers, 9);       // the first knows the same joke as the fourth and the seventh
    PIECE(Person, guard);
    PIECE(Node, cap, whistle, mouth, train, door);
    static constexpr int jokes = 3;
    static constexpr float breath = 3;
    int told = 0;
    bool known[jokes] = {}, isLaughing = false;

    void Start() override {
        WhenTapped(passengers, [this](int i) { Walk(i); });
        WhenBrought(passengers, guard, [this](int i) { Tell(i); });
    }

    Routine Walk(int who) {
        Person& teller = passengers[who];
        {
            // The lock has to end with this block, since Tell starts GetIn, which locks the teller
            // anew.
            Lock lock(teller);
            Play("steps");
            co_await teller.MoveTo(guard->Place() + Vec2{-150, -40}, 0.6f);
        }
        if (!IsOver()) Tell(who);
    }

    void Tell(int who) {
        int joke = who % jokes;
        // Even the same joke is too early here: passenger 3 has joke 0 like passenger 0, and it
        // isn't known until that laugh is over.
        if (isLaughing && !known[joke]) return Res(FallOver());
        told++;
        GetIn(passengers[who]);
        // A known joke told during the laughter needs nothing more: Laugh calls Continue at its
        // end, and told has gone up by then.
        if (!known[joke]) Laugh(joke);
        else if (!isLaughing) {
            guard->SetFace("unamused-face");
            Continue("Heard that one.");
        }
    }

    Routine GetIn(Person& teller) {
        Lock lock(teller);
        teller.ScaleTo(0.8f, 0.6f);
        co_await teller.MoveTo(door, 0.6f);
        teller.Vanish(0.2f);
    }

    void Continue(const std::string& words) {
        if (told == passengers.size()) Win(Blow());
        else Say(guard, words);
    }

    Routine Laugh(int joke) {
        isLaughing = true;
        Play("laugh");
        Say(guard, "HAHAHA!");
        guard->SetFace("face-with-tears-of-joy");
        guard->SetPose("hold");
        cap->TurnTo(28, 0.3f);
        guard->StartPlaying("shake", 8, 0.3f);
        co_await Wait(breath);
        // He may have fallen over in the meantime, and the relieved face mustn't replace that
        // ending.
        if (IsOver()) co_return;
        known[joke] = true;
        isLaughing = false;
        guard->StopPlaying();
        guard->SetFace("relieved-face");
        cap->TurnTo(0, 0.3f);
        Continue("Phew!");
    }

    Routine FallOver() {
        Play("laugh");
        guard->StopPlaying();
        Say(guard, "HAHAHA! Stop! My sides!");
        co_await Wait(0.6f);
        Play("fall");
        guard->ToFront();
        co_await guard->TurnTo(95, 0.5f, Ease::InQuad);
    }

    Routine Blow() {
        Say(guard, "Heard that one.");
        guard->SetFace("neutral-face");
        co_await Wait(1.5f);
        whistle->SeatOn(mouth);
        co_await Wait(0.4f);
        Play("whistle");
        Say(guard, "Peeeep!");
        co_await Wait(0.6f);
        Play("train");
        co_await train->MoveBy({-1400, 0}, 2, Ease::InQuad);
    }
};
LEVEL(Level515);
