/*
 * Shoots an egg from a catapult into a pan. A raw egg goes splat and is replaced for another try,
 * while one that a hen has sat on is swapped for the cracked one, and shooting that wins. Which
 * egg is shown is the only state that Hatch and Shoot share.
 */
#include "game/levels/framework/Level.h"

// Fire makes an egg hard, and a hen makes it a chick: then the fox is a mother.
class Level222 : public LevelBase {
    PIECES(Node, hens, 3);
    PIECE(Node, catapult, arm, egg, cracked, pan, fox, pram, gate, bridge, splat, chick);
    static constexpr float flight = 0.75f, reloadTime = 0.5f;

    void Start() override {
        WhenTapped(Pieces{catapult, arm, cracked}, [this] { Shoot(); });
        WhenBrought(hens, egg, [this](Node& hen) { Hatch(hen); });
    }

    Routine Hatch(Node& hen) {
        // The lock lasts through the waits, so that the egg isn't shot from under the hen. Her way
        // back isn't awaited, so the catapult is free again before she is home.
        Lock lock(hen, egg, catapult);
        Play("chicken");
        co_await egg->GoHome();
        co_await hen.MoveTo(egg->position + Vec2{0, 60}, 0.3f);
        co_await Wait(1);
        Play("crack");
        egg->ReplaceWith(cracked);
        hen.GoHome();
    }

    Routine Shoot() {
        Lock lock(egg, catapult);
        Node& shot = cracked->IsShown() ? cracked : egg;
        // Won at take-off, not at landing, so IsOver tells the two endings apart after the flight.
        // The 4.2 seconds cover the flight of 0.75 and the scene in MoveOut.
        if (cracked->IsShown()) Win(4.2f);
        Play("swish");
        arm->TurnTo(-70, 0.15f);
        shot.TurnBy(-360, flight, Ease::Linear);
        co_await shot.JumpTo(pan->position + Vec2{0, 20}, 200, flight);
        shot.Hide();
        if (IsOver()) {
            MoveOut();
            co_return;
        }
        Play("plop");
        splat->Appear(1);
        Say(fox, "Thank you!");
        co_await Wait(reloadTime);
        arm->TurnTo(0, 0.2f);
        // The egg is still at the pan, hidden, so it has to be put back before it pops in.
        egg->position = egg->Home();
        co_await egg->PopIn();
    }

    Routine MoveOut() {
        Play("chicken");
        chick->PopIn();
        Say(chick, "Mummy!");
        co_await Wait(1.3f);
        for (Node& one : Pieces{fox, pan, chick}) one.Hide();
        Play("door");
        gate->ReplaceWith(bridge);
        pram->PopIn();
        pram->MoveBy({-160, -40}, 1.2f);
    }
};
LEVEL(Level222);
