/*
 * Sends the bees wandering through the air until the crown is dropped on one of them. Crown ends
 * the wandering, seats that bee on the throne and has GatherRound give the other six their places,
 * where FlyRound keeps them circling.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// They all look alike. The queen is whoever wears the crown.
class Level1013 : public LevelBase {
    PIECE(Node, crown, air, throne);
    PIECES(Node, bees, 7);
    PIECES(Node, brows, 7);              // where a bee wears a crown
    bool crowned = false;

    void Start() override {
        WhenTaken(crown, [this] { Play("swish"); });
        for (int i = 0; i < bees.size(); i++) {
            // The index is copied, because the loop changes it long before the crown is dropped.
            WhenBrought(crown, bees[i], [this, i] { Crown(bees[i], brows[i]); });
            LookAhead(bees[i]);
            Wander(bees[i]);
        }
    }

    Routine Wander(Node& bee) {
        while (!crowned) co_await bee.MoveTo(RandomPoint(air), Random(1.8f, 3.2f), Ease::InOutSine);
    }

    void Crown(Node& queen, Node& brow) {
        Play("snap");
        Win(3.5f);
        // Set before the flights are stopped, so a Wander loop that goes on then finds it true and
        // doesn't pick a new target.
        crowned = true;
        for (Node& bee : bees) bee.KillTweens();
        crown->SetParent(queen);
        crown->SeatOn(brow, 0.4f);
        crown->ScaleTo(0.55f, 0.4f);
        queen.MoveTo(throne, 1.1f, Ease::InOutSine);
        GatherRound(queen);
        Say(queen, "Me? Since when?");
    }

    // In the order in which they are around her, so that no two cross.
    void GatherRound(const Node& queen) {
        std::vector<Node*> court;
        for (Node& bee : bees)
            if (&bee != &queen) court.push_back(&bee);
        std::ranges::sort(court, {}, [this](Node* bee) { return AngleOf(bee->position - throne->position); });
        // Six bees, 60 degrees apart: -180, -120 and so on up to 120.
        for (size_t i = 0; i < court.size(); i++) FlyRound(*court[i], 60 * float(i) - 180);
    }

    Routine FlyRound(Node& bee, float angle) {
        // The factors flatten the circle to an oval, 290 to the side and 190 up and down.
        auto at = [&](float turn) { return throne->position + Turned({1, 0}, angle + turn) * Vec2{290, 190}; };
        std::vector<Vec2> round;
        for (int turn = 45; turn <= 360; turn += 45) round.push_back(at(float(turn)));
        // The last of the eight points, at 360 degrees, is the bee's own place, so the round
        // starts and closes there without a jump.
        co_await bee.MoveTo(round.back(), 1.3f, Ease::InQuad);
        while (true) co_await bee.MoveAlong(round, 4.5f, Ease::Linear);
    }
};
LEVEL(Level1013);
