/*
 * A swipe up or down on the rod or a player spins the whole team and shoots the goal. Other
 * touches go to Push, which moves all three together and so hints that they hang on one rod.
 */
#include "game/levels/framework/Level.h"

// It's table football: whoever is swiped, they all whirl round the rod.
class Level342 : public LevelBase {
    PIECES(Person, team, 3);             // the girl is in the middle
    PIECE(Node, rod, ball, net);
    PIECE(Person, keeper);

    void Start() override {
        for (const char* way : {"up", "down"})
            WhenSwiped(Pieces{rod, team[0], team[1], team[2]}, way, [this] { Win(Shoot()); });
        WhenReleased(team, [this] { Push({0, -14}); });
        WhenTapped(rod, [this] { Push({0, -14}); });
        WhenSwiped(rod, "left", [this] { Push({-40, 0}); });
        WhenSwiped(rod, "right", [this] { Push({40, 0}); });
    }

    void Push(Vec2 way) {
        Play("switch");
        for (Person& one : team) one.Nudge(way);
    }

    Routine Shoot() {
        for (int turn = 0; turn < 3; turn++) {
            Play("swish");
            // Flipping the height to -1 and back looks like a turn round the rod. Ending on 1
            // leaves them upright; three turns of 0.24 seconds take 0.72 in all.
            for (float side : {-1.f, 1.f}) {
                for (Person& one : team) one.ScaleTo(Vec2{1, side}, 0.12f, Ease::Linear);
                co_await Wait(0.12f);
            }
        }
        Play("punch");
        ball->ScaleTo(1.4f, 0.4f);
        co_await ball->MoveTo(net, 0.4f);
        Play("whistle");
        keeper->SetPose("cheer");
        team[1].SetFace("star-struck");
        for (int boy : {0, 2}) team[boy].SetFace("nauseated-face");
    }
};
LEVEL(Level342);
