#include "game/levels/framework/Level.h"

#include <algorithm>

// The letters that fell off ZOE'S PIZZA are the waiter's snores.
class Level130 : public LevelBase {
    PIECES(Node, snores, 3);
    PIECES(Node, gaps, 3);
    PIECE(Node, glow);
    PIECE(Person, waiter, cook);
    std::vector<Node*> filled;

    void Start() override {
        for (Node& snore : snores)
            for (Node& gap : gaps) WhenBrought(snore, gap, [this, &snore, &gap] { Place(snore, gap); });
    }

    void Place(Node& snore, Node& gap) {
        if (std::ranges::count(filled, &gap)) return SendHome(snore);
        filled.push_back(&gap);
        Play("snap");
        snore.StopPlaying();
        snore.SeatOn(gap, 0.15f);
        if (int(filled.size()) < gaps.size()) return;
        Win(1);
        Play("electric");
        glow->FadeIn(0.3f);
        waiter->SetFace("astonished-face");
        cook->SetFace("star-struck");
    }
};
LEVEL(Level130);
