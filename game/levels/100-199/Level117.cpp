#include "game/levels/framework/Level.h"

// The small ones hide behind whoever is bigger, and the mountain where she will never look.
class Level117 : public LevelBase {
    PIECE(Node, moon, cloud, mountain, behindHer);
    PIECE(Person, girl);
    VALUE(std::string, andMe, tooSmall, where);
    std::vector<Node*> seen;

    void Start() override {
        seen = {&moon.Get(), &cloud.Get(), &mountain.Get()};
        WhenBrought(moon, Pieces{cloud, mountain, girl}, [this] { Hide(moon); });
        WhenBrought(cloud, Pieces{mountain, girl}, [this] { Hide(cloud); });
        WhenBrought(mountain, girl, [this] { Crouch(); });
        WhenBrought(mountain, cloud, [this] { Refuse(mountain, cloud, tooSmall); });
    }

    void Hide(Node& who) {
        Play("swish");
        who.Vanish(0.3f);
        Count(who);
    }

    void Crouch() {
        Play("swish");
        mountain->SetIndex(girl->Index());
        mountain->SeatOn(behindHer);
        Count(mountain);
    }

    void Count(Node& hidden) {
        std::erase(seen, &hidden);
        if (seen.empty()) Win(Seek());
        else Say(*seen[0], andMe);
    }

    Routine Seek() {
        co_await Wait(0.7f);
        girl->SetFace("confused-face");
        Say(girl, where);
    }
};
LEVEL(Level117);
