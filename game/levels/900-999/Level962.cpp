/*
 * A moustache held upright seats itself on the plate and gives way to two lift buttons, which then
 * carry the floor number up to the exit. The floor starts at 0 and changes by one for each press,
 * so the win comes with the third floor reached. Fit has to run first, as it is what shows the
 * buttons.
 */
#include "game/levels/framework/Level.h"

// The two buttons are the thin gentleman's moustache: turned upright it jumps into its holes.
class Level962 : public LevelBase {
    PIECE(Node, moustache, plate, up, down);
    PIECE(Label, display);
    PIECES(Node, doors, 2);
    PIECE(Person, thief, liftman);
    static constexpr int exit = 3;
    static constexpr float upright = 15;         // degrees that it may miss
    int floor = 0;

    void Start() override {
        // Fit keeps the plate locked while it works, so letting go of the moustache then brings no
        // complaint.
        WhenReleased(moustache, [this] { if (!plate->IsLocked()) Complain(); });
        When([this] { return moustache->IsHeld() && IsUpright(); }, [this] { Fit(); });
        WhenPressed(up, [this] { Ride(1); });
        WhenPressed(down, [this] { Ride(-1); });
    }

    // Upright counts with either end up: 80 and -100 degrees both come to 80, which is 10 off from
    // 90 and within the 15 allowed.
    bool IsUpright() const { return std::abs(std::abs(std::remainder(moustache->angle, 180)) - 90) < upright; }

    void Complain() {
        Play("whistle");
        Say(thief, "It's real! I grew it last night.");
    }

    Routine Fit() {
        Lock lock(moustache, plate);
        moustache->LetGo();
        Play("zip");
        thief->SetFace("grimacing-face");
        moustache->SetParent(GetNode());
        co_await moustache->SeatOn(plate, 0.5f);
        Play("snap");
        moustache->Hide();
        up->Show();
        down->Show();
        Say(liftman, "My buttons!");
    }

    void Ride(int way) {
        // There is nothing below floor 0: pressing down there gives a buzz and leaves the number
        // as it is.
        if (floor + way < 0) return void(Play("electric"));
        Play("bell");
        floor += way;
        display->SetText(std::to_string(floor));
        display->Punch(0.2f);
        if (floor == exit) Win(Open());
    }

    Routine Open() {
        co_await Wait(0.5f);
        Play("door");
        // Both doors shrink to a sliver at the same time, and the 0.8 seconds of waiting below
        // cover their 0.7.
        for (int i : {0, 1}) doors[i].ScaleTo(Vec2{0.08f, 1}, 0.7f);
        co_await Wait(0.8f);
        thief->SetFace("face-screaming-in-fear");
        thief->SetPose("hang");
        liftman->SetFace("grinning-face");
        Say(doors[1], "Going down, gentlemen?");
        co_await Wait(1);
    }
};
LEVEL(Level962);
