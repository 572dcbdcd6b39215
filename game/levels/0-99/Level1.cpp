#include "game/levels/framework/Level.h"

// Three heads but four pairs of feet: somebody hides under the blanket.
class Level1 : public LevelBase {
    PIECE(Label, entry);
    PIECE(Node, submit, stowaway);

    void Start() override {
        WhenClicked(submit, [this] {
            if (entry->Text() != "40") return Wrong(entry);
            Play("babyLaugh");
            stowaway->PopIn();
            Win(1);
        });
    }
};
LEVEL(Level1);
