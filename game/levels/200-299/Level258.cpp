/*
 * Three grownups go to bed once their phones are put away. Each phone brought to the chest, the
 * drawer or the girl runs its own Stow, which walks the owner to bed and counts him, and the last
 * one wins. Phones, owners, stowed phones and sleepers share an index.
 */
#include "game/levels/framework/Level.h"

// The phones are wide awake, so they have to go to bed first: into the drawer.
class Level258 : public LevelBase {
    PIECES(Person, grownups, 3);
    PIECES(Node, phones, 3);
    PIECES(Node, stowed, 3);
    PIECES(Node, sleepers, 3);
    PIECE(Node, bed, chest, drawer);
    PIECE(Person, girl);
    int asleep = 0;

    void Start() override {
        WhenTapped(chest, [this] { Open(); });
        WhenBrought(phones, Pieces{chest, drawer, girl}, [this](int i) { Stow(i); });
        WhenBrought(grownups, bed, [this](Node& grownup) { Refuse(grownup, grownup, "Just one more video!"); });
        WhenTaken(phones, [this](int i) { grownups[i].SetFace("yawning-face"); });
        WhenHome(phones, [this](int i) { grownups[i].SetFace("smiling-face-with-smiling-eyes"); });
    }

    void Open() {
        Play("door");
        chest->ReplaceWith(drawer);
    }

    Routine Stow(int i) {
        // A phone may arrive before anybody has tapped the chest, so it is opened here if need be.
        if (chest->IsShown()) Open();
        Play("snap");
        phones[i].Hide();
        stowed[i].Show();
        Lock lock(grownups[i]);
        grownups[i].SetFace("yawning-face");
        Play("yawn");
        co_await grownups[i].MoveTo(bed, 1);
        grownups[i].Hide();
        sleepers[i].PopIn();
        // Counted after the walk, as several may be under way at once and the win has to wait for
        // the last to lie down.
        if (++asleep == grownups.size()) Win(SayGoodNight());
    }

    Routine SayGoodNight() {
        Play("snore");
        girl->SetFace("relieved-face");
        co_await girl->MoveTo(bed->position + Vec2{100, -270}, 1);
    }
};
LEVEL(Level258);
