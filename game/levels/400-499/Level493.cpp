/*
 * Wins when magnet and man come together, whichever of them is dragged, and both ways pass Tighten
 * to Win. On the whistle and the other things the magnet runs Stick instead, which borrows the
 * thing for a moment and then gives it back.
 */
#include "game/levels/framework/Level.h"

// He's got a screw loose, and a magnet at his head finds it.
class Level493 : public LevelBase {
    PIECE(Node, magnet, head, screw, lamp, sign, whistle);
    PIECES(Node, things, 4);
    PIECE(Person, man, officer);

    void Start() override {
        WhenBrought(magnet, head, [this] { Win(Tighten()); });
        WhenBrought(man, magnet, [this] { Win(Tighten()); });
        WhenBrought(magnet, whistle, [this] {
            Stick(whistle);
            Say(officer, "My whistle! ... And my trouser button!");
        });
        WhenBrought(magnet, things, [&, this](Node& thing) { Stick(thing); });
    }

    Routine Stick(Node& thing) {
        Lock lock(magnet);
        Play("coin");
        // Remembered before SetParent changes it. The thing must have a parent, since it's
        // dereferenced here.
        Node& place = *thing.Parent();
        thing.SetParent(magnet);
        thing.MoveTo({0, -60}, 0.15f);
        co_await Wait(1.5f);
        // Back under its old parent before it goes home, so that it no longer moves along with the
        // magnet.
        thing.SetParent(place);
        co_await thing.GoHome();
    }

    Routine Tighten() {
        Play("drum");
        man->Shake(10, 0.8f);
        co_await Wait(0.8f);
        Play("pop");
        screw->Show();
        co_await screw->MoveBy({0, 90}, 0.4f);
        officer->ScaleTo({-1, 1}, 0.1f);
        officer->SetPose("reach");
        co_await officer->MoveTo(man->Place() + Vec2{215, 20}, 0.7f);
        for (int turns = 0; turns < 2; turns++) {
            Play("scratch");
            // Two turns of 35 take back 70 of the 90 it came out, so it ends 20 above where it
            // began.
            co_await screw->MoveBy({0, -35}, 0.5f);
        }
        Play("bell");
        sign->Hide();
        lamp->ColourTo("#3fc46c", 0.2f);
        man->SetFace("flushed-face");
        Say(man, "This is a banana. And where are my trousers?");
    }
};
LEVEL(Level493);
