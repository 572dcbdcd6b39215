#include "game/levels/framework/Level.h"

// Victory hangs round the corner, a bit on each of three signs.
class Level125 : public LevelBase {
    PIECE(Label, banner);
    PIECES(Node, signs, 3);              // with VIC, TO and RY, in this order
    PIECES(Label, parts, 3);
    PIECES(Person, team, 3);
    int found = 0;

    void Start() override {
        for (int i = 0; i < signs.size(); i++) WhenTapped(signs[i], [this, i] { Take(i); });
    }

    void Take(int part) {
        if (part < found) return;
        banner->SetText(banner->Text() + parts[part].Text());
        parts[part].Hide();
        if (part != found) return Fail(part);
        Play("snap");
        if (++found < 3) return;
        Play("tada");
        for (Person& player : team) {
            player.SetPose("cheer");
            player.SetFace("star-struck");
        }
        Win(1);
    }

    void Fail(int part) {
        Say(team[part], part == 1 ? "To? To where?" : "Ry? Is that a kind of bread?");
        Wrong(signs[part], [this] {
            found = 0;
            banner->SetText("");
            for (Node& letters : parts) letters.Show();
        });
    }
};
LEVEL(Level125);
