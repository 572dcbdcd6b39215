#include "game/levels/framework/Level.h"

// Who has a skin like a tyre, and an itch, loves to be hugged by a porcupine.
class Level929 : public LevelBase {
    PIECE(Node, porcupine, rhino, lap, balloons, bang);
    PIECE(Person, seller);

    void Start() override {
        WhenBrought(porcupine, rhino, [this] { Win(Hug()); });
        WhenBrought(porcupine, Pieces{seller, balloons}, [this] { Burst(); });
        WhenTapped(porcupine, [this] { Prick(); });
    }

    void Prick() {
        Play("ouch");
        GetNode().Shake(14);
        Say(porcupine, "\"Ouch!\" That was your phone.");
    }

    void Burst() {
        Play("pop");
        bang->Appear(0.8f);
        seller->SetFace("face-screaming-in-fear", 2);
        for (Node& piece : Pieces{porcupine, balloons}) SendHome(piece);
        balloons->Hide();
        // The burst leaves no flag behind; once the balloons pop in again, everything is as
        // before.
        After(2.5f, [this] { balloons->PopIn(); });
        Say(seller, "Not again! My skin's as thin as theirs!");
    }

    Routine Hug() {
        // Not awaited: the scratching is heard while it's still settling.
        porcupine->SeatOn(lap);
        Play("scratch");
        co_await Wait(0.5f);
        rhino->SetMood("in love");
        porcupine->SetMood("in love");
        Say(rhino, "Aaah! Left a bit ...");
        co_await Wait(1.4f);
        seller->SetFace("face-exhaling");
        seller->SetPose("kneel");
    }
};
LEVEL(Level929);
