/*
 * Three cars drive from right to left without end, and tapping one just earns a refusal. Tapping
 * the heap or shaking the device scatters the tickets, which wins.
 */
#include "game/levels/framework/Level.h"

// The stolen car stands where it was left, below its parking tickets.
class Level137 : public LevelBase {
    PIECES(Node, cars, 3);
    PIECES(Node, tickets, 19);
    PIECE(Node, heap);
    static constexpr float edge = 560;
    static constexpr float seconds[] = {3, 4, 3.5f};         // from one edge to the other

    void Start() override {
        for (int i = 0; i < cars.size(); i++) {
            WhenTapped(cars[i], [this, i] { Refuse(cars[i]); });
            // A speed, not a duration, keeps the pace even if a car starts halfway. The second one
            // covers 2 * 560 in 4 seconds, 280 a second.
            Drive(cars[i], Speed{2 * edge / seconds[i]});
        }
        WhenTapped(heap, [this] { Scatter(); });
        WhenShaken([this] { Scatter(); });
    }

    Routine Drive(Node& car, Speed speed) {
        while (true) {
            co_await car.MoveTo({-edge, car.position.y}, speed);
            // Back to the right edge in one jump, at the same height, for the next round.
            car.position.x = edge;
        }
    }

    void Refuse(Node& car) {
        Wrong(car);
        Say(car, "This one's mine!");
    }

    void Scatter() {
        Win();
        Play("wind");
        for (Node& ticket : tickets) {
            ticket.MoveBy({Random(-500.f, 500.f), Random(200.f, 700.f)}, 1.5f);
            ticket.TurnBy(Random(-170.f, 170.f), 1.5f);
            ticket.FadeOut(1.5f);
        }
    }
};
LEVEL(Level137);
