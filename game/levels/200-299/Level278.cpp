/*
 * Lets the drawers be pulled in several ways that all roll them shut again, and wins when the
 * phone is turned to LandscapeRight. Until then Step() sets their x from the tilt, so they hint at
 * the way out. Open() takes over that x afterwards, and turning to the other side gives just a
 * bump.
 */
#include "game/levels/framework/Level.h"

// They're all asleep in the drawers. Turned on its side, the cabinet opens by itself.
class Level278 : public LevelBase {
    PIECES(Node, drawers, 5);
    PIECES(Node, panels, 5);             // their fronts, with the letters
    PIECES(Node, rolled, 2);
    PIECE(Node, cabinet, tie);
    PIECE(Person, boss);
    static constexpr float speed = 600, delay = 0.1f;

    void Start() override {
        WhenTapped(drawers, [this](Node& drawer) { Pull(drawer); });
        // Panels and drawers share their index, so a swipe on a front pulls its own drawer.
        WhenSwiped(panels, "right", [this](int i) { Pull(drawers[i]); });
        WhenTapped(tie, [this] { Tug(); });
        WhenShaken([this] {
            Play("snore");
            for (Node& drawer : drawers) drawer.Nudge({60, 0});
        });
        WhenTurned(Device::Pose::LandscapeRight, [this] { Win(Open()); });
        WhenTurned(Device::Pose::LandscapeLeft, [this] { Bump(); });
    }

    void Pull(Node& drawer) {
        Play("slide");
        drawer.Nudge({110, 0}, 0.9f);
        Say(boss, "They always roll shut again. Is my floor wonky?");
    }

    void Tug() {
        Play("ouch");
        Say(tie, "Hey!");
        Pull(drawers[2]);
    }

    // They lean out as far as the phone is tilted.
    void Step() override {
        // From here on Open() moves the drawers, and setting x in each step would hold them back.
        if (IsOver()) return;
        float slope = std::max(Phone().Gravity().x, 0.f);
        // Always counted from home, so nothing adds up. A gravity of 0.5 to the right gives 45,
        // one to the left gives 0.
        for (Node& drawer : drawers) drawer.position.x = drawer.Home().x + slope * 90;
    }

    void Bump() {
        Play("boom");
        cabinet->Shake(12);
        Say(cabinet, "Ow! Other way!");
    }

    Routine Open() {
        Play("slide");
        boss->SetFace("astonished-face");
        for (Node& thing : rolled) {
            // Ten turns in 5000 / 600, about 8.3 seconds. Time and easing are those of the move
            // below, so turning and rolling stay together.
            thing.TurnBy(-3600, 5000 / speed, Ease::Linear);
            thing.MoveXTo(5000, 5000 / speed, Ease::Linear);
        }
        for (Node& drawer : drawers) {
            Play("snore");
            // Not awaited, so the drawers follow each other at 0.1 seconds and are still on their
            // way when the routine ends.
            drawer.MoveXTo(5000, 5000 / speed, Ease::Linear);
            co_await Wait(delay);
        }
    }
};
LEVEL(Level278);
