#include "game/levels/framework/Level.h"

// Aliens fly, cats only jump. One wet cat, and all aliens are back.
class Level144 : public LevelBase {
    PIECE(Node, weapon, aim);
    PIECES(Node, aliens, 4);
    PIECES(Node, cats, 3);
    static constexpr float alienMaxHeight = 250, catMaxHeight = 150;
    int gone = 0;

    void Start() override {
        for (Node& alien : aliens) {
            WhenPressed(alien, [this, &alien] { ChaseAway(alien); });
            MoveUpAndDown(alien, alienMaxHeight);
        }
        for (Node& cat : cats) {
            WhenPressed(cat, [this, &cat] { Wet(cat); });
            MoveUpAndDown(cat, catMaxHeight);
        }
    }

    Routine MoveUpAndDown(Node& one, float height) {
        while (true) {
            co_await Wait(Random(0.5f, 2.5f));
            co_await one.MoveBy({0, height}, 0.25f);
            co_await Wait(1);
            co_await one.MoveBy({0, -height}, 0.25f);
        }
    }

    Routine Shoot(Node& target) {
        Play("splash");
        weapon->position.x = target.position.x;
        weapon->Punch(0.1f);
        aim->SetPlace(target.Place());
        co_await aim->PopIn(0.2f);
        aim->FadeOut(0.3f);
    }

    void ChaseAway(Node& alien) {
        Shoot(alien);
        alien.Hide();
        if (++gone == aliens.size()) Win();
    }

    void Wet(Node& cat) {
        Shoot(cat);
        Play("cat");
        Wrong(cat);
        gone = 0;
        for (Node& alien : aliens) alien.PopIn();
    }
};
LEVEL(Level144);
