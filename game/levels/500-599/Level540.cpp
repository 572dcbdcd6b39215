/*
 * Tilts a picture until both owners are content. Raise and Lower set a flag each, whichever swipe,
 * drag or tilt of the phone calls them, and go on to Settle, which turns the picture and wins with
 * Hang once both flags are set. Moves in the wrong direction get just a reply.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <utility>

// He wants it higher and she wants it lower, and a picture has two ends.
class Level540 : public LevelBase {
    PIECE(Node, picture, legs, cyclist, hammer);
    PIECES(Node, ends, 2);                       // his, on the left; hers
    PIECE(Person, he, she);
    static constexpr float slant = 12, leaning = 20;
    bool up = false, down = false;

    void Start() override {
        picture->StartPlaying("bob", 14, 1.6f);
        WhenSwiped(ends[0], "up", [this] { Raise(); });
        WhenSwiped(ends[1], "down", [this] { Lower(); });
        WhenSwiped(ends[0], "down", [this] { Say(he, "Higher! On my side!"); });
        WhenSwiped(ends[1], "up", [this] { Say(she, "Lower! On my side!"); });
        WhenBrought(he, ends[0], [this] { Raise(); });           // then he holds it himself
        WhenBrought(she, ends[1], [this] { Lower(); });
        WhenTapped(hammer, [this] { Say(he, "Not yet!"); Say(she, "Not yet!"); });
        When([this] { return Phone().Tilt() < -leaning; }, [this] { Say(he, "Higher! On my side!"); });
        // A strong enough tilt does both ends at once: Raise turns the picture half the way, Lower
        // asks for the rest and wins.
        When([this] { return Phone().Tilt() >= leaning && Phone().GetPose() == Device::Pose::Portrait; }, [this] { Raise(); Lower(); });
    }

    void Raise() {
        // exchange returns the old value, so only the first call gets past this line.
        if (std::exchange(up, true)) return;
        Play("slide");
        Say(he, "That's it!");
        Settle();
    }

    void Lower() {
        if (std::exchange(down, true)) return;
        Play("slide");
        // Her line is left out when his end came first, as it does in the double call for the
        // tilt.
        if (!up) Say(she, "That's it!");
        Settle();
    }

    void Settle() {
        // The flags add up as numbers: one set gives -12 / 2 * 1 = -6, two give -12.
        picture->TurnTo(-slant / 2 * float(up + down), 0.5f);
        if (up && down) Win(Hang());
    }

    Routine Hang() {
        picture->StopPlaying();
        co_await Wait(0.5f);
        for (Person& one : People{he, she}) {
            one.SetPose("cheer");
            Say(one, "Perfect!");
        }
        for (int blow = 0; blow < 2; blow++) {
            Play("hammer");
            picture->Punch(0.03f, 0.2f);
            co_await Wait(0.4f);
        }
        legs->MoveBy({0, -80}, 0.4f);
        Play("wow");
        Say(cyclist, "Wheee!");
        co_await cyclist->MoveBy({330, 0}, 1.2f, Ease::InQuad);
    }
};
LEVEL(Level540);
