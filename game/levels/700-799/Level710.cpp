/*
 * Trolls brought to the swamp become stepping stones, and ground remembers them in the order they
 * lay down. Go compares their number with the places: enough of them means Cross and a win, too
 * few means Sink. Either way the lady first takes Walk over those who are there.
 */
#include "game/levels/framework/Level.h"

// Who loves the ground she walks on can be the ground.
class Level710 : public LevelBase {
    PIECE(Node, lady, swamp, house);
    PIECES(Node, trolls, 2);
    PIECES(Node, places, 2);
    PIECES(Node, ripples, 2);
    std::vector<Node*> ground;           // the trolls who lie there, in her order

    void Start() override {
        WhenBrought(trolls, swamp, [this](Node& troll) { Lie(troll); });
        WhenTapped(lady, [this] { Go(); });
        WhenBrought(lady, Pieces{swamp, house}, [this] { Go(); });
    }

    void Lie(Node& troll) {
        Play("splash");
        // Read before push_back, so the first troll gets place 0 and the second place 1.
        int place = ground.size();
        troll.SeatOn(places[place]);
        ripples[place].FadeIn(0.4f);
        ground.push_back(&troll);
        Say(troll, "Walk on me, my lady!");
    }

    void Go() {
        int(ground.size()) == places.size() ? Win(Cross()) : Res(Sink());
    }

    Routine Walk() {
        for (Node* troll : ground) {
            co_await lady->JumpTo(troll->position + Vec2{0, 150}, 90, 0.6f);
            Play("bounce");
            Say(*troll, "Aaah!");
            co_await Wait(0.5f);
        }
    }

    Routine Cross() {
        co_await Walk();
        co_await lady->JumpTo({290, 0}, 90, 0.6f);
        Play("music");
        lady->SetMood("happy");
    }

    Routine Sink() {
        co_await Walk();
        // Go chooses Sink only with a place still free, and the size of ground is its index: 1
        // after one troll. With none, Walk does nothing and she jumps straight to place 0.
        co_await lady->JumpTo(places[ground.size()].position + Vec2{0, 80}, 90, 0.6f);
        Play("plop");
        Say(lady, "My shoes!");
        lady->SetParent(swamp);
        co_await lady->MoveBy({0, -150}, 1);
    }
};
LEVEL(Level710);
