/*
 * Keeps a door shut for as long as the man is within a set distance of it. He can be dragged, or
 * sent aside by turning the phone, and both end in Roll, which at most answers with a knock.
 * Winning takes an Open, from a tap or a box brought to the door, that finds the way free.
 */
#include "game/levels/framework/Level.h"

// The door opens outwards, and he leans against it.
class Level477 : public LevelBase {
    PIECE(Node, door, man, leaf, knob);
    PIECES(Node, boxes, 3);
    PIECE(Person, prisoner, policeman);
    PIECES(Person, jury, 12);
    static constexpr float clear = 190;

    void Start() override {
        WhenTapped(door, [this] { Open(); });
        WhenBrought(boxes, door, [this](Node& box) {
            SendHome(box);
            Say(knob, "Pizza? Coming!");
            Open();
        });
        WhenTapped(man, [this] { Say(prisoner, "Shhh! They're thinking."); });
        WhenDropped(man, [this] { Roll(); });
        for (auto [pose, side] : {std::pair(Device::Pose::LandscapeLeft, -1), std::pair(Device::Pose::LandscapeRight, 1)})
            WhenTurned(pose, [this, side = float(side)] { man->MoveXTo(side * 290, 0.8f).Then([this] { Roll(); }); });
    }

    // Only x counts, and at exactly 190 he's still in the way.
    bool IsFree() const { return std::abs(man->position.x - door->position.x) > clear; }

    void Roll() {
        Play("roll");
        if (!IsFree() || door->IsLocked()) return;
        Play("knock");
        Say(knob, "Hello? Hello!");
    }

    Routine Open() {
        Lock lock(door);
        Play("door");
        // IsFree is asked again before each of up to four pushes, so taking him away in mid-push
        // still opens the door.
        for (int push = 0; push < 4 && !IsFree(); push++) {
            if (push == 0) Say(prisoner, "Oi! No pushing!");
            Play("knock");
            leaf->Nudge({-12, 0}, 0.3f);
            // In the player's hand he's left alone, or the push would fight the finger.
            if (!man->IsHeld()) man->Nudge({16, 0}, 0.3f);
            co_await Wait(0.5f);
        }
        if (IsFree()) Win(ComeOut());
    }

    Routine ComeOut() {
        leaf->ScaleTo(Vec2{-0.3f, 1}, 0.3f);
        co_await Wait(0.3f);
        policeman->SetFace("astonished-face");
        for (Person& one : jury) {
            // Has to be read before SetPlace puts the juror at the door.
            Vec2 place = one.position;
            one.SetPlace(door->Place());
            one.Show();
            Play("plop");
            one.JumpTo(place, 60, 0.4f);
            co_await Wait(0.12f);
        }
        co_await Wait(0.4f);
        Say(jury[11], "Not guilty! Since Monday!");
        prisoner->SetFace("astonished-face");
    }
};
LEVEL(Level477);
