#include "game/levels/framework/Level.h"

// He is only angry because nobody has given him a name. There is one on the dog's bowl.
class Level420 : public LevelBase {
    PIECE(Node, bowl, bone, lap);
    PIECE(Person, patched, doctor);

    void Start() override {
        Play("lion");
        WhenBrought(bowl, patched, [this] { Name(); });
    }

    void Name() {
        Win();
        Play("pop");
        After(0.5f, [this] { Play("wow"); });
        bowl->ToFront();
        bowl->SeatOn(lap);
        patched->StopPlaying();
        patched->SetPose("stand");
        patched->SetFace("smiling-face-with-hearts");
        doctor->SetFace("astonished-face");
        bone->PopIn();
        Say(patched, otto);
    }
    VALUE(std::string, otto);
};
LEVEL(Level420);
