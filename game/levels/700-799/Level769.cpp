#include "game/levels/framework/Level.h"

// The red bus has a window too many, and the green one a lady who won't ride without.
class Level769 : public LevelBase {
    enum Colour { Red, Blue, Green };
    PIECES(Node, buses, 3);
    PIECES(Node, windows, 8);            // the red bus's, of which the third is the cactus's, the blue and the green one's
    PIECES(Person, ladies, 8);
    PIECE(Node, side, screws, cactus);
    const std::vector<Colour> hats = {Red, Blue, Green, Blue, Green, Red, Green, Blue};
    std::vector<std::vector<int>> seats = {{0, 1}, {3, 4, 5}, {6, 7}};
    std::vector<bool> aboard = std::vector<bool>(8);
    int left = -1, seated = 0;           // who found no window

    void Start() override {
        Node& spare = windows[2];
        WhenBrought(spare, side, [this] { Screw(); });
        for (int i = 0; i < ladies.size(); i++) {
            Colour hat = hats[size_t(i)];
            for (Colour bus : {Red, Blue, Green})
                if (bus != hat) WhenBrought(ladies[i], buses[bus], [this, i] { Decline(ladies[i]); });
            WhenPasses(buses[hat], ladies[i], [this, i] { Board(i); });
            WhenBrought(ladies[i], buses[hat], [this, i] { Board(i); });
            if (hat == Green) WhenBrought(spare, ladies[i], [this] { Screw(); });
        }
    }

    void Board(int lady) {
        std::vector<int>& free = seats[hats[size_t(lady)]];
        if (aboard[size_t(lady)]) return;
        if (free.empty()) {
            left = lady;
            return Say(ladies[lady], "Without a window? Never!");
        }
        aboard[size_t(lady)] = true;
        Ride(ladies[lady], windows[free.front()]);
        free.erase(free.begin());
    }

    // A bus that drives past somebody else's ladies isn't told where it goes.
    void Decline(Node& lady) {
        if (lady.position != lady.Home()) Refuse(lady, lady, "That one goes to the swimming pool!");
    }

    Routine Ride(Node& lady, Node& window) {
        lady.LetGo();
        lady.ForEach([](Node& piece) { piece.takesTouches = false; });
        Play("jump");
        co_await lady.MoveTo(window, 0.3f);
        lady.SetParent(window);
        co_await lady.MoveTo({0, -62}, 0.2f);
        if (++seated == ladies.size()) Win(Enjoy());
    }

    // Cactus and all.
    void Screw() {
        Node& spare = windows[2];
        Play("snap");
        spare.SetParent(buses[Green]);
        spare.SeatOn(screws);
        seats[Green].push_back(2);
        if (left >= 0) Board(left);
    }

    Routine Enjoy() {
        for (Node& bus : buses) bus.GoHome();
        Play("horn");
        co_await Wait(0.6f);
        Say(buses[Blue], "What a view!");
        co_await Wait(1.5f);
        Say(cactus, "It's the car park.");
    }
};
LEVEL(Level769);
