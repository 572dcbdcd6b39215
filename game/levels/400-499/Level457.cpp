/*
 * Bringing the star to the tree wins with Shine. The light switch works six times, by tap or by
 * bringing the tree to it, and then only shakes.
 */
#include "game/levels/framework/Level.h"

// One head, two arms, two legs: the patient is the star.
class Level457 : public LevelBase {
    PIECE(Node, star, tree, top, lamps, lightSwitch, cat, orange, cap);
    PIECE(Person, nurse);
    int presses = 0;

    void Start() override {
        WhenTapped(lightSwitch, [this] { Switch(); });
        WhenBrought(star, tree, [this] { Win(Shine()); });
        WhenBrought(tree, lightSwitch, [this] { Switch(); });
    }

    void Switch() {
        if (presses == 6) return void(lightSwitch->Shake(5));
        Play("switch");
        lamps->SetShown(!lamps->IsShown());
        // Six toggles leave the lamps as they were at first; the sixth press also makes the cat
        // dizzy.
        if (++presses < 6) return;
        cat->SetMood("dizzy");
        Say(cat, "Miaaaow ...");
    }

    Routine Shine() {
        star->StopPlaying();
        star->SetParent(tree);               // the tree may be on its way home
        star->SeatOn(top, 0.6f);
        // Needed because Switch may have left them off.
        lamps->Show();
        co_await Wait(0.7f);
        Play("tada");
        star->StartPlaying("pulse", 0.06f, 1);
        nurse->SetFace("star-struck");
        Say(nurse, "Ooh!");
        co_await Wait(0.8f);
        Say(star, "Ooh!");
    }
};
LEVEL(Level457);
