#include "game/levels/framework/Level.h"

// The phones are wide awake, so they have to go to bed first: into the drawer.
class Level258 : public LevelBase {
    PIECES(Person, grownups, 3);
    PIECES(Node, phones, 3);
    PIECES(Node, stowed, 3);
    PIECES(Node, sleepers, 3);
    PIECE(Node, door, bed, chest, drawer);
    PIECE(Person, girl);
    int asleep = 0;

    void Start() override {
        WhenTapped(door, [this] { Open(door, bed); });
        WhenTapped(chest, [this] { Open(chest, drawer); });
        for (int i = 0; i < grownups.size(); i++) {
            WhenBrought(phones[i], drawer, [this, i] { Stow(i); });
            WhenBrought(grownups[i], bed, [this, i] { PutToBed(i); });
            WhenTaken(phones[i], [this, i] { grownups[i].SetFace("yawning-face"); });
            WhenHome(phones[i], [this, i] { grownups[i].SetFace("smiling-face-with-smiling-eyes"); });
        }
    }

    void Open(Node& closed, Node& open) {
        Play("door");
        closed.ReplaceWith(open);
    }

    void Stow(int i) {
        Play("snap");
        phones[i].Hide();
        stowed[i].Show();
    }

    void PutToBed(int i) {
        if (phones[i].IsShown()) return Refuse(grownups[i], grownups[i], "Only one more video!");
        Play("yawn");
        grownups[i].Hide();
        sleepers[i].PopIn();
        if (++asleep < grownups.size()) return;
        Win(2);
        Play("snore");
        girl->SetFace("relieved-face");
        girl->MoveTo(bed->position + Vec2{100, -270}, 1);
    }
};
LEVEL(Level258);
