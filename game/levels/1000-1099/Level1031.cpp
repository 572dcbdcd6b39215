#include "game/levels/framework/Level.h"

// Behind him and beyond the screen sits another one.
class Level1031 : public LevelBase {
    PIECE(Node, ridge, yeti, snowball, rock, her, hat, herFace, tooShort, reply);
    bool turned = false, hasHit = false;
    static constexpr float inSight = 480, end = -310;

    void Start() override {
        WhenTapped(Pieces{yeti, snowball}, [this] { Throw(); });
        WhenTapped(her, [this] { SeesHer() ? void(Throw()) : Say(her, "Sigh. Nobody for miles."); });
        WhenDropped(ridge, [this] { if (IsNear()) ridge->MoveXTo(end, 0.5f); });
        WhenSwiped(yeti, "right", [this] { turned ? void(Throw()) : Turn(true); });
        WhenSwiped(yeti, "left", [this] { turned ? Turn(false) : Say(yeti, "I only go where I can see somebody."); });
        WhenSwiped(rock, [this] { Say(rock, "Don't push! I've been here since the Ice Age."); });
        WhenBrought(snowball, her, [this] { Win(Meet()); });
        WhenBrought(snowball, rock, [this] { std::exchange(hasHit, true) ? Res(HitRock()) : void(HitRock()); });
    }

    // A wide screen doesn't give her away.
    void Step() override {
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

    Routine Throw() {
        if (SeesHer()) co_return Win(Meet());
        if (IsNear()) co_return Turn(true);      // she's behind him
        if (!turned) co_return Say(yeti, "A good one. But for whom?");
        Lock lock(yeti, snowball);
        co_await Fly(tooShort);
        Say(yeti, "There's something over there! But I can't see it.");
        snowball->position = snowball->Home();
        co_await snowball->PopIn();
    }

    Routine HitRock() {
        Lock lock(yeti, snowball);
        co_await Fly(rock);
        Say(rock, "Ow! Do I look like a yeti?");
        if (IsOver()) co_return;
        snowball->position = snowball->Home();
        co_await snowball->PopIn();
    }

    Routine Fly(Node& goal) {
        Play("swish");
        co_await snowball->JumpTo(goal.PlaceIn(yeti), 120, 0.6f);
        Play("plop");
        snowball->Hide();
    }

    Routine Meet() {
        yeti->ScaleTo(Vec2{-1, 1}, 0.2f);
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
