/*
 * Moves pieces about a walled floor with collision handling of its own, and wins when the five
 * customers are outside. LateStep takes the position each piece has been given, puts it back to
 * its last place and lets Slide bring it as near as IsFree permits. Settle then snaps a dropped
 * customer to the cells where there is room, and Push shifts the bubble between its home and
 * aside. The bubble is an obstacle like the walls, so where it stands decides which ways are open.
 */
#include "game/levels/framework/Level.h"

// What bars the way isn't a wall but a chat, and that can be pushed aside.
class Level766 : public LevelBase {
    PIECE(Node, elephant, bubble);
    PIECES(Node, customers, 5);
    PIECES(Node, walls, 8);
    PIECES(Node, ladies, 2);
    static constexpr float cell = 80, half = 4 * cell, step = 8, aside = 1.5f * cell;
    std::vector<std::pair<Node*, Vec2>> stood;         // where each was in the last frame
    int out = 0;

    void Start() override {
        for (Node& customer : customers) stood.emplace_back(&customer, customer.position);
        WhenDropped(customers, [this](Node& customer) { Settle(customer); });
        stood.emplace_back(&bubble.Get(), bubble->position);
        WhenDropped(bubble, [this] {
            if (bubble->position != bubble->Home()) Push(bubble->position.x > (bubble->Home().x + aside) / 2);
        });
        WhenSwiped(ladies, [this] { Push(true); });
        WhenHandsOff([this] { if (customers[0].scale.x < 1) BreatheOut(); });
    }

    void LateStep() override {
        std::vector<Vec2> goals;         // first all stand where they were, or two that move would end up in each other
        for (auto& [piece, place] : stood) goals.push_back(std::exchange(piece->position, place));
        for (size_t i = 0; i < stood.size(); i++) {
            auto& [piece, place] = stood[i];
            place = piece->position = Slide(*piece, place, goals[i]);
        }
        for (Node& customer : customers)
            if (customer.IsHeld() && IsOutside(customer.position)) Leave(customer);
    }

    static bool IsOutside(Vec2 place) { return std::max(std::abs(place.x), std::abs(place.y)) > half; }

    // As far as it can go, along the walls where it must, and into a gap that it nearly meets.
    Vec2 Slide(Node& piece, Vec2 place, Vec2 goal) {
        // Keeps each step below about 8, or a fast drag could jump over a wall between two frames:
        // a way of 20 gives 1 + 2 = 3 steps of about 6.7.
        const int steps = 1 + int(Length(goal - place) / step);
        const Vec2 way = (goal - place) * (1 / float(steps));
        for (int i = 0; i < steps; i++)
            for (bool across : {true, false}) {
                // x and y are tried one after the other, so a piece stopped in one direction still
                // glides in the other.
                const Vec2 next = place + (across ? Vec2{way.x, 0} : Vec2{0, way.y}), cells = Cells(piece, next);
                // The same step with the other coordinate pulled to the cells, so a piece slightly
                // out of line still gets into a gap.
                const Vec2 eased = across ? Vec2{next.x, cells.y} : Vec2{cells.x, next.y};
                if (IsFree(piece, next)) place = next;
                else if (&piece != &bubble.Get() && IsFree(piece, eased)) place = eased;
            }
        return place;
    }

    static Vec2 Cells(const Node& piece, Vec2 place) {
        const auto nearest = [](float middle, float size) {
            // Half the size, rounded up to whole cells. A piece 70 wide gives 40, so its middle
            // belongs on 40, 120 and so on; one 150 wide gives 80 and sits on multiples of 80.
            const float edge = std::ceil(size / cell) * cell / 2;
            return std::round((middle - edge) / cell) * cell + edge;
        };
        return {nearest(place.x, piece.size.x), nearest(place.y, piece.size.y)};
    }

    bool IsFree(Node& piece, Vec2 place) {
        const auto bars = [&](Node& other) {
            // Two boxes overlap when their middles are nearer than half their summed sizes on both
            // axes; edges that just touch leave the way free.
            const Vec2 way = place - other.position, room = (piece.size + other.size) * 0.5f;
            return &other != &piece && other.IsShown() && std::abs(way.x) < room.x && std::abs(way.y) < room.y;
        };
        return !bars(bubble) && std::none_of(customers.begin(), customers.end(), bars) && std::none_of(walls.begin(), walls.end(), bars);
    }

    void Settle(Node& customer) {
        const Vec2 cells = Cells(customer, customer.position);
        if (IsFree(customer, cells)) customer.MoveTo(cells, 0.18f);
        if (&customer != &customers[0]) return;
        if (customer.position.y > -cell) {
            if (std::max(std::abs(cells.x), std::abs(cells.y)) > 2 * cell) Say(elephant, "I couldn't even get my trunk through there.");
        } else if (bubble->position.x < aside - step) Say(elephant, "I nearly fit! But their BLAH's in the way.");
        else if (customer.position.x > -cell) Say(elephant, "Further left! I've put on weight.");
    }

    void Push(bool away) {
        const Vec2 goal{away ? aside : bubble->Home().x, bubble->position.y};
        if (!IsFree(bubble, goal)) return;
        Play("slide");
        bubble->MoveTo(goal, 0.18f);
        if (away) Say(ladies[0], "As I was saying ...");
    }

    void BreatheOut() {
        Play("wind");
        customers[0].ScaleTo(1, 0.5f);
        Say(elephant, "Pffff! I can't hold my breath that long.");
    }

    void Leave(Node& customer) {
        Play("plop");
        customer.Vanish(0.22f);
        if (++out == customers.size()) Win(Part());
        else if (&customer == &customers[0]) Say(ladies[1], "My, hasn't he grown! And the others?");
        else if (elephant->IsShown()) Say(elephant, "Out already? What about me?");
    }

    Routine Part() {
        co_await Wait(0.4f);
        Say(ladies[0], "Well, I mustn't keep you!");
    }
};
LEVEL(Level766);
