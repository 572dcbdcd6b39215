/*
 * Puts hats on double basses and lets them board a bus. What is shown is the whole state: a shown
 * hat is unused, a shown worn hat marks its bass as dressed, and a shown seat is free. Rise
 * dresses a bass, Board checks that and seats it, and the last seat taken starts Leave.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// With a hat on, a double bass is a lady.
class Level723 : public LevelBase {
    PIECE(Node, bus, stand);
    PIECE(Person, driver, musician);
    PIECES(Node, basses, 4);
    PIECES(Node, worn, 4);
    PIECES(Node, hats, 4);
    PIECES(Node, seats, 4);

    void Start() override {
        WhenBrought(basses, stand, [this](int bass) {
            // At the stand the first hat still shown is used; with none left nothing happens.
            auto hat = std::ranges::find_if(hats, &Node::IsShown);
            if (hat != hats.end()) Rise(bass, *hat);
        });
        WhenBrought(basses, Pieces{bus, driver}, [this](int bass) { Board(bass); });
        WhenBrought(hats, basses, [this](Node& hat, int bass) { Rise(bass, hat); });
    }

    void Rise(int i, Node& hat) {
        // A bass with a hat on takes no second one, so the offered hat stays available.
        if (worn[i].IsShown()) return;
        Play("swish");
        hat.Hide();
        worn[i].Show();
        basses[i].TurnTo(0, 0.3f);
    }

    void Board(int i) {
        if (!worn[i].IsShown()) return Refuse(basses[i], driver, "That's luggage!");
        // A taken seat counts as 9999 away, so it loses to a free one that is nearer than that.
        auto away = [&, this](Node& seat) { return seat.IsShown() ? Distance(seat.Place(), basses[i].Place()) : 9999; };
        Node& seat = *std::ranges::min_element(seats, {}, away);
        Play("guitar");
        basses[i].SetParent(bus);
        basses[i].SeatOn(seat);
        seat.Hide();
        if (std::ranges::none_of(seats, &Node::IsShown)) Win(Leave());
    }

    Routine Leave() {
        co_await Wait(0.4f);
        driver->SetPose("wave");
        driver->SetFace("smiling-face-with-heart-eyes");
        Say(driver, "Good evening, ladies!");
        co_await Wait(2.4f);
        Play("engine");
        co_await bus->MoveXTo(900, 2, Ease::InQuad);
        musician->SetFace("astonished-face");
        Say(musician, "Er ... And who's driving?");
    }
};
LEVEL(Level723);
