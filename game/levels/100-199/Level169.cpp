/*
 * Offers two ways to win: turning the phone upside down runs SeeHimSmile(), and swiping both ends
 * up runs Cheer(). The first goes on to Cheer() itself, so both close with the woman running off.
 * Pressing an end just makes it twitch.
 */
#include "game/levels/framework/Level.h"

// His moustache looks like a sad mouth until both of its ends point up.
class Level169 : public LevelBase {
    PIECES(Node, ends, 2);
    PIECE(Person, woman, doctor);
    int raised = 0;

    void Start() override {
        WhenTurned(Device::Pose::UpsideDown, [this] { Win(SeeHimSmile()); });
        WhenSwiped(ends, "up", [this](Node& end) { Raise(end); });
        WhenPressed(ends, [this](Node& end) { Twitch(end); });
    }

    void Twitch(Node& end) {
        Play("bounce");
        end.Nudge({0, 15});
    }

    void Raise(Node& end) {
        Play("slide");
        // A second swipe would flip the end down again and count it twice.
        end.SetTouchable(false);
        // Only y changes its sign, so an end mirrored sideways stays so: {-1, 1} becomes {-1, -1}.
        end.ScaleTo(end.scale * Vec2{1, -1}, 0.3f);
        if (++raised == ends.size()) return Win(Cheer());
        woman->SetFace("face-with-raised-eyebrow");
        Say(woman, "Half healthy?");
    }

    // Upside down it's a smile, too.
    Routine SeeHimSmile() {
        Say(woman, "He's smiling! ... Why are we hanging from the floor?");
        woman->SetFace("grinning-face");
        co_await Wait(2);
        co_await Cheer();
    }

    Routine Cheer() {
        Play("laugh");
        doctor->SetFace("grinning-face-with-smiling-eyes");
        woman->SetFace("grinning-face-with-smiling-eyes");
        woman->SetPose("cheer");
        Say(woman, "I'm healthy!");
        co_await Wait(1.2f);
        woman->SetPose("run");
        woman->MoveBy({-500, 0}, 1.2f, Ease::InQuad);
    }
};
LEVEL(Level169);
