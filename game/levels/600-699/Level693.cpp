/*
 * Two lamps have to be shut, by the hat, by holding or by a downward swipe, and all three ways end
 * in Shut. It counts them and goes to Win with Celebrate at the second; a mere tap only runs
 * Flicker. Until the level is over, Step ties the deer to the car.
 */
#include "game/levels/framework/Level.h"

// The deer and the car are playing who blinks first.
class Level693 : public LevelBase {
    PIECES(Node, lamps, 2);
    PIECE(Node, car, deer, hat, tear, wide, closed);
    PIECE(Person, driver);
    static constexpr float blink = 0.5f;
    int shut = 0;

    void Start() override {
        WhenBrought(hat, lamps, [this](Node& lamp) { Shut(lamp); });
        WhenHeld(lamps, blink, [this](Node& lamp) { Shut(lamp); });
        WhenSwiped(lamps, "down", [this](Node& lamp) { Shut(lamp); });
        WhenTapped(lamps, [this](Node& lamp) { Flicker(lamp); });
        After(reading, [this] { tear->FadeIn(2); });
    }

    // Nose to nose, wherever the car goes.
    void Step() override {
        // The deer copies the car's distance from home: a car 40 to the right puts the deer 40 to
        // the right, too. Once the level is over this has to stop, or it would overwrite the jumps
        // and runs in Celebrate.
        if (!IsOver()) deer->position.x = deer->Home().x + car->position.x - car->Home().x;
    }

    void Flicker(Node& lamp) {
        Play("switch");
        lamp.Find("lid")->Appear(0.4f);
        Say(deer, "Was that a blink? Keep it shut!");
    }

    void Shut(Node& lamp) {
        // A glow of 0 marks a lamp as shut, so a second gesture on it can't raise the count again.
        if (!lamp.IsShown() || lamp.Find("glow")->opacity == 0) return;
        Play("switch");
        lamp.Find("glow")->opacity = 0;
        lamp.SetTouchable(false);
        lamp.Find("lid")->KillTweens();
        lamp.Find("shutLid")->Show();
        if (++shut == lamps.size()) return Win(Celebrate());
        deer->Nudge({-20, 0}, 0.8f);
        Say(deer, "That was only a wink!");
    }

    Routine Celebrate() {
        tear->Hide();
        wide->ReplaceWith(closed);
        Say(deer, "I win!");
        Play("tada");
        driver->SetFace("astonished-face");
        co_await deer->JumpTo(deer->position, 130, 0.6f);
        co_await deer->JumpTo(deer->position, 130, 0.6f);
        Play("horse");
        const std::vector<Vec2> away = {{0, 130}, {-330, 60}}, back = {{-150, -330}, {200, -95}};
        co_await deer->MoveAlong(away, 1.2f, Ease::Linear);
        deer->scale.x = -deer->scale.x;
        deer->ToFront();
        co_await deer->MoveAlong(back, 1.2f, Ease::Linear);
        deer->scale.x = -deer->scale.x;
    }
};
LEVEL(Level693);
