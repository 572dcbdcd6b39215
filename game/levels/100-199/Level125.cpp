#include "game/levels/framework/Level.h"

// Victory hangs round the corner, a bit on each of three signs.
class Level125 : public LevelBase {
    PIECES(Node, signs, 3);              // with VIC, TO and RY, in this order
    PIECES(Node, parts, 3);
    PIECES(Node, found, 3);
    PIECES(Person, team, 3);
    PIECE(Person, coach);
    int count = 0;

    void Start() override {
        WhenTapped(signs, [this](int i) { Take(i); });
    }

    void Take(int part) {
        if (!parts[part].IsShown()) return;
        Play("snap");
        parts[part].Hide();
        found[part].PopIn();
        if (part != count) {
            Say(team[part], part == 1 ? "To? Where to?" : "Ry? Is that a kind of bread?");
            return Res();
        }
        if (++count < parts.size()) return;
        Play("tada");
        for (Person& player : team) {
            player.SetPose("cheer");
            player.SetFace("star-struck");
        }
        Say(coach, "What have I been telling you?");
        Win(1);
    }
};
LEVEL(Level125);
