/*
 * The elephant can plug the hole in the ferry, but only after drinking the water. Lowering the
 * trunk far enough starts Drink, which sets dry at its end. That flag decides what the ferry and
 * the hole do: before it they splash, after it they win through SitDown.
 */
#include "game/levels/framework/Level.h"

// He's thirsty, and he's the right size for the hole.
class Level620 : public LevelBase {
    PIECE(Node, elephant, trunk, water, hole, ferry, seat);
    PIECE(Person, ferryman, lady);
    // Trunk angles. Let go above -25, say at 0, the elephant sniffs as a hint; from 25 on, Drink
    // starts by itself. Drink leaves the trunk at -60.
    static constexpr float up = -60, smellsWater = -25, lowest = 25;
    bool dry = false;

    void Start() override {
        WhenBrought(elephant, ferry, [this] { dry ? Win(SitDown()) : Sink(); });
        WhenTapped(hole, [this] { dry ? Win(SitDown()) : void(Play("splash")); });
        WhenReleased(trunk, [this] { if (!dry && trunk->angle > smellsWater) Say(elephant, "Sniff ... mmm!"); });
        When([this] { return !dry && trunk->angle >= lowest; }, [this] { Drink(); });
    }

    void Sink() {
        Play("splash");
        ferry->Nudge({0, -50}, 1);
        ferryman->SetFace("face-screaming-in-fear", 1.5f);
        lady->SetFace("face-screaming-in-fear", 1.5f);
        Say(elephant, "Pardon me!");
    }

    Routine Drink() {
        Lock lock(trunk, elephant);
        Say(elephant, "Sniff ... mmm!");
        trunk->TurnTo(42, 0.3f);
        trunk->ScaleTo(Vec2{1.35f, 1}, 0.4f);
        Play("drink");
        co_await water->ScaleTo(Vec2{1, 0}, 3, Ease::Linear);
        water->Hide();
        // Set after the three seconds of drinking, so a tap on the hole before then still
        // splashes.
        dry = true;
        Play("burp");
        Say(ferryman, "So that's where it came in!");
        trunk->ScaleTo(Vec2{1, 1}, 0.4f);
        co_await trunk->TurnTo(up, 0.5f);
    }

    Routine SitDown() {
        elephant->ToFront();
        Play("jump");
        elephant->ScaleTo(0.75f, 0.7f);
        co_await elephant->JumpTo(seat->PlaceIn(GetNode()), 120, 0.7f);
        Play("plop");
        ferry->Nudge({0, -20});
        ferryman->SetPose("cheer");
        ferryman->SetFace("grinning-face-with-big-eyes");
        lady->SetFace("relieved-face");
        Say(ferryman, "Watertight! All aboard!");
        co_await Wait(0.5f);
    }
};
LEVEL(Level620);
