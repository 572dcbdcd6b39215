#include "game/levels/framework/Level.h"

// Whoever walks in a circle comes up behind whoever is behind him.
class Level936 : public LevelBase {
    PIECES(Node, posts, 4);              // clockwise from the one that he walks towards; the tiger is before the last one
    PIECES(Node, arrows, 4);
    PIECE(Node, tiger, jungle, bubbles);
    PIECE(Person, explorer);
    static constexpr float pace = 420, side = 480, creeps = 230, shoulder = 250;
    static constexpr int dizzy = 9;
    float ways[4] = {0, -90, 180, 90};   // that the arrows point

    void Start() override {
        WhenTapped(posts, [this](int i) { Turn(i); });
        WhenTapped(explorer, [this] { Walk(); });
    }

    void Turn(int post) {
        Play("switch");
        arrows[post].TurnTo(ways[post] -= 90, 0.15f);
    }

    int PostAt(Vec2 place) {
        for (int i = 0; i < posts.size(); i++)
            if (Distance(posts[i].position, place) < side / 2) return i;
        return -1;
    }

    // The tiger stays on the side between the first post and the last. Whenever he's passed there, he turns round.
    Routine Walk() {
        Lock lock(jungle);
        int at = 0, behind = 3;
        co_await explorer->MoveTo(posts[at], Speed{pace});
        for (int posted = 0; at != behind; posted++) {
            Vec2 goal = posts[at].position + Turned({0, side}, ways[at]);
            int next = PostAt(goal);
            if (next < 0 || posted == dizzy) {
                co_await explorer->MoveTo(posts[at].position + (goal - posts[at].position) * 0.25f, Speed{pace});
                co_return Res(Sink());
            }
            if (at + next == 3 && at * next == 0) {
                behind = at;
                tiger->ScaleTo(Vec2{-tiger->scale.x, 1}, 0.2f);
                Say(tiger, "After you!");
            }
            co_await explorer->MoveTo(posts[next], Speed{pace});
            at = next;
        }
        Win(Meet());
    }

    Routine Sink() {
        Play("plop");
        bubbles->SetPlace(explorer->Place());
        explorer->Hide();
        bubbles->Show();
        Say(bubbles, "Glug.");
        co_await Wait(1);
        Say(bubbles, "The sign said so!");
    }

    Routine Meet() {
        float way = explorer->position.y > tiger->position.y ? -1 : 1, steps = way > 0 ? creeps : 0;
        tiger->MoveYTo(tiger->Home().y + steps, 0.7f);
        co_await explorer->MoveYTo(tiger->Home().y + steps - way * shoulder, 0.7f);
        Say(explorer, "Looking for somebody?");
        co_await Wait(1.8f);
        Play("scream");
        tiger->SetMood("scared");
        Say(tiger, "Aaaargh!");
        co_await tiger->MoveBy({0, way * 260}, 0.8f, Ease::InQuad);
    }
};
LEVEL(Level936);
