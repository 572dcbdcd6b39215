#include "game/levels/framework/Level.h"

// They wanted coats: the C from the thermometer belongs where the G of GOATS is.
class Level41 : public LevelBase {
    PIECE(Node, degreesC);
    PIECES(Label, letterG, 2);
    PIECES(Node, family, 4);
    PIECES(Node, warmFamily, 4);

    void Start() override {
        for (Label& g : letterG) {
            WhenBrought(degreesC, g, [this] { SendCoats(); });
            WhenRubbed(g, 0.5f, [this] { SendCoats(); });        // without its little bar it's a C, too
        }
    }

    void SendCoats() {
        Win(2);
        Play("snap");
        degreesC->Hide();
        for (Label& g : letterG) g.SetText("C");
        for (int i = 0; i < family.size(); i++) {
            family[i].Hide();
            warmFamily[i].PopIn(0.5f);
        }
        Say(warmFamily[3], "Meh.");
    }
};
LEVEL(Level41);
