/*
 * Finds a second castanet in granny's bag and wins when both of the dancer's hands are full. Open
 * brings out the teeth, Take seats each piece brought to the dancer, and full counts them. The
 * last one starts Dance.
 */
#include "game/levels/framework/Level.h"

// What else opens, shuts and goes clack? The teeth of the lady in the front row.
class Level728 : public LevelBase {
    PIECE(Node, castanet, teeth, bag, clack);
    PIECE(Person, dancer, granny);
    PIECES(Node, hands, 2);
    PIECES(Node, roses, 4);
    int full = 0;

    void Start() override {
        WhenPressed(bag, [this] { Open(); });
        WhenBrought(Pieces{castanet, teeth}, dancer, [this](Node& piece) { Take(piece); });
    }

    Routine Open() {
        // Once the teeth are out, pressing the bag again just gets an answer.
        if (teeth->IsShown()) co_return Say(granny, "Only my glaffef in there.");
        Lock lock(teeth);
        Play("pop");
        bag->StopPlaying();
        clack->Hide();
        teeth->Show();
        co_await teeth->JumpTo({0, -420}, 160, 0.6f);
        // The landing place becomes the teeth's home, so it replaces the one they had in the bag.
        teeth->SetHome(teeth->position);
        teeth->StartPlaying("bob", 10, 0.4f);
    }

    void Take(Node& piece) {
        Play("knock");
        // The count still names the free hand: the first piece goes to hands[0], the second to
        // hands[1], and then ++full reaches 2 and wins.
        piece.SeatOn(hands[full]);
        if (++full == hands.size()) Win(Dance());
        else Say(dancer, "Clack. ... Clack. And my other hand?");
    }

    Routine Dance() {
        co_await Wait(0.4f);
        dancer->SetFace("star-struck");
        Say(dancer, "Clack-a-clack-a-clack-a-CLACK!");
        for (Node& piece : Pieces{castanet, teeth}) piece.Shake(12, 2);
        Play("clap");
        for (Node& rose : roses) {
            rose.PopIn();
            co_await Wait(0.3f);
        }
        granny->SetFace("smiling-face-with-smiling-eyes");
        Say(granny, "Fanfaftic!");
    }
};
LEVEL(Level728);
