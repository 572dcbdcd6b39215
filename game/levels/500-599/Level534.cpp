/*
 * Wins with any one of the four bags brought to the big one, since Stuff then packs them all.
 * Stone, fish and hare go home again through FallOut, and the belt gives Slip's joke; neither
 * brings the end nearer.
 */
#include "game/levels/framework/Level.h"

// What goes into a bag at home: all the other bags.
class Level534 : public LevelBase {
    PIECES(Node, bags, 4);
    PIECES(Node, things, 3);                     // stone, fish, hare
    PIECE(Node, belt, bigBag, cave, underneath);
    PIECE(Person, man, woman);
    const std::vector<const char*> remarks = {"Ouch! My toe!", "Pooh! Never again!", "It's not keen."};

    void Start() override {
        WhenBrought(bags, bigBag, [this] { Win(Stuff()); });
        WhenBrought(things, bigBag, [this](int i) { FallOut(i); });
        WhenTapped(belt, [this] { Slip(); });
    }

    void Slip() {
        Play("zip");
        underneath->Show();
        man->SetFace("flushed-face", 2);
        Say(man, "Do you mind? That's my underbag.");
    }

    void FallOut(int thing) {
        SendHome(things[thing]);
        // Thing 0, the stone, lands with an ouch, the other two with a plop.
        Play(thing ? "plop" : "ouch");
        bigBag->Shake(10);
        Say(man, remarks[thing]);
    }

    Routine Stuff() {
        for (Node& bag : bags) {
            Play("paper");
            // The move runs alongside the vanishing and both take 0.25, so waiting for the second
            // is enough, and the bags go in one by one.
            bag.MoveTo(bigBag, 0.25f);
            co_await bag.Vanish(0.25f);
            bigBag->Punch(0.15f, 0.2f);
        }
        man->SetFace("star-struck");
        woman->SetFace("smiling-face");
        Say(woman, "Ohhh!");
        co_await Wait(1);
        bigBag->ScaleTo(0.75f, 0.8f);
        co_await bigBag->MoveTo(cave, 0.8f);
        Play("snap");
    }
};
LEVEL(Level534);
