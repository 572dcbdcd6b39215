/*
 * Hangs number cards on a shop's opening and closing hooks and works out the hours between. Hang
 * picks the hook, notes the number in hung and, once both are filled, goes to Close for one hour
 * or to Age for more. With these cards only 6 to 7 makes one hour.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Nobody said how long a shop has to be open.
class Level772 : public LevelBase {
    PIECES(Node, cards, 4);
    PIECES(Node, hooks, 2);
    PIECES(Person, children, 3);
    PIECE(Node, sign, ball, goal);
    PIECE(Person, father);
    const std::vector<int> times = {2, 6, 7, 9};
    static constexpr int night = 6;
    // 0 is an empty hook, which works because no card has a 0.
    int hung[2] = {};                    // from and to

    void Start() override {
        WhenTapped(cards[3], [this] { Turn(); });
        WhenBrought(cards, Pieces{sign, hooks[0], hooks[1]}, [this](int i) { Hang(i); });
    }

    void Turn() {
        cards[3].TurnBy(360, 1.2f);
        Say(father, "From 6 to 6? That's 24 hours!");
    }

    bool IsMeantForClosing(const Node& card) {
        constexpr float clearly = 110;
        // The closing hook must be more than 110 nearer: 200 and 80 away will do, 200 and 100
        // won't.
        return Distance(card.Place(), hooks[1].Place()) < Distance(card.Place(), hooks[0].Place()) - clearly;
    }

    void Hang(int i) {
        if (std::ranges::count(hung, times[size_t(i)])) return;          // it hangs there already
        // The second card takes the hook that is free, wherever it was dropped.
        bool closing = hung[0] || (!hung[1] && IsMeantForClosing(cards[i]));
        Play("snap");
        cards[i].SeatOn(hooks[closing]);
        hung[closing] = times[size_t(i)];
        if (!hung[0] || !hung[1]) return;
        // Adding 12 carries it past twelve o'clock: 9 to 2 is 5 hours and flattens the ball, 2 to
        // 9 is 7 and grows beards.
        int hours = (hung[1] - hung[0] + 12) % 12;
        if (hours == 1) Win(Close());
        else Res(Age(hours > night));
    }

    Routine Age(bool bearded) {
        co_await Wait(0.5f);
        Play("clock");
        if (bearded)
            for (Node& child : children) child.Find("beard")->PopIn();
        else ball->ScaleTo(Vec2{1.2f, 0.4f}, 0.5f);
        Say(children[1], bearded ? "By then we'll have beards!" : "By then our ball will be flat!");
    }

    Routine Close() {
        co_await Wait(0.5f);
        Play("bell");
        Say(father, "Seven o'clock! CLOSED!");
        for (Person& child : children) {
            child.SetFace("grinning-face-with-big-eyes");
            child.SetPose("cheer");
        }
        Say(children[0], "Six, seveeen!");
        father->SetFace("star-struck");
        father->ToFront();
        co_await father->JumpTo({60, -250}, 160, 0.8f);
        Play("punch");
        co_await ball->JumpTo(goal->position, 120, 0.7f);
        Play("wow");
        Say(children[1], "Goal!");
    }
};
LEVEL(Level772);
