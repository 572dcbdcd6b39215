/*
 * Pumps up a bouncy castle before a crane strikes it. Bringing the bed to the house or its cap, or
 * tapping the bed three times, runs Inflate, which sets isSafe. A tap on crane or car reads that
 * flag: it wins with Bounce if set, and otherwise hands Flatten to Res. Tapping the cap just sends
 * the house on a flight.
 */
#include "game/levels/framework/Level.h"

// It's a bouncy castle. Somebody has to blow it up before the others knock it down.
class Level551 : public LevelBase {
    PIECE(Node, house, full, cap, nozzle, bed, crane, car);
    PIECES(Node, towers, 4);
    PIECES(Node, knots, 4);
    PIECES(Person, family, 3);
    PIECE(Person, architect, driver);
    static constexpr float back = -26, hit = 37;
    int strokes = 0;
    bool isSafe = false;

    void Start() override {
        WhenBrought(bed, Pieces{house, cap}, [this] { Inflate(); });
        WhenTapped(bed, [this] { Pump(); });
        WhenTapped(cap, [this] { Fly(); });
        WhenTapped(Pieces{crane, car}, [this] {
            if (isSafe) Win(Bounce());
            else Res(Flatten());
        });
    }

    void Pump() {
        Play("hiss");
        bed->Punch(0.15f);
        house->Punch(0.06f * float(++strokes));
        if (strokes == 3) Inflate();
    }

    Routine Inflate() {
        // Set before the first wait, so the crane may be tapped while the towers are still rising.
        isSafe = true;
        Play("hiss");
        bed->SeatOn(nozzle);
        // Stops further pumping, and keeps the cap from being pulled once the house is full.
        for (Node& done : Pieces{bed, cap}) done.SetTouchable(false);
        co_await house->ScaleTo(1.1f, 0.6f);
        house->ReplaceWith(full);
        full->Punch(0.1f);
        for (Node& tower : towers) {
            Play("pop");
            tower.PopIn(0.2f);
            co_await Wait(0.2f);
        }
        for (Person& one : family) one.SetFace("star-struck");
        Teach(family[0], "tap", "Just like in the brochure!");
        Teach(family[2], "tap", "I've got a tower!");
        Say(architect, "NOW let them try!");
    }

    // Without its cap it flies once round the garden.
    Routine Fly() {
        Lock lock(house, cap, crane, car, bed);
        Play("hiss");
        cap->Hide();
        house->TurnBy(360, 1.6f);
        // The last point is the present position, read before the move, so the flight ends where
        // it began.
        std::vector<Vec2> round = {{-150, 60}, {0, 260}, {260, 120}, house->position};
        co_await house->MoveAlong(round, 1.6f);
        Play("plop");
        cap->PopIn();
        Say(architect, "The cap stays on!");
    }

    Routine Flatten() {
        Play("engine");
        co_await car->TurnTo(hit, 0.7f, Ease::InQuad);
        Play("hiss");
        cap->Hide();
        co_await house->ScaleTo(Vec2{1.2f, 0.12f}, 0.4f);
        Say(family[0], "Flat as a pancake!");
    }

    Routine Bounce() {
        Play("engine");
        co_await car->TurnTo(hit, 0.7f, Ease::InQuad);
        Play("bounce");
        full->Punch(0.25f);
        // From 37 by -26 - 37 - 360 = -423 to -386, which is -26 after one extra full turn.
        co_await car->TurnBy(back - hit - 360, 1.2f);
        Play("zip");
        for (Node& knot : knots) knot.PopIn();
        driver->SetFace("face-with-spiral-eyes");
        Say(driver, "I give up!");
        for (Person& one : family) one.SetPose("cheer");
    }
};
LEVEL(Level551);
