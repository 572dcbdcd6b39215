/*
 * Swiping the water scrolls the garden up or back down, and the level is won by holding the carrot
 * more than `out` above its home. Step watches that height and hands Drain to Win. Drain brings
 * the garden to the same height as the upward swipe, so that the emptying water is in view
 * wherever the player had scrolled. The snorkel only leads to a joke.
 */
#include "game/levels/framework/Level.h"

// A carrot that is pulled up leaves a hole, and that's where a garden has its plug.
class Level1046 : public LevelBase {
    PIECE(Node, garden, water, carrot, hole, whirl, gnome, snorkel, duck, flamingo);
    static constexpr float out = 130, below = 280;       // how far the carrot and the whole picture come up

    void Start() override {
        WhenSwiped(water, "up", [this] { Look(below); });
        WhenSwiped(water, "down", [this] { Look(0); });
        WhenTapped(snorkel, [this] { ShowGnome(); });
    }

    void Step() override {
        // Without the IsOver() test, a carrot still held high would call Win again on later steps.
        if (!IsOver() && carrot->IsHeld() && carrot->position.y - carrot->Home().y > out) Win(Drain());
    }

    Routine Look(float height) {
        Lock lock(garden);
        co_await garden->MoveYTo(height, 0.5f);
    }

    Routine ShowGnome() {
        Lock lock(snorkel);
        Play("splash");
        co_await gnome->MoveBy({0, 290}, 0.5f);
        Say(gnome, "Do I look like a plug?");
        co_await Wait(1.8f);
        co_await gnome->GoHome();
    }

    Routine Drain() {
        Play("pop");
        hole->Show();
        carrot->MoveBy({60, 240}, 0.5f);
        co_await garden->MoveYTo(below, 0.6f);
        whirl->Show();
        whirl->StartPlaying("spin", 1, 0.6f);
        Play("water");
        // Water and duck aren't awaited, so they sink along with the flamingo; its equal 2.4 s
        // makes one await enough for all three.
        water->MoveBy({0, -560}, 2.4f, Ease::InOutSine);
        duck->MoveYTo(-560, 2.4f, Ease::InOutSine);
        co_await flamingo->MoveYTo(-510, 2.4f, Ease::InOutSine);
        whirl->Hide();
        water->FadeOut(0.3f);
        flamingo->StopPlaying();
        co_await Wait(0.7f);
        Play("fall");
        co_await flamingo->TurnTo(85, 0.5f, Ease::InQuad);
        Say(duck, "Quack?");
    }
};
LEVEL(Level1046);
