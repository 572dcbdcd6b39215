/*
 * The barber may cut once the crown is off and the peg is on his lips, and these two can be done
 * in either order. Bare and Peg set their flags, and Cut reads them when he's brought to the king.
 * With the crown on he's refused, without the peg he laughs and lands in the cell, and with both
 * done Snip wins.
 */
#include "game/levels/framework/Level.h"

// Nobody can help laughing at a king with donkey's ears. But it needn't get out.
class Level957 : public LevelBase {
    PIECE(Node, crown, cushion, ears, peg, lips, cell, beside);
    PIECE(Person, king, barber);
    PIECES(Person, prisoners, 4);
    bool pegged = false, bare = false;

    void Start() override {
        // The crown can be picked up again later, but the ears pop out once.
        WhenTaken(crown, [this] { if (!bare) Bare(); });
        WhenBrought(peg, barber, [this] { Peg(); });
        WhenBrought(barber, king, [this] { Cut(); });
    }

    void Bare() {
        bare = true;
        Play("pop");
        ears->PopIn();
        king->SetFace("flushed-face");
        Say(ears, "Not a word!");
        crown->SeatOn(cushion, 0.6f);
        for (Person& prisoner : prisoners) prisoner.Shake(10, 1);
    }

    void Peg() {
        pegged = true;
        Play("snap");
        // As his child, the peg goes along wherever he's moved.
        peg->SetParent(barber);
        peg->SeatOn(lips);
        peg->ScaleTo(0.8f, 0.25f);
        barber->SetFace("face-with-raised-eyebrow");
        Say(barber, "Mmmph.");
        Teach(barber, "tap", "Mmmph!");
    }

    void Cut() {
        // Asked before the peg, so even a pegged barber is sent back, with nothing lost.
        if (!bare) Refuse(barber, king, "Through the crown? Take it off first!");
        else if (pegged) Win(Snip());
        else Res(Laugh());
    }

    Routine Snip() {
        barber->SeatOn(beside);
        Play("scissors");
        for (const char* face : {"flushed-face", "pouting-face", "loudly-crying-face"}) {
            barber->SetFace(face);
            barber->Shake(8);
            co_await Wait(0.7f);
        }
        king->SetFace("relieved-face");
        Say(king, "At last! A serious barber!");
    }

    Routine Laugh() {
        Play("laugh");
        barber->SetFace("grinning-squinting-face");
        Say(barber, "Hee-hee-haw-haw!");
        co_await Wait(1.5f);
        Play("fall");
        king->SetFace("pouting-face");
        // Not awaited, so he shrinks while he falls, both in 0.6 seconds.
        barber->ScaleTo(0.5f, 0.6f);
        co_await barber->MoveTo(cell, 0.6f, Ease::InQuad);
    }
};
LEVEL(Level957);
