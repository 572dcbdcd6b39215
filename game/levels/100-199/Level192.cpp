/*
 * Tapping go always makes the car drive away from its speed lines: to the left for a win once they
 * have been put behind it, otherwise to the right, past the ducks.
 */
#include "game/levels/framework/Level.h"

// In a comic a car drives away from its speed lines, so they belong behind it.
class Level192 : public LevelBase {
    PIECE(Node, car, lines, behind, go);
    PIECES(Node, ducks, 3);
    static constexpr float carSpeed = 600, farAway = 1500;
    bool forwards = false;

    void Start() override {
        WhenBrought(lines, behind, [this] { PutBehind(); });
        WhenTapped(go, [this] { Drive(); });
    }

    void PutBehind() {
        forwards = true;
        Play("snap");
        lines->SeatOn(behind);
    }

    void Drive() {
        forwards ? Win(2.5f) : Res(2.5f);
        Play("car");
        // As children of the car the lines travel with it.
        lines->SetParent(car);
        car->ToFront();
        // From the middle, 1500 at a speed of 600 takes 2.5 s, the same time that Win and Res are
        // given.
        car->MoveTo({forwards ? -farAway : farAway, car->position.y}, Speed{carSpeed});
        if (forwards) return;
        Say(car, "Not again!");
        for (Node& duck : ducks) duck.Nudge({0, 160}, 1);
        After(0.4f, [this] { Play("duck"); });
    }
};
LEVEL(Level192);
