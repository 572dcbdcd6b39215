/*
 * Loads two piles onto the robot's back and then waits for a pull on its arm. Load counts them in
 * loaded, and the pull decides: with both aboard Lift wins, with fewer Topple ends in Res. Both
 * routines begin with Grab.
 */
#include "game/levels/framework/Level.h"

// A tidy robot needs a counterweight, and nobody has ever got through the terms and conditions.
class Level911 : public LevelBase {
    PIECE(Node, robot, head, arm, computer);
    PIECE(Person, boss);
    PIECES(Node, piles, 2);
    PIECES(Node, rack, 2);
    static constexpr float reach = 40, grip = 100;              // where the arm grabs, and how far down that is
    int loaded = 0;

    void Start() override {
        WhenBrought(piles, robot, [this](Node& pile) { Load(pile); });
        // Measured downwards from the arm's home and only while it is held: 41 counts, 40 doesn't.
        When([this] { return arm->IsHeld() && arm->Home().y - arm->position.y > reach; },
            [this] { loaded == piles.size() ? Win(Lift()) : Res(Topple()); });
    }

    void Load(Node& pile) {
        Play("snap");
        pile.SetParent(robot);
        // The first pile takes rack[0], and loaded is already 1 when the next line asks.
        pile.SeatOn(rack[loaded++]);
        if (loaded == 1) Say(boss, "At last, somebody's accepted them!");
        else Say(robot, "Oof! That'll hold me. Now pull!");
    }

    Routine Grab() {
        arm->LetGo();
        Play("robot");
        co_await arm->MoveYTo(arm->Home().y - grip, 0.3f);
    }

    Routine Topple() {
        co_await Grab();
        // As a child of the robot, the arm tips over with it.
        arm->SetParent(robot);
        co_await robot->TurnTo(-62, 0.7f, Ease::InQuad);
        Play("explosion");
        head->SetParent(GetNode());
        head->JumpTo({-30, -340}, 260, 0.7f);
        boss->SetFace("face-screaming-in-fear");
        Say(boss, "He's far too light at the back!");
    }

    Routine Lift() {
        co_await Grab();
        Play("engine");
        boss->SetFace("astonished-face");
        // Same way, time and easing as the computer, so they rise together; the 100 up makes good
        // the grip of 100 down.
        arm->MoveBy({0, 100}, 1.2f, Ease::InOutQuad);
        co_await computer->MoveBy({0, 100}, 1.2f, Ease::InOutQuad);
        Play("tada");
        Say(robot, "Light as a feather!");
    }
};
LEVEL(Level911);
