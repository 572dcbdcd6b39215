/*
 * The mane wins when it is brought to the father, while a cub brought to him just objects. Romp()
 * runs at the start and once more at the end of Dress(), after the cubs have moved over to their
 * targets.
 */
#include "game/levels/framework/Level.h"

// She only wears the mane of their father, who is asleep over there.
class Level210 : public LevelBase {
    PIECE(Node, mane, mother, father, motherFace, fatherFace, sleep);
    PIECES(Node, cubs, 3);
    PIECES(Node, cubsTargets, 3);
    PICTURE(happy, sad);

    void Start() override {
        WhenTapped(mane, [this] {
            mane->Nudge({0, -24});
            Say(mother, "Careful! It'll slip off.");
        });
        WhenBrought(mane, father, [this] { Win(Dress()); });
        WhenBrought(cubs, father, [&, this](Node& cub) { Say(cub, "That isn't Dad. Dad's got hair!"); });
        Romp();
    }

    void Romp() {
        Repeat("laugh", 2.5f);
        for (Node& cub : cubs) cub.StartPlaying("bob", 25, Random(0.8f, 1.2f));
    }

    Routine Dress() {
        // Ends the laughter that Romp() repeats; the call further down starts it again.
        StopSounds();
        Play("snap");
        mane->SeatOn(father);
        motherFace->SetPicture(happy);
        fatherFace->SetPicture(sad);
        sleep->Hide();
        Play("steps");
        for (int i = 0; i < cubs.size(); i++) {
            cubs[i].StopPlaying();
            cubs[i].MoveTo(cubsTargets[i], 1.5f);
        }
        // The cubs walk at the same time and none is awaited, so this must last as long as their
        // moves.
        co_await Wait(1.5f);
        Play("lion");
        Romp();
        Say(father, "Found me. And I'd hidden that mane so well!");
    }
};
LEVEL(Level210);
