/*
 * Opens the car's two roofs, each with a wing, and flies off once both are open. Open does one
 * side and tilts the car with it; the call for the second side finds both entries of open set and
 * wins through Fly. Other swipes just nudge the car through Drive, and tapping the wipers makes
 * them feel about.
 */
#include "game/levels/framework/Level.h"

// Round, red, black dots: that car opens its back and flies.
class Level767 : public LevelBase {
    PIECE(Node, car, lady, bed, shadow);
    PIECES(Node, roofs, 2);
    PIECES(Node, wings, 2);
    PIECES(Node, wipers, 2);
    static constexpr float wide = 65;
    bool open[2] = {};

    void Start() override {
        WhenTapped(roofs, [this](int side) { Open(side); });
        WhenTapped(wipers, [this] { Feel(); });
        for (const char* way : {"left", "right"}) {
            WhenSwiped(roofs, way, [this](int side) { Open(side); });
            WhenSwiped(car, way, [this] { Drive({10, 0}, "It's not a crab!"); });
        }
        Pieces grips{car, roofs[0], roofs[1]};
        WhenSwiped(grips, "up", [this] { Drive({0, 26}, "Bump. Sorry!"); });
        WhenSwiped(grips, "down", [this] { Drive({0, -26}, "Bump. Sorry again!"); });
    }

    void Drive(Vec2 way, const std::string& words) {
        Play("knock");
        car->Nudge(way);
        Say(lady, words);
    }

    // They feel about in the air.
    Routine Feel() {
        Lock lock(wipers[0], wipers[1]);
        Play("brush");
        // The turns add up to 0, so both wipers end where they began, each turning against the
        // other.
        for (float turn : {-90.f, 30.f, -30.f, 90.f}) {
            wipers[0].TurnBy(turn, 0.3f);
            co_await wipers[1].TurnBy(-turn, 0.3f);
        }
    }

    void Open(int side) {
        Play("fly");
        // Another tap on an open side still makes the sound, but mustn't turn roof and wing any
        // further.
        if (std::exchange(open[side], true)) return;
        float out = side ? 1 : -1;
        roofs[side].TurnBy(out * wide, 0.4f, Ease::OutBack);
        wings[side].Show();
        wings[side].TurnBy(out * wide / 2, 0.4f);
        wings[side].StartPlaying("sway", 8, 0.08f);
        if (open[0] && open[1]) Win(Fly());
        else {
            // Side 0 turns its roof by -65 and the car to 7, side 1 its roof by 65 and the car to
            // -7; Fly levels the car again.
            car->TurnTo(-out * 7, 0.4f);
            Say(lady, "Ooh! I'm going up on one side!");
        }
    }

    Routine Fly() {
        Loop("fly");
        car->ToFront();
        car->TurnTo(0, 0.4f);
        co_await car->ScaleTo(1.25f, 0.8f);
        Say(lady, "Bzzzz! Bye-bye, lorries!");
        shadow->MoveTo({265, 40}, 1.6f, Ease::InOutSine);
        car->TurnTo(-50, 0.8f);
        co_await car->MoveTo({250, 110}, 1.6f, Ease::InOutSine);
        StopSounds();
        lady->SetMood("happy");
        car->ScaleTo(0.75f, 0.5f);
        for (Node& wing : wings) wing.StopPlaying();
    }
};
LEVEL(Level767);
