/*
 * Bringing the mirror to the spot wins, and the dazzled boss doesn't see the woman leave.
 */
#include "game/levels/framework/Level.h"

// Nobody has got a mirror, but there's a head that shines.
class Level1001 : public LevelBase {
    PIECE(Node, mirror, spot, seat, reflectedBeam);
    PIECE(Person, typist, woman, boss);

    void Start() override { WhenBrought(mirror, spot, [this] { Win(Dazzle()); }); }

    Routine Dazzle() {
        Play("snap");
        co_await mirror->SeatOn(seat);
        Play("sparkle");
        // Mirror and beam are awaited in turn, so the boss isn't blinded before the light has
        // reached him.
        co_await reflectedBeam->FadeIn(0.4f);
        boss->SetPose("scared");
        boss->SetFace("persevering-face");
        Say(boss, "Aah! My eyes!");
        typist->SetFace("smirking-face");
        woman->SetFace("grinning-face");
        Play("steps");
        woman->MoveBy({900, 0}, 1.8f, Ease::InQuad);
    }
};
LEVEL(Level1001);
