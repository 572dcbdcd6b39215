/*
 * Pizza wheels fly to a magnetic man and cut whatever pizza they touch on the way. Lay puts a
 * wheel on a pizza, Pull sends all wheels off together, and while pulls is set, Step looks for
 * contacts in each frame and records them through Cut. When the flight is over, Pull counts the
 * cuts: three win, fewer go to Res. A pull starts by tapping man or cutlery, or by itself once all
 * pizzas have a wheel.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// All steel runs straight to him, and a pizza wheel cuts whatever lies on its way.
class Level891 : public LevelBase {
    PIECES(Person, girls, 3);
    PIECES(Node, pizza, 3);
    PIECES(Node, wheels, 3);
    PIECES(Node, cutlery, 2);
    PIECE(Person, man);
    PIECE(Node, magnet);
    // Points at the pizzas themselves, so IsCut compares addresses.
    std::vector<Node*> cut;
    bool pulls = false;

    void Start() override {
        WhenTapped(man, [this] { Pull(); });
        WhenTapped(cutlery, [this] { Pull(); });
        WhenHome(man, [this] { for (Node& wheel : wheels) Tremble(wheel); });
        WhenBrought(wheels, pizza, [this](Node& wheel, int guest) { Lay(wheel, guest); });
        WhenBrought(wheels, girls, [this](Node& wheel, int guest) { Lay(wheel, guest); });
    }

    void Step() override {
        if (!pulls) return;
        // Checking IsCut first enters a pizza once, however long a wheel lies on it. That is why a
        // size of 3 can mean all of them.
        for (Node& one : pizza)
            for (Node& wheel : wheels)
                if (wheel.Meets(one) && !IsCut(one)) Cut(one);
    }

    bool IsCut(const Node& one) const { return std::find(cut.begin(), cut.end(), &one) != cut.end(); }

    bool IsReady() {
        return std::ranges::all_of(pizza, [this](Node& one) {
            return std::ranges::any_of(wheels, [&](Node& wheel) { return wheel.Meets(one); });
        });
    }

    // Eight hundredths of the way to the magnet: a wheel 500 away twitches by 40, which shows
    // where it would go.
    void Tremble(Node& wheel) { wheel.Nudge((magnet->Place() - wheel.Place()) * 0.08f); }

    void Lay(Node& wheel, int guest) {
        Play("snap");
        wheel.MoveTo(pizza[guest], 0.2f).Then([&, this] {
            Tremble(wheel);
            // Waits a second, then pulls if all pizzas are covered. Checks from earlier wheels may
            // still be pending, and pulls keeps them from starting another.
            After(1, [this] { if (!pulls && IsReady()) Pull(); });
        });
        Say(girls[guest], "It's moving! Towards him!");
    }

    void Cut(Node& one) {
        Play("scissors");
        cut.push_back(&one);
        one.Find("left")->MoveBy({-12, 0}, 0.3f);
        one.Find("right")->MoveBy({12, 0}, 0.3f);
    }

    Routine Pull() {
        Lock lock(GetNode());
        pulls = true;
        Play("swish");
        // The wheels fly for 0.8 seconds and the wait is 0.9, so Step has seen the whole way
        // before the cuts are counted.
        for (Node& wheel : wheels) wheel.MoveTo(magnet, 0.8f, Ease::Linear);
        co_await Wait(0.9f);
        Play("hit");
        Say(man, "Now they're stuck to me, too!");
        if (cut.size() == 3) co_return Win(Gather());
        for (int i = 0; i < girls.size(); i++)
            if (!IsCut(pizza[i])) Say(girls[i], "And who's cutting mine?");
        Res();
    }

    Routine Gather() {
        for (Person& one : girls) one.SetFace("star-struck");
        Say(girls[1], "Who did that?");
        co_await Wait(1.5f);
        Play("steps");
        // Each girl goes 45 percent of her own way to him: from 400 away she moves 180 and stops
        // short.
        for (Person& one : girls) one.MoveTo(one.position + (man->position - one.position) * 0.45f, 1);
        man->SetFace("smiling-face-with-hearts");
    }
};
LEVEL(Level891);
