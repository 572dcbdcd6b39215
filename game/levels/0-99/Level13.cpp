#include "game/levels/framework/Level.h"

// A cinema seat only stays down while somebody sits on it, seen or not.
class Level13 : public LevelBase {
    PIECE(Node, first, folded, last, open);
    PIECES(Node, handfuls, 2);
    PIECE(Person, boy);

    void Start() override {
        WhenTapped(folded, [this] { SitDown(); });
        WhenBrought(boy, folded, [this] { SitDown(); });
        WhenBrought(boy, first, [] {});          // nearer than the free one: he gets their answer
        WhenBrought(boy, last, [] {});
    }

    void SitDown() {
        Win(2);
        Play("snap");
        folded->ReplaceWith(open);
        boy->SetPose("sit");
        boy->SetFace("grinning-face");
        boy->MoveTo(open->position + Vec2{0, 40}, 0.4f);
        After(0.8f, [this] {
            Play("eat");
            float side = -1;
            for (Node& handful : handfuls) {
                handful.PopIn();
                handful.MoveBy({side * 130, 60}, 1);
                side = 1;
            }
            Say(last, "Salted next time, please!");
        });
    }
};
LEVEL(Level13);
