/*
 * Sticks the sign on a hog, and the visitors can't keep their fingers off. Touch wins, whether the
 * sign is brought to a hog or to the fence, where the middle hog gets it. Check is the hint: a tap
 * on the bench sends both visitors to try the paint. Shrink answers a visitor brought to a hog.
 */
#include "game/levels/framework/Level.h"

// Nobody can walk past a sign that says WET PAINT.
class Level921 : public LevelBase {
    PIECE(Node, sign, fence, bench);
    PIECES(Node, hogs, 3);
    PIECES(Node, spots, 2);
    PIECES(Person, visitors, 2);

    void Start() override {
        WhenBrought(sign, hogs, [this](Node& hog) { Win(Touch(hog)); });
        WhenBrought(visitors, hogs, [this](Person& visitor) { Shrink(visitor); });
        WhenBrought(sign, fence, [this] { Win(Touch(hogs[1])); });
        WhenTapped(bench, [this] { Check(); });
    }

    void Pose(const std::string& pose) {
        for (Person& visitor : visitors) visitor.SetPose(pose);
    }

    void Shrink(Person& visitor) {
        Play("pig");
        Say(visitor, "Very nice. From over here.");
    }

    Routine Check() {
        Lock lock(bench, visitors[0], visitors[1]);
        Pose("point");
        for (int i : {1, 0}) {
            co_await visitors[i].MoveTo(spots[i], 0.5f);
            Play("plop");
        }
        Say(visitors[1], "It really is wet!");
        co_await Wait(1.5f);
        // The level may be won during the wait; going on would send the visitors home in the
        // middle of Touch.
        if (IsOver()) co_return;
        for (Person& visitor : visitors) visitor.GoHome();
        co_await Wait(0.4f);
        Pose("hips");
    }

    Routine Touch(Node& hog) {
        Play("snap");
        sign->SetParent(hog);
        // The sign is the hog's child by now, so this is measured from the hog.
        co_await sign->MoveTo({0, -66}, 0.25f);
        Pose("reach");
        for (int i : {0, 1}) {
            visitors[i].MoveTo(hog.Place() + Vec2{i ? 60.f : -70.f, -250}, 0.6f);
            // The walk takes 0.6 seconds, so the finger lands after the visitor has arrived.
            co_await Wait(0.7f);
            Play("plop");
            hog.Nudge({0, -10});
            Say(visitors[i], i ? "One more." : "Just the one finger.");
            co_await Wait(0.9f);
        }
        Say(visitors[0], "It isn't wet at all!");
        Pose("hang");
        Play("pig");
        for (Person& visitor : visitors) visitor.SetFace("smiling-face-with-hearts");
        for (Node& one : hogs) {
            one.SetMood("in love");
            one.StartPlaying("sway", 6, 0.5f);
        }
        co_await Wait(1.5f);
    }
};
LEVEL(Level921);
