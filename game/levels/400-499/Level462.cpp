/*
 * Fried eggs are served to sleeping guards, and each pair opens one guard's eyes. Serve counts the
 * guards awake and drives the enemy back a little, until the last one starts Flee and wins.
 */
#include "game/levels/framework/Level.h"

// A pair of fried eggs looks like two eyes, wide open.
class Level462 : public LevelBase {
    PIECES(Node, pans, 3);
    PIECES(Node, eggs, 3);
    PIECES(Person, guards, 3);
    PIECES(Node, eyes, 3);
    PIECE(Node, ladder);
    PIECE(Person, enemy);
    int awake = 0;

    void Start() override {
        WhenBrought(pans, guards, [=, this](int pan, int guard) { Serve(eggs[pan], guards[guard], eyes[guard]); });
    }

    void Serve(Node& pair, Person& guard, Node& wide) {
        // An empty pan or a guard already awake changes nothing, so awake counts each guard once.
        if (!pair.IsShown() || wide.IsShown()) return;
        Play("plop");
        pair.Hide();
        guard.SetFace("face-with-open-mouth");
        wide.PopIn();
        awake++;
        // With three guards the enemy backs off 45 twice, and the third pair sends him running
        // instead.
        if (awake == guards.size()) return Win(Flee());
        Say(enemy, awake == 1 ? "Uh-oh! One's awake!" : "Another one!");
        enemy->MoveBy({45, 0}, 0.5f);
    }

    Routine Flee() {
        co_await Wait(0.5f);
        Play("scream");
        enemy->SetFace("face-screaming-in-fear");
        enemy->SetPose("scared");
        Say(enemy, "They're not even blinking!");
        co_await Wait(2);
        Play("steps");
        enemy->SetPose("run");
        enemy->MoveBy({700, 0}, 1.2f, Ease::InQuad);
        co_await Wait(0.3f);
        co_await ladder->MoveBy({900, 0}, 1.4f, Ease::InQuad);
    }
};
LEVEL(Level462);
