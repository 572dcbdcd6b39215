/*
 * Three rounds of hide-and-seek replace one another in the same scene. Finding the first two
 * hideouts leads on to the next round, and in the last one a tap on the third hideout or on the
 * boy wins. Which round it is isn't stored: Turn sees it by whether the last one is shown.
 */
#include "game/levels/framework/Level.h"

// He's the lamp, he's the picture, and then he stands behind the boy who looks for him. And nobody looks for Grandma.
class Level322 : public LevelBase {
    PIECES(Node, rounds, 3);
    PIECES(Person, hideouts, 3);
    PIECE(Person, boy, grandma);
    PIECES(Node, frames, 3);
    PIECE(Node, clock, plant, window, curtain, bulge, wardrobe, sofa);

    void Start() override {
        // The place in this list is the number of the round, so a new entry before these two would
        // shift it.
        WhenTapped(Pieces{hideouts[0], hideouts[1]}, [this](int round) { Find(round); });
        WhenTapped(Pieces{hideouts[2], boy}, [this] { Turn(); });
        WhenTapped(Pieces{clock, plant, frames[0], frames[1], window, curtain, bulge, wardrobe, sofa}, [this](Node& empty) {
            Res();
            LetAnswer(empty, "tap");
        });
    }

    void Find(int round) {
        Play("tada");
        boy->SetFace("grinning-face", 1.5f);
        Say(boy, round ? "Pictures don't have knees!" : "Lamps don't wear shoes, Grandpa!");
        // Only 0 and 1 arrive here, so round + 1 is at most 2, the last one.
        rounds[round].ReplaceWith(rounds[round + 1]);
    }

    void Turn() {
        if (rounds[2].IsShown()) Win(Meet());
        else Say(boy, "... 99, 100! Coming, ready or not!");
    }

    Routine Meet() {
        Play("scream");
        boy->SetFace("astonished-face");
        hideouts[2].SetPose("cheer");
        // Each step is awaited, so Grandma comes up only after the "Boo!" has had its 1.5 seconds.
        co_await hideouts[2].MoveBy({130, 0}, 0.4f);
        Say(hideouts[2], "Boo!");
        co_await Wait(1.5f);
        Play("pop");
        co_await grandma->MoveBy({0, 100}, 0.5f);
        Say(grandma, "Is anybody looking for me?");
    }
};
LEVEL(Level322);
