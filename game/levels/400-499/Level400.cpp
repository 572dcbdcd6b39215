/*
 * Send lets a copy of a random walker cross the street every 1.5 seconds, as a guest going in, a
 * guest leaving or a cheat. Tapping a cheat takes one off cnt and tapping a guest adds one, and
 * zero wins.
 */
#include "game/levels/framework/Level.h"

// People follow their noses. Those who go in with their noses to the street only look as if they were leaving.
class Level400 : public LevelBase {
    PIECES(Person, walkers, 4);
    PIECE(Label, question);
    PIECE(Node, cashier, left, right);
    VALUE(std::string, noses, paid, again, caught);
    VALUE(std::vector<std::string>, excuses);            // of all but the last
    int cnt = 5;

    void Start() override {
        Ask(question, cnt);
        Say(cashier, noses);
        Send();
    }

    Routine Send() {
        co_await Wait(0.5f);
        while (!IsOver()) {
            bool cheats = Random(0.f, 1.f) < 0.35f, leaves = !cheats && Random(2);
            Walk(leaves, cheats);
            co_await Wait(1.5f);
        }
    }

    // The cinema is on the left.
    void Walk(bool leaves, bool cheats) {
        auto& person = static_cast<Person&>(walkers[Random(walkers.size())].Copy(cheats ? "cheat" : "guest"));
        person.position = {leaves ? left->position.x : right->position.x, Random(right->position.y, left->position.y)};
        // A cheat walks left like those going in, but is turned like those who leave, and that is
        // what gives him away.
        person.scale.x = leaves || cheats ? 1 : -1;
        person.Show();
        Play("steps");
        WhenTapped(person, [=, this, &person] { Stop(person, leaves, cheats); });
        person.MoveXTo(leaves ? right->position.x : left->position.x, Random(6.f, 10.f), Ease::Linear).Then([&person] { person.Destroy(); });
    }

    void Stop(Person& person, bool leaves, bool cheats) {
        Play(cheats ? "coin" : "hmm");
        // This reads cnt before the tap changes it, so 1 means the last cheat. The remainder keeps
        // the index within the list however far wrong taps raise cnt.
        const std::string& excuse = cnt == 1 ? caught : excuses[cnt % excuses.size()];
        Say(person, cheats ? excuse : leaves ? again : paid);
        // The walk destroys the person at its end and so does the fade, so the walk has to stop
        // before the fade begins.
        person.KillTweens();
        person.SetFace(cheats ? "flushed-face" : "angry-face");
        Lock lock(person);
        person.FadeOut(1.2f).Then([&person] { person.Destroy(); });
        cnt += cheats ? -1 : 1;
        Ask(question, cnt);
        if (cnt == 0) Win(0.5f);
    }
};
LEVEL(Level400);
