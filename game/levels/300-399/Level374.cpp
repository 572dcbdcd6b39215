/*
 * Putting the canvas on the hole or the hole on the canvas runs the same Cover, which lays
 * deepPicture where the lower one was and wins. Meanwhile Come waits, then ends the level by where
 * the hole lies. A win and a fall share FallInto.
 */
#include "game/levels/framework/Level.h"

#include <utility>

// There's plenty of depth in the floor: the picture only has to lie on it.
class Level374 : public LevelBase {
    PIECE(Node, hole, canvas, deepPicture, newspaper);
    PIECE(Person, critic, painter);
    static constexpr float timer = 3, path = -370;       // the height at which he walks

    void Start() override {
        WhenBrought(canvas, hole, [this] { Cover(hole); });
        WhenBrought(hole, canvas, [this] { Cover(canvas); });
        After(reading, [this] { Come(); });
    }

    void Cover(Node& below) {
        Play("paper");
        deepPicture->position = below.position;
        hole->Hide();
        canvas->ReplaceWith(deepPicture);
        Win(Impress());
    }

    Routine Come() {
        // The player can win during either wait, so IsOver is asked again after each one.
        if (IsOver()) co_return;
        Play("steps");
        Say(painter, "He's turning round! Where's my depth?");
        co_await Wait(timer);
        if (IsOver()) co_return;
        // Only height counts: with path at -370, a hole between -450 and -290 catches him,
        // wherever it is sideways.
        bool isInHisWay = std::abs(hole->position.y - path) < 80;
        Res(isInHisWay ? FallInto(hole, "Deep. But is it art?") : Judge());
    }

    Routine Impress() {
        painter->MoveBy({0, 70}, 0.3f);
        co_await Wait(0.6f);
        co_await FallInto(deepPicture, "Magnificent!");
        painter->SetPose("cheer");
        painter->SetFace("star-struck");
    }

    // The verdict is taken by value because it's spoken after several co_awaits, when a caller's
    // temporary string could be gone.
    Routine FallInto(Node& place, std::string verdict) {
        critic->SetFace("face-with-monocle");
        critic->SetPose("walk");
        co_await critic->MoveTo(place.position + Vec2{0, 130}, 1);
        Play("fall");
        critic->ScaleTo(0.1f, 0.7f);
        co_await critic->MoveTo(place, 0.7f);
        critic->Hide();
        Say(place, verdict);
    }

    Routine Judge() {
        critic->SetFace("face-with-monocle");
        critic->SetPose("walk");
        co_await critic->MoveTo(painter->position + Vec2{150, 0}, 0.9f);
        Say(critic, "Flat!");
        Play("hit");
        newspaper->TurnBy(100, 0.15f);
        painter->TurnBy(60, 0.4f);
    }
};
LEVEL(Level374);
