/*
 * Tins brought to the rockets are counted in eaten, and a rocket with two flies off and misses the
 * race. Blue is the slowest, so it wins only when yellow and red are gone and it has had fewer
 * than two itself.
 */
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
        WhenBrought(nitros, rockets, [this](Node& tin, int i) { Eat(tin, i); });
        WhenTapped(goButton, [this] { Race(); });
    }

    void Eat(Node& tin, int pilot) {
        tin.Vanish(0.2f);
        Node& rocket = rockets[pilot];
        rocket.Punch(0.2f, 0.6f);
        Play(++eaten[pilot] < 2 ? "bounce" : "rocket");
        if (eaten[pilot] < 2) return Say(rocket, "Toot!");
        cloud->SetPlace(rocket.Place());
        cloud->Appear(0.5f);
        rocket.MoveBy({1200, 300}, 0.7f, Ease::InQuad).Then([&rocket] { rocket.Hide(); });
    }

    Routine Race() {
        Lock lock(GetNode());
        Play("whistle");
        for (int i = 0; i < rockets.size(); i++)
            if (eaten[i] < 2) rockets[i].MoveXTo(finish->position.x, seconds[i], Ease::InOutSine);
        // Blue takes the longest, 2 seconds, so after 2.1 the rockets in the race have arrived.
        co_await Wait(seconds[blue] + 0.1f);
        // Yellow and red beat blue if they start at all, so this counts those ahead of it: with
        // tins 2, 1, 0 it is 1.
        int faster = (eaten[0] < 2) + (eaten[1] < 2);
        if (faster > 0 || eaten[blue] > 1) co_return Res(Lose(faster));
        Win(1);
        Play("tada");
        referee->SetPose("cheer");
        Say(rockets[blue], "First! Where's everybody?");
    }

    Routine Lose(int faster) {
        // Blue's absence comes first, because faster says nothing about it. The last two answers
        // are for two rockets ahead, and a single tin anywhere picks the toot.
        Say(referee, eaten[blue] > 1 ? "Blue? BLUE? ... Gone."
            : faster == 1 ? "Second! Only one rocket beat blue."
            : eaten == std::vector{0, 0, 0} ? "And blue's last. As always!"
            : "A lovely toot! But last, as always.");
        co_return;
    }
};
LEVEL(Level403);
