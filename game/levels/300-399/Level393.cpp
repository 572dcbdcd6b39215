/*
 * Pieces brought to the chin vanish, and the beard grows by one stage for each, up to the win at
 * the fifth.
 */
#include "game/levels/framework/Level.h"

// This room is full of hair, and five pieces of it make a beard.
class Level393 : public LevelBase {
    PIECES(Node, hairy, 5);
    PIECE(Node, chin, beard);
    PIECE(Person, boy, dad);
    const std::vector<float> scales = {0.35f, 0.5f, 0.68f, 0.84f, 1};
    const std::vector<const char*> voices = {"That's a start.", "Ho.", "Ho ho.", "HO HO HO.", "WHERE'S MY RAZOR?"};
    int count = 0;

    void Start() override {
        WhenBrought(hairy, chin, [this](Node& piece) { Stick(piece); });
        WhenTapped(dad, [this] {
            Say(dad, "Give it another ten years!");
            hairy[0].Shake(14);
        });
    }

    void Stick(Node& piece) {
        Play("pop");
        piece.Vanish(0.2f);
        beard->Show();
        // count is still the number of earlier pieces here, so the first gives 0.35 and the fifth
        // 1. Both lists need an entry for each piece.
        beard->ScaleTo(scales[count], 0.75f, Ease::OutBack);
        Say(boy, voices[count]);
        if (++count < hairy.size()) return;
        Win(2);
        boy->SetFace("smiling-face-with-sunglasses");
    }
};
LEVEL(Level393);
