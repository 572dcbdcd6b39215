#include "game/levels/framework/Level.h"

// He goes on snoring, but through a harmonica it's a lullaby.
class Level371 : public LevelBase {
    PIECE(Node, corr, mouth, notes, snore);
    PIECES(Node, wrong, 3);
    PIECE(Person, man, woman);

    void Start() override {
        WhenBrought(corr, mouth, [this] { Lull(); });
        const char* noises[] = {"explosion", "cough", "ouch"};
        for (int i = 0; i < wrong.size(); i++) WhenBrought(wrong[i], mouth, [this, i, noise = noises[i]] { Stop(wrong[i], noise); });
    }

    void Lull() {
        Win(2.5f);
        corr->SeatOn(mouth);
        Play("piano");
        snore->Hide();
        notes->FadeIn(0.5f);
        woman->SetFace("sleeping-face");
    }

    void Stop(Node& piece, const char* noise) {
        Res(1);
        piece.SeatOn(mouth);
        Play(noise);
        man->SetFace("astonished-face");
        woman->SetFace("loudly-crying-face");
    }
};
LEVEL(Level371);
