/*
 * Turning the phone upside down wins and runs the crying backwards: first the puddle shrinks, then
 * the tears, and then the sound stops. Swiping a tear up only squashes it for a moment.
 */
#include "game/levels/framework/Level.h"

// Tears run down, and with the phone upside down that is back into the eyes.
class Level19 : public LevelBase {
    PIECE(Person, baby);
    PIECES(Node, tears, 2);
    PIECE(Node, puddle);
    Sound crying;

    void Start() override {
        crying = Repeat("babyCry", 1.8f);
        WhenTurned(Device::Pose::UpsideDown, [this] { Win(RunBack()); });
        WhenSwiped(tears, "up", [this](Node& tear) { PushBack(tear); });
    }

    Routine PushBack(Node& tear) {
        Play("water");
        Say(baby, "They'll only run down again!");
        co_await tear.ScaleTo(Vec2{1, 0.3f}, 0.3f);
        tear.ScaleTo(1, 0.6f, Ease::InQuad);
    }

    Routine RunBack() {
        Play("water");
        co_await puddle->ScaleTo(0, 1);
        // Not awaited one by one, so both tears shrink together; the wait below lasts as long as
        // they do.
        for (Node& tear : tears) tear.ScaleTo(Vec2{1, 0}, 1.5f, Ease::InQuad);
        co_await Wait(1.5f);
        crying.Stop();
        baby->SetFace("grinning-face-with-smiling-eyes");
        Play("babyLaugh");
        co_await Wait(1);
        Play("splash");
        baby->Shake(20, 0.8f);
        Say(baby, "Glug! Now don't shake me.");
    }
};
LEVEL(Level19);
