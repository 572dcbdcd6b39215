/*
 * Tapping the boss, tapping the plate and bringing him the pot all lead to the same confession,
 * which wins.
 */
#include "game/levels/framework/Level.h"

// The label on the yoghurt invites B. Oss.
class Level0 : public LevelBase {
    PIECE(Person, boss, woman);
    PIECE(Node, plate, pot);

    void Start() override {
        WhenTapped(boss, [this] { Confess(); });
        WhenTapped(plate, [this] { Confess(); });
        WhenBrought(pot, boss, [this] { Confess(); });
    }

    void Confess() {
        Win(1);
        Say(boss, "But it's got my name on it!");
        Play("burp");
        boss->SetFace("flushed-face");
        woman->SetFace("face-with-open-mouth");
        // Raised before it moves, so that it slides over the pot and not behind it.
        plate->ToFront();
        plate->MoveTo(pot, 0.6f);
    }
};
LEVEL(Level0);
