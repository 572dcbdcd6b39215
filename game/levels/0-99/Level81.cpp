/*
 * Runs a puzzle in which nine clowns are tipped out of a car, three at a time. Tapping the door
 * sets open; from then on a watcher in Start takes one off left for each tip and runs TipOut, or
 * Empty for the last load. TipOut clears loose and the upright pose sets it again, so one long
 * tilt empties a single load.
 */
#include "engine/physics/Body.h"
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// The clowns fall out when the phone is laid on its side, each time anew after it has been held upright.
class Level81 : public LevelBase {
    PIECE(Node, door, car, clown, tent, elephant);
    PIECE(Person, director);
    PIECES(Node, faces, 3);              // at the windows, one for each three who are in there
    static constexpr float throwSpeed = 5;       // metres a second
    bool open = false, loose = true;
    int left = 3;

    void Start() override {
        FallAsHeld();
        WhenTapped(door, [this] { Open(); });
        WhenSwiped(car, "left", [this] { if (!open) Say(director, "I've tried pushing. What does the driver weigh?"); });
        WhenTurned(Device::Pose::LandscapeLeft, [this] { if (!open) Say(car, "Ow! Open the door first!"); });
        WhenTurned(Device::Pose::LandscapeRight, [this] { Say(director, "The tent's over here!"); });
        WhenTurned(Device::Pose::Portrait, [this] { loose = true; });
        // Checks the pose as it stands, not the moment of turning, so a phone already on its side
        // counts as soon as the door opens. left goes 2, 1, 0: two tips run TipOut, the third wins
        // through Empty.
        When([this] { return open && loose && Phone().GetPose() == Device::Pose::LandscapeLeft; },
            [this] { --left ? void(TipOut()) : Win(Empty()); });
    }

    void Open() {
        open = true;
        Play("door");
        door->ScaleTo(Vec2{-0.3f, 1}, 0.4f);
        Say(car, "We can't move! Tip us out!");
        Teach(car, "tap", "Don't pull! Those are Coco's braces!");
        Teach(director, "shake", "Don't shake them! Tip them out!");
    }

    Routine TipOut() {
        loose = false;
        // left has already been lowered here, so the faces go in the order 2, 1, 0. At 0 Empty
        // speaks instead, once the last three are out.
        faces[left].Vanish();
        if (left) Say(director, left == 2 ? "Three! Where are the rest?" : "Six! How did you all fit in there?");
        for (int i = 0; i < 3; i++) {
            Throw();
            co_await Wait(0.2f);
        }
    }

    void Throw() {
        Play("whoopee");
        Node& falling = clown->Copy("falling");
        falling.Show();
        falling.Get<Body>()->velocity = Turned({-throwSpeed, 0}, Random(-30, 30));
        WhenMeet(falling, tent, [this, &falling] {
            falling.Vanish(0.15f);
            tent->Punch(0.03f);
        });
    }

    Routine Empty() {
        co_await TipOut();
        Say(director, "Nine! Is that everybody?");
        co_await Wait(1.5f);
        Play("elephant");
        director->SetFace("astonished-face");
        co_await elephant->PopIn();
        Say(elephant, "I'm the driver.");
    }
};
LEVEL(Level81);
