#include "game/levels/framework/Level.h"

// Victory hangs round the corner, a bit on each of three signs.
class Level125 : public LevelBase {
    PIECE(Label, banner);
    PIECES(Node, signs, 3);              // with VIC, TO and RY, in this order
    PIECES(Label, parts, 3);
    PIECES(Person, team, 3);
    PIECE(Person, coach);
    int found = 0;

    void Start() override {
        WhenTapped(signs, [this](int i) { Take(i); });
    }

    void Take(int part) {
        if (!parts[part].IsShown()) return;
        Play("snap");
        parts[part].Hide();
        banner->SetText(banner->Text() + parts[part].Text());
        if (part != found++) {
            part == 1 ? Say(team[1], "To? To where?") : Say(team[2], "Ry? Is that a kind of bread?");
            return Res();
        }
        if (found < parts.size()) return;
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
