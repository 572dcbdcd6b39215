/*
 * Turns each tapped disguise into the bat of the same index, which flies back to its perch, and
 * wins with the fifth.
 */
#include "game/levels/framework/Level.h"

// He's wearing all five of them.
class Level266 : public LevelBase {
    PIECES(Node, disguises, 5);
    PIECES(Node, bats, 5);               // on their perch
    PIECE(Person, vampire);
    int count = 0;

    void Start() override {
        WhenTapped(disguises, [this](int i) { Wake(i); });
    }

    void Wake(int i) {
        Play("fly");
        Node& bat = bats[i];
        // Must be read before SetPlace() moves the bat to the disguise.
        Vec2 perch = bat.position;
        disguises[i].Hide();
        bat.Show();
        bat.SetPlace(disguises[i].Place());
        bat.MoveAlong({bat.position + Vec2{80, 120}, perch}, 0.8f);
        if (++count == disguises.size()) Win(Admire());
    }

    Routine Admire() {
        // A little longer than the 0.8 seconds the last bat needs to its perch.
        co_await Wait(0.9f);
        vampire->SetFace("smirking-face");
        vampire->SetPose("reach");
        Say(vampire, "Handsome as ever.");
    }
};
LEVEL(Level266);
