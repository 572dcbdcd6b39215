#include "game/levels/framework/Gaze.h"
#include "game/levels/framework/Speech.h"

#include <algorithm>

// She has been waiting for a way through. When the brush is lifted too early, she takes the one that is still wet.
class ImpatientCat : public Script {
    PIECES(Node, full, 6);               // the marks of the rooms that he has come to
    PIECE(Node, cat, paws);
    std::vector<Node*> way;

    void Start() override { cat->Need<Gaze>(); }

    void Step() override {
        for (Node& mark : full)
            if (mark.IsShown() && !std::ranges::count(way, &mark)) way.push_back(&mark);
        if (way.empty() || way[0]->IsShown()) return;
        if (way.size() > 1) Stroll(way);
        way.clear();
    }

    Routine Stroll(std::vector<Node*> rooms) {
        Play("cat");
        for (Node* room : rooms) {
            co_await cat->MoveTo(*room, Speed{700});
            Node& prints = paws->Copy("prints");
            prints.SetPlace(room->Place());
            prints.Appear(3);
        }
        Speech::Say(cat, "Finally!");
        co_await cat->GoHome();
    }
};
SCRIPT(ImpatientCat);
