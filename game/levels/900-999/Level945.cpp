#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// Whoever is that happy is on cloud nine, in some languages on the seventh, and that number is part of the weather.
class Level945 : public LevelBase {
    PIECE(Node, flight, cloud, plate, board, arm, flash);
    PIECE(Label, calm, glad, number, dizzy);      // on three clouds, and on the board
    PIECE(Person, guard);
    VALUE(std::string, happiest);
    PIECES(Person, couple, 2);
    PIECES(Person, children, 2);
    PIECES(Node, snow, 2);
    PIECES(Node, strokes, 5);            // left, top, right, bottom, and where an eight goes on
    std::vector<int> written;            // by one stroke

    void Start() override {
        calm->SetText(std::to_string(Wanted() - 2));
        glad->SetText(std::to_string(Wanted() - 1));
        number->SetText(std::to_string(Wanted()));
        dizzy->SetText(std::to_string(Wanted() + 1));
        WhenBrought(Pieces{number, board}, cloud, [this] { Win(TakeOff()); });
        WhenDrawn(strokes, [this](int stroke) { if (!std::ranges::count(written, stroke)) written.push_back(stroke); });
        WhenDrawn(plate, [this] { Say(guard, "There's meant to be a number there!"); });
        WhenLifted([this] { if (IsWanted(std::exchange(written, {}))) Win(TakeOff()); });
        WhenTapped(arm, [this] { Lift(); });
    }

    int Wanted() const { return happiest[happiest.find_first_of("79")] - '0'; }

    // Both numbers end below. A nine goes over the top to the left, a seven comes from there.
    bool IsWanted(const std::vector<int>& zones) const {
        bool toTheLeft = std::ranges::find(zones, 1) < std::ranges::find(zones, 0);
        return zones.size() == 4 && zones[3] == 3 && toTheLeft == (Wanted() == 9);
    }

    Routine Lift() {
        Lock lock(arm);
        Say(guard, "Not without a number!");
        co_await arm->TurnTo(30, 0.3f);
        co_await arm->TurnTo(0, 0.3f, Ease::InQuad);
    }

    Routine TakeOff() {
        board->GoHome();
        number->SetParent(flight);
        co_await number->SeatOn(plate, 0.2f);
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
