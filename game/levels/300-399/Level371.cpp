/*
 * Bringing corr to the mouth wins through Lull, which puts notes in place of the snore, while the
 * three wrong things run Stop and upset the woman.
 */
#include "game/levels/framework/Level.h"

// He goes on snoring, but through a harmonica it's a lullaby.
class Level371 : public LevelBase {
    PIECE(Node, corr, mouth, notes, snore);
    PIECES(Node, wrong, 3);
    PIECE(Person, man, woman);

    void Start() override {
        WhenBrought(corr, mouth, [this] { Lull(); });
        WhenBrought(wrong, mouth, [this](int i) { Res(Stop(i)); });
    }

    void Lull() {
        Win(2.5f);
        corr->SeatOn(mouth);
        Play("piano");
        snore->Hide();
        notes->FadeIn(0.5f);
        woman->SetFace("sleeping-face");
    }

    Routine Stop(int piece) {
        // Both lists follow the order of wrong, so one index picks a noise and a remark that
        // belong together, and another piece would need an entry in each.
        const char* noises[] = {"explosion", "cough", "ouch"};
        const char* remarks[] = {"Pop! Who fired that?", "Pfft! Is it washing day?", "Ouch! Who's pinching me?"};
        Play(noises[piece]);
        Say(man, remarks[piece]);
        man->SetFace("astonished-face");
        woman->SetFace("loudly-crying-face");
        co_await wrong[piece].SeatOn(mouth);
    }
};
LEVEL(Level371);
