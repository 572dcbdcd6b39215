/*
 * Two cars cross the street in an endless loop until the teacher is brought to the traffic light.
 * Shine then takes the cars over from Drive, lights the lamp and lets the children cross.
 */
#include "game/levels/framework/Level.h"

// The teacher is red with rage, just what the top lamp needs.
class Level316 : public LevelBase {
    PIECE(Node, teacher, trafficLight, topLamp, red);
    PIECES(Node, cars, 2);
    PIECES(Person, children, 2);
    static constexpr float edge = 1070, beforeCrossing = 190, speed = 500;

    void Start() override {
        for (Node& car : cars) Drive(car);
        WhenBrought(teacher, trafficLight, [this] { Win(Shine()); });
    }

    Routine Drive(Node& car) {
        while (!IsOver()) {
            co_await car.MoveTo({-edge, car.position.y}, Speed{speed});
            // Past the left edge a car starts again at the right one, but not after the win, when
            // Shine decides where it goes.
            if (!IsOver()) car.position.x = edge;
        }
    }

    Routine Shine() {
        Play("snap");
        teacher->MoveTo(topLamp, 0.15f);
        teacher->ScaleTo(0, 0.15f);
        for (Node& car : cars) {
            car.KillTweens();
            // Whoever is already past the crossing drives on, the others stop before it: a car at
            // 100 leaves for -1070, one at 600 halts at 190.
            car.MoveXTo(car.position.x < beforeCrossing ? -edge : beforeCrossing, 0.5f);
        }
        co_await Wait(0.15f);
        red->Show();
        Play("car");
        for (Person& child : children) {
            child.SetPose("walk");
            child.SetFace("grinning-face");
            child.ToFront();
            child.MoveBy({0, -300}, 2.5f, Ease::Linear);
        }
    }
};
LEVEL(Level316);
