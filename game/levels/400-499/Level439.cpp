/*
 * The puppies run to and fro, and each one brought to the man or mum hands over one piece of
 * clothing. Dress counts them and lets mum name what is still missing, and with the third piece
 * the level is won. Taking the man to a door before that calls Catch and ends the attempt.
 */
#include "game/levels/framework/Level.h"

// She has nothing against the South Pole, only against bare ears, necks and hands.
class Level439 : public LevelBase {
    PIECES(Node, puppies, 3);
    PIECES(Node, finds, 3);              // what each has in its mouth
    PIECES(Node, clothes, 3);            // and what he then wears
    PIECE(Node, exit, backDoor);
    PIECE(Person, man, mum);
    const std::vector<std::string> bare = {"And your ears?", "And your neck?", "And your hands?"};
    static constexpr float road = 230, seconds = 2.6f;
    int dressed = 0;

    void Start() override {
        for (int i = 0; i < puppies.size(); i++) {
            Node& puppy = puppies[i];
            LookAhead(puppy);
            // The middle one sets off the other way, so that they don't all run in step.
            Run(puppy, i == 1 ? -road : road);
            // The run has to stop while a finger has the puppy; WhenHome starts it afresh.
            WhenTaken(puppy, [&] { puppy.KillTweens(); });
            WhenHome(puppy, [&, this] { Run(puppy, road); });
            WhenBrought(puppy, Pieces{man, mum}, [this, i] { Dress(i); });
        }
        WhenBrought(man, Pieces{exit, backDoor}, [this](Node& door) { Res(Catch(door)); });
    }

    void Run(Node& puppy, float side) {
        // Each run starts the next one to the opposite side, without end. side is copied, because
        // the parameter is gone by the time the run is over.
        puppy.MoveXTo(side, seconds, Ease::InOutSine).Then([&, side, this] { Run(puppy, -side); });
    }

    void Dress(int i) {
        if (clothes[i].IsShown()) return Say(mum, "The dogs are staying here. One of them sneezed.");
        SendHome(puppies[i]);
        Play("dog");
        finds[i].Hide();
        clothes[i].PopIn();
        if (++dressed == 2) mum->SetPose("stand");
        // The first gap in the list is named, whichever puppy came. If the second comes first,
        // clothes[0] is still missing and she asks about the ears.
        for (int other = 0; other < clothes.size(); other++)
            if (!clothes[other].IsShown()) return Say(mum, bare[other]);
        Win(Waddle());
    }

    Routine Catch(Node& door) {
        Play("steps");
        co_await mum->MoveXTo(door.position.x, 0.3f);
        Say(mum, "Not dressed like that, young man!");
    }

    Routine Waddle() {
        mum->SetFace("smiling-face-with-smiling-eyes");
        // She moves over to the back door first, and he sets off when she has got there.
        co_await mum->MoveXTo(backDoor->position.x, 0.8f);
        mum->SetPose("wave");
        man->SetFace("slightly-smiling-face");
        Say(mum, "And no talking to strange penguins!");
        Play("steps");
        man->StartPlaying("sway", 6, 0.5f);
        co_await man->MoveTo(exit, 2);
        // This isn't awaited, so he shrinks during the last stretch of the walk, which takes the
        // same 1.5 seconds.
        man->ScaleTo(0.4f, 1.5f);
        co_await man->MoveBy({40, -20}, 1.5f);
    }
};
LEVEL(Level439);
