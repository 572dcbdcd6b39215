/*
 * The heat climbs from 1 to 4, and at the hottest mark the ghost fills with air and rises to the
 * ceiling. The knob and the grating both go through Heat, which brings the knob, the lights and
 * the air in line with the new value. Turning the phone over only drops the ghost onto the
 * ceiling, and holding it upright sends him home.
 */
#include "game/levels/framework/Level.h"

#include <cmath>

// He is only a sheet, and what lifts a sheet is warm air from below.
class Level966 : public LevelBase {
    PIECE(Node, ghost, limp, puffed, knob, grating, ceiling);
    PIECES(Node, others, 2);
    PIECES(Node, lights, 4);
    PIECES(Node, air, 3);
    static constexpr int hottest = 4;
    static constexpr float step = 40;    // degrees between two marks
    int heat = 1;

    void Start() override {
        WhenReleased(knob, [this] {
            // Turning to the right gives negative angles: -80 is two marks of 40, so heat 3. A
            // knob that ends at or below the present heat still adds one, so each release makes it
            // warmer.
            int turned = 1 + int(std::lround(-knob->angle / step));
            Heat(turned > heat ? turned : heat + 1);
        });
        WhenTapped(grating, [this] { Heat(heat + 1); });
        WhenTurned(Device::Pose::UpsideDown, [this] {
            Play("fall");
            ghost->MoveYTo(ceiling->position.y, 0.6f, Ease::InQuad);
            Say(others[0], "That's not floating!");
        });
        WhenTurned(Device::Pose::Portrait, [this] { ghost->GoHome(); });
    }

    void Heat(int next) {
        heat = std::min(next, hottest);
        Play("wind");
        knob->TurnTo(-step * float(heat - 1), 0.25f);
        // Counted from the first one, as the knob may skip marks: from 1 straight to 4 all lights
        // have to come on. The air lags one behind, which fits its three pieces.
        for (int i = 0; i < heat; i++) lights[i].Show();
        for (int i = 0; i < heat - 1; i++) air[i].Show();
        if (heat == hottest) return Win(Rise());
        limp->ScaleTo({1 + 0.08f * float(heat), 1}, 0.3f);
        ghost->Nudge({0, 30.f * float(heat)}, 0.9f);
        Say(ghost, heat == 2 ? "Ooh! My hem is fluttering!" : "Oooh! That tickles! More!");
    }

    Routine Rise() {
        limp->ReplaceWith(puffed);
        puffed->Punch(0.2f);
        Say(ghost, "Whoooo!");
        co_await ghost->MoveTo(ceiling, 1, Ease::InQuad);
        Play("hit");
        ghost->Nudge({0, -30});
        ghost->StartPlaying("bob", 10, 1.6f);
        co_await Wait(0.8f);
        Say(others[1], "Boo! You've forgotten your slippers.");
    }
};
LEVEL(Level966);
