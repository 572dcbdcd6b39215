/*
 * Drains the sea when its plug is pulled. Buoy, chain and weeds act as one handle: an upward swipe
 * on any of them, or the plumber brought to one, starts Drain, and other touches get a hint.
 */
#include "game/levels/framework/Level.h"

// The sea has a plug, and the buoy hangs on its chain.
class Level561 : public LevelBase {
    PIECE(Node, water, buoy, chain, weeds, ship, target, whirl);
    PIECES(Node, swimmers, 3);                   // two fish and the octopus
    PIECES(Node, depths, 3);
    PIECE(Person, noah, plumber);

    void Start() override {
        for (Node& part : Pieces{buoy, chain, weeds}) {
            WhenSwiped(part, "up", [this] { Win(Drain()); });
            for (const char* way : {"left", "right", "down"})
                WhenSwiped(part, way, [this] { Say(plumber, "No, up! Like in the bath."); });
            WhenTapped(part, [this] { Say(plumber, "No, up! Like in the bath."); });
        }
        WhenBrought(plumber, Pieces{buoy, chain, weeds}, [this] { Win(Drain()); });
    }

    Routine Drain() {
        Play("pop");
        for (Node& part : Pieces{buoy, weeds}) part.MoveBy({60, 120}, 0.5f);
        chain->FadeOut(0.4f);
        // Matches the half second of the pull, so buoy and weeds have risen before they fade.
        co_await Wait(0.5f);
        Play("water");
        for (Node& part : Pieces{buoy, weeds}) part.FadeOut(0.8f);
        whirl->Show();
        whirl->StartPlaying("spin", 1, 0.8f);
        // Only the height shrinks, to 0.16. The ship sinks for the same 2.4 seconds, so waiting
        // for it below means the water is down, too, when the whirl goes.
        water->ScaleTo(Vec2{1, 0.16f}, 2.4f, Ease::Linear);
        // Each swimmer has its own depth by index and gets there 0.2 seconds before the ship.
        for (int i = 0; i < swimmers.size(); i++) swimmers[i].MoveTo(depths[i], 2.2f);
        co_await ship->MoveTo(target, 2.4f, Ease::InQuad);
        whirl->Hide();
        Play("plop");
        noah->SetFace("grinning-face-with-big-eyes");
        Say(plumber, "That'll be forty days, plus VAT.");
    }
};
LEVEL(Level561);
