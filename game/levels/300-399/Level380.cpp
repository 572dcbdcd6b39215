/*
 * Two cars drive past in endless loops until a sideways swipe turns the sign over. Open sets
 * isOpen at its end, each Drive notices it after its current pass, and the first to do so starts
 * the winning scene in Stop.
 */
#include "game/levels/framework/Level.h"

// They are all looking for a circus, and this one's sign says that it's closed.
class Level380 : public LevelBase {
    PIECES(Node, cars, 2);
    PIECES(Node, children, 8);
    PIECE(Node, signClosed, signOpen, road, copTarget, carTarget, carDoor, clownTarget);
    PIECE(Person, clown, policeman);
    VALUE(std::vector<std::string>, colours);
    static constexpr float away = 750;
    Sound traffic;
    bool isOpen = false;

    void Start() override {
        traffic = Loop("engine");
        for (Node& car : cars) Drive(car);
        for (const char* way : {"left", "right"}) WhenSwiped(signClosed, way, [this] { Open(); });
        for (const char* way : {"up", "down"}) WhenSwiped(signClosed, way, [this] { Rattle(); });
        WhenTapped(signClosed, [this] { Rattle(); });
        WhenPasses(clown, road, [this] { JumpBack(); });
    }

    // To and fro, until one of them sees that it's open.
    Routine Drive(Node& car) {
        // Each pass runs from the starting x to its mirror image, say from 600 to -600, then jumps
        // back in a new colour, so that one node looks like a stream of cars.
        float from = car.position.x;
        while (!isOpen) {
            car.SetColour(colours[Random(int(colours.size()))]);
            car.position.x = from;
            co_await car.MoveXTo(-from, 0.5f, Ease::Linear).After(Random(0.f, 0.2f));
            // Both cars leave the loop through isOpen, and this keeps the later one from winning a
            // second time.
            if (IsOver()) co_return;
        }
        Win(Stop());
    }

    void Rattle() {
        Play("knock");
        signClosed->Shake(10);
        Say(policeman, "They all read that. And then they turn round.");
    }

    Routine Open() {
        Lock lock(signClosed);
        Play("swish");
        // The flip is done in two halves: one sign narrows to no width, and the other takes over
        // at width 0 and widens again.
        co_await signClosed->ScaleTo(Vec2{0, 1}, 0.5f, Ease::Linear);
        signOpen->scale.x = 0;
        signClosed->ReplaceWith(signOpen);
        signOpen->ScaleTo(Vec2{1, 1}, 0.5f, Ease::Linear).Then([this] { Play("snap"); });
        // Longer than the half second of widening, so the open sign can be read before a car
        // reacts to it.
        co_await Wait(1);
        isOpen = true;
    }

    void JumpBack() {
        Play("horn");
        SendHome(clown);
        clown->SetFace("astonished-face", 1.5f);
    }

    Routine Stop() {
        policeman->SetPose("wave");
        co_await policeman->MoveTo(copTarget, 1, Ease::OutBack);
        traffic.Stop();
        Play("car");
        cars[0].position.x = -away;
        co_await cars[0].MoveTo(carTarget, 0.5f);
        signClosed->ReplaceWith(signOpen);
        for (Node& child : children) {
            // Their places in the scene are where they end up, so each is remembered before the
            // child is put at the door. Awaiting every move lets them out one by one, 0.3 seconds
            // apart.
            Vec2 place = child.position;
            child.position = carDoor->position;
            Play("pop");
            child.PopIn(0.2f);
            co_await child.MoveTo(place, 0.3f);
        }
        Play("steps");
        clown->SetPose("walk");
        co_await clown->MoveTo(clownTarget, 1);
        clown->SetPose("cheer");
        clown->SetFace("grinning-face-with-big-eyes");
        Say(clown, "All out of ONE car? You're hired!");
    }
};
LEVEL(Level380);
