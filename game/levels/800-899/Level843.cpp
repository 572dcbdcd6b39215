#include "game/levels/framework/Level.h"

// It isn't the name that is exciting, but the drum roll before it.
class Level843 : public LevelBase {
    PIECE(Node, envelope, flap, card, drum);
    PIECE(Person, lady, drummer);
    PIECES(Person, guests, 4);
    PIECES(Node, confetti, 3);
    static constexpr float roll = 1;
    const std::vector<std::string> words = {"And ...", "... the winner ...", "... is ..."};
    const std::vector<std::string> faces = {"slightly-smiling-face", "astonished-face", "flushed-face"};
    int torn = 0;
    double quiet = 0;                    // when the drum has rolled to its end

    void Start() override {
        WhenTapped(envelope, [this] { Tear(); });
        WhenTapped(lady, [this] { Tear(); });
        WhenTapped(Pieces{drummer, drum}, [this] {
            Drum();
            quiet = 0;               // who drums himself has waited
            for (Person& guest : guests) guest.SetFace("astonished-face", roll);
        });
    }

    void Drum() {
        Play("drum");
        drummer->Shake(6, roll);
    }

    void Tear() {
        double now = GetScene().waits.Now();
        if (now < quiet) return Res(Blurt());
        quiet = now + roll;
        Play("paper");
        Drum();
        Say(lady, words[size_t(torn)]);
        for (Person& guest : guests) guest.SetFace(faces[size_t(torn)]);
        torn++;
        flap->ScaleTo({1, 1 - 0.6f * float(torn)}, 0.2f);
        if (torn == 3) Win(Announce());
    }

    // It's out before anybody has woken up.
    Routine Blurt() {
        Play("paper");
        for (Person& guest : guests) guest.SetFace("yawning-face");
        Say(lady, "Andthewinneris... Oops! Too quick.");
        co_return;
    }

    Routine Announce() {
        for (Person& guest : guests) guest.MoveBy({0, 60}, 0.4f);
        co_await Wait(1.8f);
        card->PopIn();
        Play("tada");
        Say(lady, "BOB!");
        for (Node& piece : confetti) piece.PopIn();
        for (Person& guest : guests) guest.SetPose("cheer");
        for (Person& guest : guests) guest.SetFace("grinning-face");
        co_await Wait(0.8f);
        guests[3].SetFace("face-with-spiral-eyes");
        guests[3].MoveBy({-50, -40}, 0.6f);
        guests[3].TurnTo(-80, 0.6f);
    }
};
LEVEL(Level843);
