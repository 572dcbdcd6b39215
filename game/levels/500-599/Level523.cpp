#include "engine/scene/Person.h"
#include "game/levels/framework/Gaze.h"
#include "game/levels/framework/Line.h"
#include "game/levels/framework/Speech.h"

#include <algorithm>
#include <utility>

// The painter goes along with his paint, and is shut in by it at the end. When he stops too early, the cat, who has been
// waiting for a way through, takes the one that is still wet.
class ImpatientCat : public Script {
    PIECES(Node, full, 6);               // the marks of the rooms that he has come to
    PIECE(Node, pencil, cat, paws);
    PIECE(Person, painter);
    std::vector<Node*> way;
    const Node* room = nullptr;          // where the painter is

    void Start() override { cat->Need<Gaze>(); }

    void Step() override {
        for (Node& mark : full)
            if (mark.IsShown() && !std::ranges::count(way, &mark)) way.push_back(&mark);
        if (way.empty()) return;
        if (way[0]->IsShown()) return Follow(*pencil->Get<Line>()->startTarget);
        if (way.size() > 1) Stroll(way);
        else Speech::Say(painter, "But I've only just come in!");
        way.clear();
        room = nullptr;
        painter->GoHome();
    }

    void Follow(const Node& next) {
        constexpr Vec2 standing = {0, 50};
        if (std::exchange(room, &next) != &next) painter->MoveTo(next.position + standing, 0.15f);
    }

    Routine Stroll(std::vector<Node*> rooms) {
        Play("cat");
        for (Node* painted : rooms) {
            co_await cat->MoveTo(*painted, Speed{700});
            Node& prints = paws->Copy("prints");
            prints.SetPlace(painted->Place());
            prints.Appear(3);
        }
        Speech::Say(cat, "About time!");
        co_await cat->GoHome();
    }
};
SCRIPT(ImpatientCat);
