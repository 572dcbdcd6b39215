#include "game/levels/framework/Level.h"

// Behind him and beyond the screen sits another one.
class Level1031 : public LevelBase {
    PIECE(Node, ridge, yeti, snowball, rock, her, hat, herFace, tooShort, reply);
    bool turned = false;
    static constexpr float inSight = 340, beyond = 520, farthest = -380;

    void Start() override {
        WhenTapped(yeti, [this] { Throw(); });
        WhenTapped(snowball, [this] { Throw(); });
        WhenTapped(her, [this] { SeesHer() ? void(Throw()) : Say(her, "Sigh. Nobody for miles."); });
        WhenSwiped(her, "left", [this] { ridge->MoveXTo(farthest, 0.4f); });
        WhenSwiped(yeti, "right", [this] { turned ? void(Throw()) : Turn(true); });
        WhenSwiped(yeti, "left", [this] { turned ? Turn(false) : Say(yeti, "I only go where I can see somebody."); });
        WhenSwiped(rock, [this] { Say(rock, "Don't push! I've been here since the Ice Age."); });
        WhenBrought(snowball, her, [this] { Win(Meet()); });
        WhenBrought(snowball, rock, [this] { Throw(); });
    }

    // A wide screen doesn't give her away.
    void Step() override {
        bool isNear = her->Place().x < beyond;
        if (IsOver() || isNear == hat->IsShown()) return;
        for (Node& one : Pieces{her, hat}) isNear ? void(one.FadeIn(0.3f)) : one.Hide();
    }

    bool SeesHer() { return turned && her->Place().x < inSight; }

    void Turn(bool right) {
        Play("swish");
        turned = right;
        yeti->ScaleTo(Vec2{right ? -1.f : 1.f, 1}, 0.3f);
        if (right) Say(yeti, SeesHer() ? "Oh! Is that ... a hat?" : "Oh! There's more mountain!");
    }

    Routine Throw() {
        if (SeesHer()) co_return Win(Meet());
        if (her->Place().x < inSight) co_return Turn(true);      // she's behind him
        Lock lock(yeti, snowball);
        Node& goal = turned ? tooShort : rock;
        co_await Fly(goal);
        if (!turned) {
            Say(rock, "Ow! Do I look like a yeti?");
            co_return Res();
        }
        Say(yeti, "There's something over there! But I can't see it.");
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
