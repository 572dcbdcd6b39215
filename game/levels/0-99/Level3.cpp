#include "game/levels/framework/Level.h"

// Each tear goes through front and back, and a shirt has four holes from the start.
class Level3 : public LevelBase {
    PIECE(Label, entry);
    PIECE(Node, submit, explanation);

    void Start() override {
        WhenClicked(submit, [this] {
            Play("buttonClick");
            if (entry->Text() != "8") return Wrong(entry);
            Play("sparkle");
            explanation->FadeIn(1);
            Win(2);
        });
    }
};
LEVEL(Level3);
