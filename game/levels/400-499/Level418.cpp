/*
 * Five children walk at one speed towards the five parents, and dragging moves them between rows
 * on the way. On arrival the row is checked against those that suit the child: a wrong one fails
 * at once, and five different rows win. A failure halts everybody and March starts over, but the
 * rows chosen so far are kept.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <cmath>
#include <set>

// Caterpillars belong to butterflies, tadpoles to frogs, and the giant, a cuckoo, to the tiny wren.
class Level418 : public LevelBase {
    PIECES(Node, blueSoldiers, 5);
    PIECES(Node, redSoldiers, 5);                    // by their rows, from below
    PIECES(Node, hearts, 5);
    PIECE(Node, redPos);
    static constexpr float speed = 70;
    // By child, then the rows that suit it: child 1 fits row 0 alone, children 2 and 3 share rows
    // 1 and 3.
    const std::vector<std::vector<int>> theirs = {{2, 4}, {0}, {1, 3}, {1, 3}, {2, 4}};
    std::vector<int> currentPositions = {1, 4, 0, 2, 3};
    std::set<int> hugged;
    int arrived = 0;

    void Start() override {
        WhenDropped(blueSoldiers, [this](int i) { Settle(i); });
        After(reading, [this] { March(); });
    }

    void March() {
        arrived = 0;
        hugged.clear();
        for (Node& heart : hearts) heart.Hide();
        for (int i = 0; i < blueSoldiers.size(); i++) {
            Node& child = blueSoldiers[i];
            child.SetTouchable(true);
            child.position.x = child.Home().x;
            // A child in the hand isn't pulled back to its row.
            if (!child.IsHeld()) child.MoveYTo(redSoldiers[currentPositions[i]].position.y, 0.15f);
            child.MoveXTo(redPos->position.x, (redPos->position.x - child.position.x) / speed, Ease::Linear).Then([this, i] { Arrive(i); });
        }
    }

    // In the row where the finger lets go, and after a short swipe at least in the next one.
    void Settle(int i) {
        constexpr float rowHeight = 190, shortest = 40;
        int& row = currentPositions[i];
        float way = blueSoldiers[i].position.y - redSoldiers[row].position.y;
        // 300 up is 1.58 rows and rounds to 2; 60 up rounds to 0 but is longer than 40, so it
        // counts as 1.
        int rows = int(std::round(way / rowHeight));
        if (rows == 0 && std::abs(way) > shortest) rows = way > 0 ? 1 : -1;
        if (rows != 0) Play("slide");
        row = std::clamp(row + rows, 0, redSoldiers.size() - 1);
        blueSoldiers[i].MoveYTo(redSoldiers[row].position.y, 0.15f);
    }

    void Arrive(int i) {
        // Still held on arrival: the row has to be brought up to date before it is judged.
        if (blueSoldiers[i].IsHeld()) Settle(i);
        blueSoldiers[i].SetTouchable(false);
        int row = currentPositions[i];
        arrived++;
        if (!std::ranges::count(theirs[i], row)) return Fail(row, "Not mine. Sweet, though.");
        Play("kiss");
        hearts[row].PopIn();
        // insert fails if somebody has already been hugged in this row.
        bool twins = !hugged.insert(row).second;
        // With all five there and fewer than five rows hugged, two have shared one, though not
        // always the last to arrive.
        if (int(hugged.size()) == redSoldiers.size()) Win();
        else if (arrived == blueSoldiers.size()) Fail(row, twins ? "Twins?" : "Lovely!");
    }

    void Fail(int row, const std::string& answer) {
        Say(redSoldiers[row], answer);
        for (Node& child : blueSoldiers) child.KillTweens();
        Wrong(redSoldiers[2], [this] { March(); });
    }
};
LEVEL(Level418);
