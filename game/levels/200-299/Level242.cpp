/*
 * A hidden spring has to be freed and brought to the sleeping tulips, which then shoot up. Tapping
 * the bulge or the patch, or dropping the man away from his home, leads to JumpOut, which brings
 * the spring out. Bloom plays the ending.
 */
#include "game/levels/framework/Level.h"

// He has been sitting on the spring since November.
class Level242 : public LevelBase {
    PIECE(Node, patch, bulge, spring, tulips);
    PIECES(Node, blooms, 3);
    PIECES(Node, nightcaps, 3);
    PIECE(Person, man);

    void Start() override {
        WhenTapped(Pieces{bulge, patch}, [this] { JumpOut(); });
        WhenDropped(man, [this] { if (man->position != man->Home()) JumpOut(); });
        // The hop out of JumpOut may still be running, and would pull the spring away from the
        // finger.
        WhenTaken(spring, [this] { spring->KillTweens(); });
        WhenBrought(spring, tulips, [this] { Win(Bloom()); });
    }

    void JumpOut() {
        // The bulge doubles as the flag that the spring is still inside, so it can jump out only
        // once.
        if (!bulge->IsShown()) return;
        Play("bounce");
        bulge->Hide();
        spring->Show();
        spring->SetHome(spring->position + Vec2{-150, -260});
        spring->JumpTo(spring->Home(), 200, 0.6f);
        man->SetFace("astonished-face", 2);
        Say(man, "There it is! So why are they still asleep?");
    }

    Routine Bloom() {
        Play("bounce");
        spring->SeatOn(tulips);
        man->SetFace("star-struck");
        for (int i = 0; i < blooms.size(); i++) {
            blooms[i].JumpTo(blooms[i].position + Vec2{0, 50}, 120, 0.6f);
            blooms[i].ScaleTo(1.5f, 0.6f);
            // i - 1 sends the three caps apart, by -120, 0 and 120.
            nightcaps[i].MoveBy({float(i - 1) * 120, 420}, 0.9f);
            nightcaps[i].TurnBy(150, 0.9f);
        }
        co_await Wait(1);
    }
};
LEVEL(Level242);
