/*
 * Tapping the drum makes the crew row, and isDry decides how that ends. With the drum plugged into
 * the hole, Cross takes the boat to the bank and wins. With the leak still open, Sink follows and
 * goes to Res.
 */
#include "game/levels/framework/Level.h"

// The drum is as round as the hole. Down there it still sounds.
class Level795 : public LevelBase {
    PIECE(Node, boat, drum, hole, fountain, bank, hats);
    PIECE(Person, captain);
    PIECES(Person, crew, 4);
    PIECES(Node, oars, 4);
    bool isDry = false;

    void Start() override {
        WhenBrought(drum, hole, [this] { Plug(); });
        WhenTapped(drum, [this] {
            if (isDry) Win(Cross());
            else Res(Sink());
        });
        WhenTapped(captain, [this] { Say(captain, isDry ? "Drum roll, please!" : "My feet are wet!"); });
        WhenSwiped(drum, [this] { if (isDry) Say(captain, "Leave it in! It just needs a good beating."); });
    }

    void Plug() {
        isDry = true;
        // Once in the hole the drum stays there, so it can be beaten but not pulled out. Swiping
        // it then brings a hint.
        SetDraggable(drum, false);
        drum->MoveTo(hole, 0.2f);
        fountain->Vanish();
        Play("plop");
        for (Node& oar : oars) oar.StartPlaying("shake", 4, 0.4f);
        Say(captain, "It fits! And the water's drumming on it ... ever so softly.");
    }

    Routine Row() {
        for (Person& rower : crew) rower.SetFace("astonished-face");
        for (int beat = 0; beat < 3; beat++) {
            Play("drum");
            drum->Punch(0.15f);
            // The strokes go -40, +40, -40 degrees. Each takes 0.3 seconds and is done before the
            // next beat at 0.35.
            for (Node& oar : oars) oar.TurnBy(beat % 2 ? 40 : -40, 0.3f);
            co_await Wait(0.35f);
        }
    }

    Routine Sink() {
        // The same three beats as in Cross, so the boat gives nothing away until they are over.
        co_await Row();
        Play("water");
        Say(captain, "Glug!");
        co_await boat->MoveBy({0, -620}, 1.3f, Ease::InQuad);
        hats->Show();
        // Leaves the floating hats in sight for a moment before the scene ends.
        co_await Wait(1);
    }

    Routine Cross() {
        co_await Row();
        Play("splash");
        boat->ScaleTo(0.45f, 1.4f);
        co_await boat->MoveTo(bank, 1.4f);
        Say(captain, "Already? My socks are still wet!");
    }
};
LEVEL(Level795);
