#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// Whoever is that happy is on cloud nine, and the nine is part of the weather.
class Level945 : public LevelBase {
    PIECE(Node, flight, cloud, plate, nine, board, arm, flash);
    PIECE(Person, guard);
    PIECES(Person, couple, 2);
    PIECES(Person, children, 2);
    PIECES(Node, snow, 2);
    PIECES(Node, strokes, 5);            // left, top, right, bottom, and where an eight goes on
    std::vector<int> written;            // by one stroke

    void Start() override {
        WhenBrought(Pieces{nine, board}, cloud, [this] { Win(TakeOff()); });
        WhenDrawn(strokes, [this](int stroke) { if (!std::ranges::count(written, stroke)) written.push_back(stroke); });
        WhenDrawn(plate, [this] { Say(guard, "There should be a number here!"); });
        WhenLifted([this] { if (IsNine(std::exchange(written, {}))) Win(TakeOff()); });
        WhenTapped(arm, [this] { Lift(); });
    }

    // Over the top to the left, and down at the end. Who comes from the left writes a seven or a two.
    static bool IsNine(const std::vector<int>& zones) {
        return zones.size() == 4 && zones[3] == 3 && std::ranges::find(zones, 1) < std::ranges::find(zones, 0);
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
