#include "game/levels/framework/Level.h"

#include <set>

// Whoever is that happy is on cloud nine, and the nine is part of the weather.
class Level945 : public LevelBase {
    PIECE(Node, flight, cloud, plate, nine, board, arm, flash);
    PIECE(Person, guard);
    PIECES(Person, couple, 2);
    PIECES(Person, children, 2);
    PIECES(Node, snow, 2);
    PIECES(Node, strokes, 4);            // whoever writes a nine on the plate comes through all of them
    std::set<Node*> written;

    void Start() override {
        WhenBrought(Pieces{nine, board}, cloud, [this] { Win(TakeOff()); });
        WhenDrawn(strokes, [&, this](Node& stroke) {
            written.insert(&stroke);
            if (int(written.size()) == strokes.size()) Win(TakeOff());
        });
        WhenDrawn(plate, [this] { Say(guard, "There should be a number here!"); });
        WhenLifted([this] { written.clear(); });
        WhenTapped(arm, [this] { Lift(); });
    }

    Routine Lift() {
        Lock lock(arm);
        Say(guard, "Not without a number!");
        co_await arm->TurnTo(30, 0.3f);
        co_await arm->TurnTo(0, 0.3f, Ease::InQuad);
    }

    Routine TakeOff() {
        board->GoHome();
        nine->SetParent(flight);
        co_await nine->SeatOn(plate, 0.2f);
        Play("camera");
        flash->Appear(0.4f);
        for (Person& one : couple) one.SetFace("smiling-face-with-heart-eyes");
        co_await Wait(0.3f);
        Play("swish");
        co_await arm->TurnTo(80, 0.7f);
        Play("fly");
        flight->MoveAlong({{120, 60}, {600, 420}}, 2.2f, Ease::InQuad);
        co_await Wait(1);
        for (Node& cap : snow) cap.PopIn();
        for (Person& child : children) child.SetFace("cold-face");
        Say(children[0], "One degree?");
        co_await Wait(1.2f);
    }
};
LEVEL(Level945);
