#include "game/levels/framework/Level.h"

// It isn't the name that is exciting, but the drum roll before it.
class Level843 : public LevelBase {
    PIECE(Node, envelope, flap, card, drum, statue);
    PIECE(Person, lady, drummer);
    PIECES(Person, guests, 4);
    PIECES(Node, confetti, 3);
    static constexpr float roll = 5;
    int torn = 0;
    double quiet = 0;                    // when the drum has rolled to its end

    void Start() override {
        WhenTapped(Pieces{drummer, drum}, [this] {
            Drum();
            Say(guests[1], "Ooh! Who's won?");
        });
        WhenTapped(Pieces{envelope, lady}, [this] {
            if (GetScene().waits.Now() >= quiet) Yawn();
            else if (++torn < 3) Tear();
            else Win(Announce());
        });
    }

    void Drum() {
        quiet = GetScene().waits.Now() + roll;
        Play("drum");
        drummer->Shake(6, roll);
        for (Person& guest : guests) guest.SetFace("astonished-face", roll);
    }

    void Yawn() {
        Play("yawn");
        for (Person& guest : guests) guest.Nudge({0, -12});
        Say(lady, "And the winner is ... Look at them! Not even a bit excited.");
    }

    // Bit by bit, and the drum rolls on.
    Routine Tear() {
        Lock lock(envelope, lady);
        Drum();
        Play("paper");
        Say(lady, "And the winner is ...");
        flap->ScaleTo({1, 1 - 0.6f * float(torn)}, 0.4f);
        co_await Wait(1);
        Say(guests[1], "Ooh! Who's won?");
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
