/*
 * Builds a zebra crossing from seven pictures and stops the traffic. Start sends off one Race per
 * car, and these loops run on their own while Lay fills the stripes. They share lineCount: when it
 * reaches seven, Lay wins with Stop and the cars leave their loops by themselves.
 */
#include "game/levels/framework/Level.h"

// Seven long white pictures across the road are a zebra crossing.
class Level548 : public LevelBase {
    PIECE(Node, road);
    PIECES(Node, pictures, 7);
    PIECES(Node, stripes, 7);                    // their places
    PIECES(Node, cars, 2);
    PIECES(Node, footprints, 4);
    PIECE(Person, painter, girl);
    static constexpr float away = 620, seconds = 1.4f, before = 310, step = 90;
    static constexpr Vec2 kerb{0, -130};
    int lineCount = 0;

    void Start() override {
        Loop("engine");
        WhenBrought(pictures, road, [this](Node& picture) { Lay(picture); });
        for (Node& car : cars) Race(car);
    }

    Routine Race(Node& car) {
        float side = car.position.x < 0 ? -1.f : 1.f;
        // Tested between crossings, so a car under way drives off the road first and then comes
        // back to stop at 310 on its own side.
        while (lineCount < pictures.size()) {
            car.position.x = side * away;
            co_await car.MoveXTo(-side * away, seconds * Random(0.9f, 1.3f), Ease::Linear);
        }
        car.position.x = side * away;
        co_await car.MoveXTo(side * before, 1, Ease::OutQuad);
    }

    void Lay(Node& picture) {
        Play("pop");
        picture.SetParent(stripes[lineCount]);               // below the cars
        picture.SeatOn(stripes[lineCount]);
        if (++lineCount == pictures.size()) Win(Stop());
        else if (lineCount == 1) Say(cars[0], "Funny. A white line?");
    }

    Routine Stop() {
        StopSounds();
        Play("slide");
        // A last crossing takes up to 1.4 * 1.3 = 1.82 seconds and the braking 1 more. The girl
        // sets off after 2 + 1, so both cars stand by then.
        co_await Wait(2);
        painter->SetPose("cheer");
        painter->SetFace("star-struck");
        Say(painter, "At last! They've stopped!");
        co_await Wait(1);
        girl->SetPose("walk");
        girl->ToFront();
        Play("steps");
        co_await girl->MoveTo(kerb, 1);
        for (Node& print : footprints) {
            co_await girl->MoveBy({0, step}, 0.4f, Ease::Linear);
            print.Show();
        }
    }
};
LEVEL(Level548);
