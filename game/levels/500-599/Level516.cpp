/*
 * Counts knocks on the table and its drawer: with each one Knock pushes the paw 40 along, and the
 * third starts Arrive as the winning routine, which throws the paw off and then brings the train
 * in.
 */
#include "game/levels/framework/Level.h"

// Nothing on this railway is made of wood, except the table on which it stands.
class Level516 : public LevelBase {
    PIECE(Node, table, drawer, paw, train, station);
    PIECE(Person, master);
    int knocks = 0;

    void Start() override {
        WhenTapped(Pieces{table, drawer}, [this] { Knock(); });
        WhenSwiped(paw, [this] { Say(paw, "Purrr! Again!"); });
    }

    void Knock() {
        Play("knock");
        GetNode().ForEach([](Node& piece) { if (piece.Get<Touchable>()) piece.Nudge({0, 8}, 0.2f); });
        paw->MoveBy({40, 0}, 0.2f);
        // The count goes up before the test, so the first knock gives the hint, the second says
        // nothing and the third wins.
        if (++knocks == 3) Win(Arrive());
        else if (knocks == 1) Say(master, "That's wood! Knock twice more!");
    }

    Routine Arrive() {
        Play("cat");
        co_await paw->MoveBy({260, -500}, 0.6f, Ease::InQuad);
        Play("boom");
        co_await Wait(0.4f);
        Play("train");
        co_await train->MoveTo(station, 1.6f);
        master->SetFace("relieved-face");
        Say(master, "On the dot!");
    }
};
LEVEL(Level516);
