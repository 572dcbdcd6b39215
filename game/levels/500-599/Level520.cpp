/*
 * Lets two trains run at each other until a sheet turns one into a ghost. Drive starts after the
 * reading time and ends in Crash, which is passed to Res; a sheet on a train or on the track
 * starts Haunt instead, which takes over both trains and sends them past each other.
 */
#include "game/levels/framework/Level.h"

// A ghost train goes straight through the other one, and for a ghost a sheet with two holes is enough.
class Level520 : public LevelBase {
    PIECES(Node, trains, 2);
    PIECES(Node, engines, 2);
    PIECES(Person, drivers, 2);
    PIECES(Person, passengers, 6);
    PIECES(Node, eyes, 2);
    PIECE(Node, sheet, track, crash);
    static constexpr float way = 206, seconds = 8;

    void Start() override {
        for (int i : {0, 1}) WhenBrought(sheet, trains[i], [this, i] { Win(Haunt(i)); });
        WhenBrought(sheet, track, [this] { Win(Haunt(0)); });           // it runs into it
        After(reading, [this] { Drive(); });
    }

    Routine Drive() {
        Play("train");
        trains[1].MoveXTo(way, seconds, Ease::Linear);
        co_await trains[0].MoveXTo(-way, seconds, Ease::Linear);
        Res(Crash());
    }

    Routine Crash() {
        Play("explosion");
        crash->Appear(0.7f);
        for (Person& driver : drivers) driver.SetFace("face-with-spiral-eyes");
        co_await Wait(0.8f);
        Say(trains[0], "Would you get off my lap, please?");
    }

    Routine Haunt(int which) {
        Node &ghost = trains[which], &other = trains[1 - which];
        // Drive's moves may still be running, and they'd pull at the same x as the moves below.
        for (Node& train : trains) train.KillTweens();
        sheet->SetParent(ghost);
        co_await sheet->SeatOn(engines[which]);
        for (Node& eye : eyes) eye.Show();
        Play("ghost");
        Say(ghost, "Whoooo!");
        ghost.ToFront();
        ghost.FadeTo(0.75f, 0.5f);
        co_await ghost.MoveBy({0, 80}, 0.6f);
        for (Person& passenger : passengers) passenger.SetFace("cold-face");
        // Train 0 ends at 206 and train 1 at -206, whichever is the ghost; that's the reverse of
        // where Drive sends them.
        float there = which == 0 ? way : -way;
        other.MoveXTo(-there, 3, Ease::InOutSine);
        co_await ghost.MoveXTo(there, 3, Ease::InOutSine);
        co_await ghost.MoveBy({0, -80}, 0.5f);
    }
};
LEVEL(Level520);
