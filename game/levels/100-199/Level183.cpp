#include "game/levels/framework/Level.h"

#include <algorithm>

// A cat sleeps on whatever somebody is busy with, and the player is busy reading the question.
class Level183 : public LevelBase {
    PIECE(Node, newspaper, laptop, jigsaw, suitcase, question, chart, toyMouse, bed, cat);
    PIECES(Node, ticks, 5);
    std::vector<Node*> tried;

    void Start() override {
        LookAhead(cat);
        WhenTaken(cat, [this] { cat->KillTweens(); });
        WhenBrought(toyMouse, bed, [this] { Chase(); });
        for (Node& thing : Pieces{newspaper, laptop, jigsaw, suitcase, question}) {
            WhenTapped(thing, [this, &thing] { LieOn(thing); });
            WhenBrought(Pieces{cat, toyMouse}, thing, [this, &thing] { LieOn(thing); });
        }
        WhenBrought(Pieces{cat, toyMouse}, chart, [this] { LieOn(question); });      // that's read, too
    }

    // In she goes, and out at the other side.
    Routine Chase() {
        Play("cat");
        co_await cat->MoveTo(bed, 0.4f);
        cat->MoveBy({-180, -20}, 0.4f);
    }

    Routine LieOn(Node& thing) {
        if (std::ranges::count(tried, &thing)) co_return Say(cat, "I've slept there already.");
        Play("steps");
        ticks[int(tried.size())].PopIn();
        tried.push_back(&thing);
        if (int(tried.size()) == ticks.size()) Win(2);
        co_await cat->MoveTo(thing, 0.6f);
        Play("cat");
        cat->SetMood("asleep", 2);
        if (int(tried.size()) == ticks.size() - 1 && !std::ranges::count(tried, &question.Get())) Say(cat, "And what are YOU busy with?");
    }
};
LEVEL(Level183);
