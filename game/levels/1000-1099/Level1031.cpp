/*
 * Shows a second yeti once the mountain has been dragged far enough, and is won when the first one
 * has turned to the right before he throws his snowball. Step() matches her and her hat to the
 * ridge's position frame by frame, while swipes on the yeti set the turned flag. Throw() weighs
 * both: near and turned wins through Meet(), turned alone falls short, and anything else hits the
 * rock.
 */
#include "game/levels/framework/Level.h"

// Behind him and beyond the screen sits another one.
class Level1031 : public LevelBase {
    PIECE(Node, ridge, yeti, snowball, rock, her, hat, herFace, tooShort, reply);
    bool turned = false;
    static constexpr float inSight = 480, end = -310;

    void Start() override {
        WhenTapped(Pieces{yeti, snowball}, [this] { Throw(); });
        WhenTapped(her, [this] { SeesHer() ? Throw() : Say(her, "Sigh. Nobody for miles."); });
        // Once she is in sight, letting go of the ridge slides it on to a fixed x of -310, so it
        // needn't be dragged to an exact spot.
        WhenDropped(ridge, [this] { if (IsNear()) ridge->MoveXTo(end, 0.5f); });
        WhenSwiped(yeti, "right", [this] { Turn(true); });
        WhenSwiped(yeti, "left", [this] { turned ? Turn(false) : Say(yeti, "I've looked that way. Nobody there."); });
        WhenSwiped(rock, [this] { Say(rock, "Don't push! I've been here since the Ice Age."); });
        WhenBrought(snowball, her, [this] { Throw(); });
        WhenBrought(snowball, rock, [this] { Res(HitRock()); });
    }

    // A wide screen doesn't give her away.
    void Step() override {
        // Nothing to do while the hat already agrees with IsNear(), so a fade starts on a change
        // and not again in each frame.
        if (IsOver() || IsNear() == hat->IsShown()) return;
        for (Node& one : Pieces{her, hat}) IsNear() ? void(one.FadeIn(0.3f)) : one.Hide();
    }

    bool IsNear() { return her->Place().x < inSight; }
    bool SeesHer() { return turned && IsNear(); }

    void Turn(bool right) {
        Play("swish");
        turned = right;
        yeti->ScaleTo(Vec2{right ? -1.f : 1.f, 1}, 0.3f);
        if (right) Say(yeti, SeesHer() ? "Oh! Is that ... a hat?" : "Oh! There's more mountain!");
    }

    void Throw() {
        if (SeesHer()) Win(Meet());
        else if (turned) Res(FallShort());
        else Res(HitRock());
    }

    Routine FallShort() {
        co_await Fly(tooShort);
        Say(yeti, "There's something over there! I can't make it out.");
    }

    Routine HitRock() {
        co_await Fly(rock);
        Say(rock, "Ow! Do I look like a yeti?");
    }

    Routine Fly(Node& goal) {
        Play("swish");
        co_await snowball->JumpTo(goal.PlaceIn(yeti), 120, 0.6f);
        Play("plop");
        snowball->Hide();
    }

    Routine Meet() {
        co_await Fly(her);
        co_await Wait(0.8f);
        her->ReplaceWith(herFace);
        Say(herFace, "I thought I was the last one!");
        co_await Wait(1.2f);
        reply->PopIn();
        co_await Wait(0.8f);
    }
};
LEVEL(Level1031);
