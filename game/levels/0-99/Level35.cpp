/*
 * A stream of words runs for as long as the level does: Talk launches a new Tell every 1.8 seconds
 * without waiting for it, so several words can be in the air at once. Tell reads the two ears at
 * the moments the word gets to them and sends it out beyond or back to the can. The level is won
 * through Remember, either by the hat on the brow or by a tap that finds both ears held.
 */
#include "game/levels/framework/Level.h"

// What she says stays in his head as soon as both ears are shut.
class Level35 : public LevelBase {
    PIECE(Node, can, canInHead, beyond, hat, brow);
    PIECES(Node, ears, 2);
    PIECE(Person, woman, man);
    VALUE(std::string, keptOut, cameBack);

    void Start() override {
        WhenTapped(ears, [this] { Shut(); });
        WhenBrought(hat, brow, [this] {
            hat->SeatOn(brow);
            Win(Remember());
        });
        WhenTapped(woman, [this] {
            Play("talk");
            Tell(1.7f);
        });
        Talk();
    }

    Routine Talk() {
        while (!IsOver()) {
            Tell(1);
            co_await Wait(1.8f);
        }
    }

    // In one ear and out of the other, unless a finger is in the way.
    Routine Tell(float size) {
        Node& word = can->Copy("word");
        word.scale = word.scale * size;
        word.Show();
        co_await word.MoveTo(ears[0], 0.7f, Ease::Linear);
        // Both flags start alike, but the second ear is looked at half a second later, so a finger
        // that arrives while the word is inside still turns it back.
        bool enters = !ears[0].IsHeld(), through = enters;
        if (enters) {
            word.Hide();
            co_await Wait(0.5f);
            through = !ears[1].IsHeld();
        }
        if (IsOver()) co_return;
        word.Show();
        if (through) word.position = ears[1].position;
        co_await word.MoveTo(through ? beyond : can, 0.7f, Ease::Linear);
        word.Destroy();
        if (through) co_return;
        Play("hit");
        woman->SetFace("face-with-steam-from-nose", 1);
        Say(woman, enters ? cameBack : keptOut);
    }

    void Shut() {
        Play("buttonClick");
        if (ears[0].IsHeld() && ears[1].IsHeld()) return Win(Remember());
        Say(man, "Ah! That's quieter.");
    }

    Routine Remember() {
        canInHead->Show();
        // The four moves add up to 0, so the can ends where it began.
        for (float way : {70.f, -140.f, 140.f, -70.f}) {
            Play("knock");
            co_await canInHead->MoveBy({way, 0}, 0.2f);
        }
        man->SetFace("star-struck");
        Say(man, "The flowers!");
    }
};
LEVEL(Level35);
