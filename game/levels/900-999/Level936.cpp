#include "game/levels/framework/Level.h"

// Whoever walks in a circle comes up behind whoever is behind him.
class Level936 : public LevelBase {
    PIECES(Node, posts, 4);              // clockwise from the one that he walks towards; the tiger is before the last one
    PIECES(Node, arrows, 4);
    PIECE(Node, tiger, jungle, bubbles);
    PIECE(Person, explorer);
    static constexpr float pace = 420, side = 480, forwards = 40, creeps = 230, shoulder = 250;
    static constexpr int dizzy = 9;
    int led = 0;                         // past so many posts by the player's own hand
    int turns = 0;
    bool hasSunk = false;

    void Start() override {
        WhenTapped(posts, [this](int i) { Turn(i); });
        WhenPasses(explorer, posts, [this](int i) { led += i == led; });
        WhenTaken(explorer, [this] { led = 0; });
        WhenDropped(explorer, [this] { led < 3 ? Pull(explorer->position - explorer->Home()) : Win(Follow()); });
    }

    // Forwards is as good as a tap, and backwards would be behind the tiger. Let go on the way round, he only starts again.
    void Pull(Vec2 way) {
        if (led) {
            explorer->GoHome();
            return Say(explorer, "And it was going so well!");
        }
        if (way.y > -forwards && std::abs(way.x) < side / 4) return void(Walk());
        explorer->GoHome();
        if (way.y < -forwards) Say(tiger, "After you!");
        else Say(explorer, "Not through the swamp!");
    }

    void Turn(int post) {
        Play("switch");
        arrows[post].KillTweens();
        arrows[post].angle = std::round(arrows[post].angle / 90) * 90;
        arrows[post].TurnBy(-90, 0.15f);
        After(1, [this, now = ++turns] { if (now == turns && !jungle->IsLocked() && !explorer->IsHeld() && LeadRound()) Walk(); });
    }

    int PostAfter(int post) {
        return PostAt(posts[post].position + Turned({0, side}, std::round(arrows[post].angle / 90) * 90));
    }

    bool LeadRound() { return PostAfter(0) == 1 && PostAfter(1) == 2 && PostAfter(2) == 3; }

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
            Vec2 goal = posts[at].position + Turned({0, side}, std::round(arrows[at].angle / 90) * 90);
            int next = PostAt(goal);
            if (next < 0 || posted == dizzy) {
                co_await explorer->MoveTo(posts[at].position + (goal - posts[at].position) * 0.25f, Speed{pace});
                co_return void(Sink(posted));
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

    // Whoever has come round a corner is on the right way.
    Routine Sink(int corners) {
        Lock lock(jungle);
        Play("plop");
        bubbles->SetPlace(explorer->Place());
        explorer->Hide();
        bubbles->Show();
        Say(bubbles, "Blub.");
        if (!corners && std::exchange(hasSunk, true)) co_return Res();
        co_await Wait(1.5f);
        bubbles->Hide();
        explorer->position = explorer->Home();
        explorer->Show();
        Say(explorer, corners ? "And it was going so well!" : "The sign said so!");
    }

    Routine Follow() {
        co_await explorer->MoveTo(posts[3], Speed{pace});
        co_await Meet();
    }

    Routine Meet() {
        float way = explorer->position.y > tiger->position.y ? -1 : 1, steps = way > 0 ? creeps : 0;
        tiger->MoveYTo(tiger->Home().y + steps, 0.7f);
        co_await explorer->MoveYTo(tiger->Home().y + steps - way * shoulder, 0.7f);
        Say(explorer, "Are you looking for somebody?");
        co_await Wait(1.8f);
        Play("scream");
        tiger->SetMood("scared");
        Say(tiger, "Aaaaah!");
        co_await tiger->MoveBy({0, way * 260}, 0.8f, Ease::InQuad);
    }
};
LEVEL(Level936);
