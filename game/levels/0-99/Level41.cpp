#include "game/levels/framework/Level.h"

// They wanted coats: the C from the thermometer belongs where the G of GOATS is.
class Level41 : public LevelBase {
    PIECE(Node, loose);
    PIECES(Label, order, 2);
    PIECES(Node, family, 4);
    PIECES(Node, warmFamily, 4);
    VALUE(std::string, wanted, rubbed);

    void Start() override {
        WhenBrought(loose, order, [this] { SendCoats(); });
        if (rubbed.empty()) return;
        for (Label& word : order) WhenRubbed(word, 1, [this] { SendCoats(); });       // without its little bar, a G is a C, too
    }

    void SendCoats() {
        Win(2);
        Play("snap");
        loose->Hide();
        for (Label& word : order) {
            float room = word.size.x;
            word.SetText(wanted);
            word.scale = word.scale * std::min(1.f, room / word.size.x);         // it may be longer
        }
        for (int i = 0; i < family.size(); i++) {
            family[i].Hide();
            warmFamily[i].PopIn(0.5f);
        }
        Say(warmFamily[3], "Meh.");
    }
};
LEVEL(Level41);
