#include "game/levels/framework/Level.h"

// The letters that fell off ZOE'S PIZZA are the waiter's snores.
class Level130 : public LevelBase {
    PIECES(Node, snores, 3);
    PIECES(Node, gaps, 3);
    PIECE(Node, glow);
    PIECE(Person, waiter, cook);
    int placed = 0;

    void Start() override {
        WhenBrought(snores, gaps, [this](Node& snore, Node& gap) { Place(snore, gap); });
    }

    void Place(Node& snore, Node& gap) {
        gap.Hide();                      // the next letter goes beside it
        Play("snap");
        snore.StopPlaying();
        snore.SeatOn(gap, 0.15f);
        if (++placed < gaps.size()) return;
        Win(1);
        Play("electric");
        glow->FadeIn(0.3f);
        waiter->SetFace("astonished-face");
        cook->SetFace("star-struck");
    }
};
LEVEL(Level130);
