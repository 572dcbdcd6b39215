/*
 * Each tap on the envelope or the lady goes to Tear, which measures the time since the tap before.
 * Three patient taps win with Announce, while hurried ones tear more and spoil the win, until Yawn
 * ends the try. Drum plays the roll in between and shows on the guests' faces whether anybody has
 * hurried.
 */
#include "game/levels/framework/Level.h"

// It isn't the name that is exciting, but the wait before it.
class Level843 : public LevelBase {
    PIECE(Node, envelope, flap, card, statue);
    PIECE(Person, lady, drummer);
    PIECES(Person, guests, 4);
    PIECES(Node, confetti, 3);
    static constexpr double slow = 1;
    int torn = 0;
    bool isHasty = false;
    // One second before zero, so that the first tap never counts as hurried, even at time 0.
    double last = -slow;

    void Start() override {
        WhenTapped(Pieces{envelope, lady}, [this] { Tear(); });
    }

    // Whoever can't wait for the end of the drum roll tears off twice as much.
    void Tear() {
        double now = GetScene().waits.Now();
        bool hurries = now - std::exchange(last, now) < slow;
        isHasty = isHasty || hurries;
        // Taps without hurry give 1, 2, 3 and win. A hurried second tap gives 1 + 2 = 3, but
        // `isHasty` bars the win, and the next tap goes beyond 3.
        torn += hurries ? 2 : 1;
        if (torn > 3) return Res(Yawn());
        if (torn == 3 && !isHasty) return Win(Announce());
        Drum();
        Play("paper");
        Say(lady, "And the winner is ...");
        // One tear leaves a height of 0.4, and two give -0.2, which turns the flap over. Announce
        // goes on to -0.8, the value for three.
        flap->ScaleTo({1, 1 - 0.6f * float(torn)}, 0.4f);
    }

    void Drum() {
        Play("drum");
        drummer->Shake(6, float(slow));
        for (Person& guest : guests) guest.SetFace(isHasty ? "yawning-face" : "astonished-face");
    }

    Routine Yawn() {
        card->PopIn();
        Play("yawn");
        for (Person& guest : guests) {
            guest.SetFace("yawning-face");
            guest.Nudge({0, -12});
        }
        co_await Wait(0.5f);
        Say(lady, "And the winner is ... Look at them! Bored stiff.");
    }

    Routine Announce() {
        Say(lady, "And the winner is ...");
        Drum();
        flap->ScaleTo({1, -0.8f}, 0.6f);
        for (Person& guest : guests) guest.MoveBy({0, 60}, 0.4f);
        co_await Wait(1.8f);
        card->PopIn();
        Play("tada");
        Say(lady, "BOB!");
        for (Node& piece : confetti) piece.PopIn();
        for (Person& guest : guests) guest.SetPose("cheer");
        for (Person& guest : guests) guest.SetFace("grinning-face");
        co_await Wait(0.8f);
        drummer->SetFace("star-struck");
        Say(drummer, "That's ME!");
        co_await statue->JumpTo(drummer->position + Vec2{115, 0}, 150, 0.6f);
    }
};
LEVEL(Level843);
