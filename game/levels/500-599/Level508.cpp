/*
 * Three vehicles are made ready in any order, and the third starts the race. Equip lets tomatoes
 * be dragged to the tin and olives to the dish, where Mount puts them on free axles. Pour and
 * Hoist give the cup its water and its sail, and the later of the two reports it. GetReady counts
 * to 3, so each vehicle must report just once.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <map>

// Two of the mice need wheels. The cup is a boat: it needs water and a sail.
class Level508 : public LevelBase {
    PIECES(Node, tomatoes, 4);
    PIECES(Node, olives, 4);
    PIECES(Node, redAxles, 4);
    PIECES(Node, greenAxles, 4);
    PIECE(Node, tin, dish, cup, jug, puddle, cheese, mast, clockHand, catAsleep, catAwake);
    std::map<Node*, std::vector<Node*>> trains;      // of each wheel in the player's hands
    int ready = 0;

    void Start() override {
        Equip(tomatoes, redAxles, tin);
        Equip(olives, greenAxles, dish);
        WhenBrought(jug, cup, [this] { Pour(); });
        WhenBrought(cheese, cup, [this] { Hoist(); });
        WhenPressed(cup, [this] { (puddle->IsShown() ? cheese : jug)->Shake(8); });     // what he still needs
    }

    // A wheel that is pulled across others takes them along.
    void Equip(Pieces wheels, Pieces axles, Node& car) {
        for (Node& wheel : wheels) {
            trains[&wheel] = {&wheel};               // when the car comes to it
            WhenTaken(wheel, [&, this] { trains[&wheel] = {&wheel}; });
            for (Node& other : wheels)
                if (&other != &wheel) WhenPasses(wheel, other, [&, this] { trains[&wheel].push_back(&other); });
            // One drag can bring several wheels. axles is copied, because it's a parameter and
            // Equip has returned by then; wheel and car refer to the pieces themselves.
            WhenBrought(wheel, car, [=, this, &wheel, &car] { for (Node* each : trains[&wheel]) Mount(*each, axles, car); });
        }
    }

    void Mount(Node& wheel, Pieces axles, Node& car) {
        // A train names a wheel twice if it was crossed twice, and it may name one that is on the
        // car already.
        if (wheel.Parent() == &car) return;
        // A shown axle is a free one. The result is used unchecked, which relies on there being as
        // many axles as wheels.
        Node& axle = *std::ranges::find_if(axles, &Node::IsShown);
        Play("snap");
        axle.Hide();
        wheel.SetParent(car);
        wheel.SeatOn(axle);
        if (std::ranges::none_of(axles, &Node::IsShown)) GetReady(car);
    }

    void Pour() {
        if (puddle->IsShown()) return;
        Play("pour");
        puddle->PopIn();
        if (cheese->Parent() == &cup.Get()) GetReady(cup);
    }

    void Hoist() {
        Play("snap");
        cheese->SetParent(cup);
        cheese->SeatOn(mast);
        if (puddle->IsShown()) GetReady(cup);
    }

    void GetReady(Node& car) {
        car.SetMood("happy");
        if (++ready == 3) Win(Race());
    }

    Routine Race() {
        co_await Wait(1);
        Play("clock");
        co_await clockHand->TurnTo(0, 0.6f);
        catAsleep->ReplaceWith(catAwake);
        Play("cat");
        Say(catAwake, "Breakfast!");
        co_await Wait(1);
        Play("car");
        for (Node& car : Pieces{cup, dish, tin}) {
            car.MoveBy({1000, 0}, 1.8f, Ease::InQuad);
            co_await Wait(0.3f);
        }
        Play("splash");
        // The last car starts at 0.6 and needs 1.8, so it's through at 2.4. The loop ends at 0.9,
        // and 1.5 more makes 2.4.
        co_await Wait(1.5f);
    }
};
LEVEL(Level508);
