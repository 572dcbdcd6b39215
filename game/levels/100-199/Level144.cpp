/*
 * Aliens and cats bob up and down, each in its own endless routine. Tapping an alien hides it and
 * fills the next seat, and the fifth one wins. Tapping a cat gets a hiss and ends in Res.
 */
#include "game/levels/framework/Level.h"

// No real cat would give a paw when it is told to.
class Level144 : public LevelBase {
    PIECES(Node, aliens, 5);
    PIECES(Node, cats, 4);
    PIECES(Node, seats, 5);
    PIECE(Node, saucer);
    PIECE(Person, soldier);
    // The height gives them away: aliens rise 100 higher than cats.
    static constexpr float alienMaxHeight = 250, catMaxHeight = 150;
    int caught = 0;

    void Start() override {
        for (Node& alien : aliens) MoveUpAndDown(alien, alienMaxHeight);
        for (Node& cat : cats) MoveUpAndDown(cat, catMaxHeight);
        WhenTapped(aliens, [this](Node& alien) { Unmask(alien); });
        WhenTapped(cats, [this](Node& cat) { Scratch(cat); });
    }

    Routine MoveUpAndDown(Node& one, float height) {
        while (true) {
            // A random pause each round keeps them out of step.
            co_await Wait(Random(0.5f, 2.5f));
            co_await one.MoveBy({0, height}, 0.25f);
            co_await Wait(1);
            co_await one.MoveBy({0, -height}, 0.25f);
        }
    }

    void Unmask(Node& alien) {
        Play("laser");
        alien.Hide();
        // Seats fill in order of capture, whichever alien it was, so there must be one for each
        // alien.
        seats[caught++].PopIn();
        if (caught < aliens.size()) return;
        soldier->SetPose("cheer");
        saucer->MoveBy({600, 500}, 1.2f, Ease::InQuad);
        Win(0.8f);
    }

    void Scratch(Node& cat) {
        Play("hiss");
        Say(cat, "Do I look like a dog?");
        Res();
    }
};
LEVEL(Level144);
