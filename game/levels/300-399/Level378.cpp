#include "game/levels/framework/Level.h"
#include "game/levels/framework/Pencil.h"
#include "game/levels/framework/Speech.h"

// The finished kite takes off, and the boy hasn't let go of it.
class RisingKite : public Script {
    PIECE(Person, boy);
    PIECES(Node, circles, 6);            // the last one is in his hand
    int reached = 0;                     // by this stroke
    bool isHeld = false;

    void Start() override {
        auto& level = *GetScene().root.Get<LevelBase>();
        auto& pencil = GetScene().root.Need<Pencil>();
        level.ended.Add([this](bool) { Rise(); });
        for (Node& circle : circles) pencil.Through(circle).Add([&, this] {
            reached++;
            isHeld |= &circle == &circles[5];
        });
        pencil.lifted.Add([&, this] {
            if (reached > 1 && !level.IsOver()) Speech::Say(boy, isHeld ? "There's still a hole in it!" : "And who's holding the end?");
            reached = 0;
            isHeld = false;
        });
    }

    void Rise() {
        Play("wind");
        boy->SetFace("face-screaming-in-fear");
        GetNode().ScaleTo(0.6f, 1.4f, Ease::InQuad);
        GetNode().MoveBy({0, 180}, 1.4f, Ease::InQuad);
    }
};
SCRIPT(RisingKite);
