/*
 * Hides a thunderclap under a dog's rug for the player to give back to the cloud. Dropping the rug
 * far enough from home runs Reveal, which brings out boom, and boom on the cloud wins with
 * Thunder. The stick is a detour: Beat on the drum shows bum, and after that Tinkle on the cloud
 * ends in Res.
 */
#include "game/levels/framework/Level.h"

// Nobody can stand thunder less than a dog. He has put it under his rug.
class Level1020 : public LevelBase {
    PIECE(Node, cloud, shout, light, boom, rug, aside, dog, tail, drum, stick, bum, rope);
    PIECES(Person, children, 2);
    static constexpr float tug = 100;

    void Start() override {
        WhenTapped(cloud, [this] { Drip(); });
        // Up to 100 from its home the rug still counts as in place, and the dog covers up.
        WhenDropped(rug, [this] { rug->FromHome() > tug ? Reveal() : Growl(); });
        WhenBrought(boom, cloud, [this] { Win(Thunder()); });
        WhenBrought(stick, drum, [this] { Beat(); });
        WhenBrought(stick, cloud, [this] { Tinkle(); });
        rug->StartPlaying("shake", 3, 0.25f);
    }

    void Drip() {
        light->Appear(0.15f);
        Say(cloud, "Pfft.");
        Say(children[0], "Again! Again!");
    }

    void Growl() {
        Play("thunder");
        rug->Shake(12);
        Say(dog, "COUGH! COUGH! That was me.");
    }

    void Reveal() {
        Play("swish");
        rug->StopPlaying();
        rug->MoveTo(aside, 0.5f);
        boom->PopIn();
        Say(dog, "Oh! How did that get there?");
    }

    void Beat() {
        Play("drum");
        bum->Show();
        Say(children[1], "Bum! Let's dance!");
    }

    void Tinkle() {
        // That bum is shown is the only record of the drum having been beaten; before that the
        // cloud just refuses the stick.
        if (!bum->IsShown()) return Say(cloud, "A stick? I'm a storm, not a band!");
        Play("drum");
        Say(cloud, "Bum!");
        for (Person& child : children) child.SetFace("rolling-on-the-floor-laughing");
        Say(children[0], "Hee hee! Bum!");
        Res();
    }

    Routine Thunder() {
        boom->ToFront();
        co_await boom->SeatOn(shout);
        light->Appear(0.2f);
        Play("thunder");
        boom->ScaleTo(1.2f, 0.3f, Ease::OutBack);
        cloud->Shake(16, 1);
        for (Person& child : children) {
            child.SetFace("face-screaming-in-fear");
            child.SetPose("run");
            // Not awaited, so the children are still running while the rope drops and the rug goes
            // back.
            child.MoveBy({-500, 0}, 1.2f, Ease::InQuad);
        }
        rope->MoveBy({0, -70}, 0.5f, Ease::InQuad);
        // The rug has to be home before its position is read below, or the dog would jump to where
        // it lay.
        co_await rug->GoHome();
        co_await dog->JumpTo(rug->position, 60, 0.4f);
        dog->Hide();
        // Takes the place of the hidden dog, so only a tail shows from under the rug.
        tail->Show();
        rug->StartPlaying("shake", 5, 0.2f);
        co_await Wait(0.8f);
    }
};
LEVEL(Level1020);
