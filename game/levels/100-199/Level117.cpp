#include "game/levels/framework/Level.h"

// The small ones hide behind whoever is bigger, and the mountain where she will never look.
class Level117 : public LevelBase {
    PIECE(Node, moon, cloud, mountain, behindHer);
    PIECE(Person, girl);
    VALUE(std::string, andMe, tooSmall, where);
    int hidden = 0;

    void Start() override {
        for (Node& bigger : Pieces{cloud, mountain, girl}) WhenBrought(moon, bigger, [this] { Hide(moon); });
        for (Node& bigger : Pieces{mountain, girl}) WhenBrought(cloud, bigger, [this] { Hide(cloud); });
        WhenBrought(mountain, girl, [this] { Crouch(); });
        WhenBrought(mountain, cloud, [this] { Refuse(mountain, cloud, tooSmall); });
    }

    void Hide(Node& who) {
        Play("swish");
        who.Vanish(0.3f);
        Count();
    }

    void Crouch() {
        Play("swish");
        mountain->SetIndex(girl->Index());
        mountain->SeatOn(behindHer);
        if (hidden < 2) Say(moon->IsShown() ? moon : cloud, andMe);
        Count();
    }

    void Count() {
        if (++hidden == 3) Win(Seek());
    }

    Routine Seek() {
        co_await Wait(0.7f);
        girl->SetFace("confused-face");
        Say(girl, where);
    }
};
LEVEL(Level117);
