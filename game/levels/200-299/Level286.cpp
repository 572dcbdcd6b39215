#include "game/levels/framework/Level.h"

#include <algorithm>

// They are printed on a card, and the card has a fold.
class Level286 : public LevelBase {
    PIECE(Node, card, left, right, cover, line, hearts);
    static constexpr float shut = 200;           // past the middle it falls by itself

    void Start() override {
        WhenSwiped(left, "right", [this] { Win(Shut()); });
    }

    void Step() override {
        if (IsOver()) return;
        float moved = std::max(0.f, line->Home().x - line->position.x);
        right->scale.x = 1 - 2 * moved / line->size.x;
        cover->SetShown(right->scale.x < 0);
        if (moved > shut) Win(Shut());
    }

    Routine Shut() {
        cover->Show();
        co_await right->ScaleTo(Vec2{-1, 1}, 0.15f);
        Play("kiss");
        hearts->PopIn();
        card->JumpTo(card->position, 50, 0.5f);
    }
};
LEVEL(Level286);
