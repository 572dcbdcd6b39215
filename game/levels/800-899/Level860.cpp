/*
 * The onion makes the lady cry, and where she stands decides what comes of it. Close to the tub,
 * at the front piece, Fill sends her tears into it and wins; anywhere else Spill leaves a puddle
 * and she can try again. Dragging her forward gets a remark that depends on whether she has cried
 * yet.
 */
#include "game/levels/framework/Level.h"

// A star of a soap opera has both: she cries water, and it's full of soap. The tub is filled from close by.
class Level860 : public LevelBase {
    PIECE(Node, onion, front, tears, puddle, tub, foam, dust, duck);
    PIECE(Person, lady, cowboy);
    bool hasCried = false;

    void Start() override {
        WhenBrought(onion, lady, [this] {
            if (lady->Meets(front)) Win(Fill());
            else Spill();
        });
        WhenBrought(lady, front, [this] {
            Say(lady, hasCried ? "From here I'd hit the tub! The onion again, darling!" : "In these shoes? I can reach him from here.");
        });
    }

    Routine Spill() {
        Lock lock(lady, onion);
        hasCried = true;
        Play("cry");
        lady->SetFace("loudly-crying-face", 3);
        Say(lady, "Waaah! Oh. This floor has never been so clean.");
        puddle->SetPlace(lady->Place() + Vec2{0, -125});
        puddle->Appear(3);
        // The lock lasts for this one second, while the puddle and the crying face are given 3.
        co_await Wait(1);
    }

    Routine Fill() {
        Play("cry");
        lady->SetFace("loudly-crying-face");
        Say(lady, "WAAAH!");
        tears->SetPlace(lady->Place() + Vec2{0, 90});
        tears->Show();
        co_await tears->JumpTo(tub->position, 150, 0.8f);
        tears->Hide();
        Play("water");
        dust->Hide();
        for (Node* cloud : foam->Children()) {
            cloud->PopIn();
            // Paces the foam, one cloud every 0.15 seconds.
            co_await Wait(0.15f);
        }
        cowboy->SetFace("star-struck");
        duck->TurnTo(0, 0.4f);
        co_await duck->JumpTo({60, 90}, 120, 0.6f);
        Play("duck");
        // Not awaited, so the cowboy speaks while the duck swims off.
        duck->MoveBy({-500, 0}, 3, Ease::InQuad);
        Say(cowboy, "Water and soap! And I'm on in two minutes.");
    }
};
LEVEL(Level860);
