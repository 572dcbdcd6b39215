#include "game/levels/framework/Level.h"

// One tin of beans makes a pilot hop, and two take him far past the moon.
class Level403 : public LevelBase {
    PIECES(Node, rockets, 3);                                // yellow, red, and the slow blue one
    PIECES(Node, nitros, 5);
    PIECE(Node, goButton, finish, cloud);
    PIECE(Person, referee);
    static constexpr int blue = 2;
    const std::vector<float> seconds = {1.6f, 1.8f, 2};
    std::vector<int> eaten = {0, 0, 0};

    void Start() override {
        for (Node& tin : nitros)
            for (int i = 0; i < rockets.size(); i++) WhenBrought(tin, rockets[i], [this, &tin, i] { Eat(tin, i); });
        WhenTapped(goButton, [this] { Race(); });
        for (Node& rocket : rockets) rocket.SetHome(rocket.position);
    }

    void Eat(Node& tin, int pilot) {
        tin.Vanish(0.2f);
        Node& rocket = rockets[pilot];
        rocket.Punch(0.2f, 0.6f);
        Play(++eaten[size_t(pilot)] < 2 ? "bounce" : "rocket");
        if (eaten[size_t(pilot)] < 2) return Say(rocket, "Toot!");
        cloud->SetPlace(rocket.Place());
        cloud->Appear(0.5f);
        rocket.MoveBy({1200, 300}, 0.7f, Ease::InQuad).Then([&rocket] { rocket.Hide(); });
    }

    Routine Race() {
        Lock lock(GetNode());
        Play("whistle");
        for (int i = 0; i < rockets.size(); i++)
            if (eaten[size_t(i)] < 2) rockets[i].MoveXTo(finish->position.x, seconds[size_t(i)], Ease::InOutSine);
        co_await Wait(seconds[blue] + 0.1f);
        if (eaten[0] > 1 && eaten[1] > 1 && eaten[blue] < 2) {
            Win(1);
            Play("tada");
            referee->SetPose("cheer");
        } else {
            Say(referee, eaten[blue] > 1 ? "Blue? BLUE? ... Gone." : "And blue comes last. As always!");
            Wrong([this] { Reset(); });
        }
    }

    void Reset() {
        eaten = {0, 0, 0};
        for (Node& rocket : rockets) {
            rocket.Show();
            rocket.GoHome();
        }
        for (Node& tin : nitros) {
            tin.Show();
            tin.GoHome();
        }
    }
};
LEVEL(Level403);
