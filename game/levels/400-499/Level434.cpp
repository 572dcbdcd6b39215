/*
 * Run and DrivePast keep the street and the truck moving in rounds, side by side, until the three
 * moneys are packed. Money gets into the bag by being brought to it or to a thief, or by an upward
 * swipe on the cab. Pack counts them all, and the third one starts Rejoice.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// What they forgot drives past them every five seconds.
class Level434 : public LevelBase {
    PIECE(Node, buildings, truck, cab, bag);
    PIECES(Node, moneys, 3);
    PIECES(Person, thieves, 2);
    static constexpr float block = 800, farRight = 700;
    int count = 0;

    void Start() override {
        for (Node& money : moneys) {
            WhenTaken(money, [this, &money] {
                // With a new parent the money no longer moves along with the old one. Its home is
                // set anew too, as the old one was measured from the former parent.
                money.SetParent(GetNode());
                money.SetHome(money.position);
            });
            WhenBrought(money, Pieces{bag, thieves[0], thieves[1]}, [this, &money] { Pack(money); });
        }
        // The swipe names no money, so the first one in the list that is still shown is taken.
        WhenSwiped(cab, "up", [this] { Pack(*std::ranges::find_if(moneys, &Node::IsShown)); });
        Run();
        DrivePast();
    }

    Routine Run() {
        while (count < moneys.size()) {
            // Each round starts with a jump back by one block of 800, which goes unseen if the row
            // of buildings repeats at that distance.
            buildings->position.x = 0;
            co_await buildings->MoveXTo(-block, 4, Ease::Linear);
        }
    }

    Routine DrivePast() {
        while (count < moneys.size()) {
            truck->position.x = farRight;
            co_await truck->MoveXTo(-farRight, 5, Ease::Linear);
        }
    }

    void Pack(Node& money) {
        Play("coin");
        money.Hide();
        bag->JumpTo(bag->Home(), 40, 0.3f);
        // Three moneys make it 0.3 larger in the end.
        bag->scale += Vec2{0.1f, 0.1f};
        Teach(bag, "tap", "The moth has moved out.");
        Teach(bag, "shake", "Clinkety-clink!");
        if (++count == moneys.size()) Win(Rejoice());
    }

    Routine Rejoice() {
        co_await Wait(0.6f);
        Play("laugh");
        // The loops look at count just between two rounds, so without this the street would roll
        // on for up to four seconds and the truck for up to five.
        buildings->KillTweens();
        truck->KillTweens();
        for (Person& thief : thieves) {
            thief.SetFace("money-mouth-face");
            thief.SetPose("cheer");
        }
        Say(thieves[0], "Right! Where do we keep it?");
        co_await Wait(1.8f);
        Say(thieves[1], "In the bank!");
    }
};
LEVEL(Level434);
