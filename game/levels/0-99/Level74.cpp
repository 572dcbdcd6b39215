/*
 * Pressing the button on the jacket wins, and Ping then shows it bursting off, hitting three
 * things in turn and changing the display. Tapping red or shaking the phone only makes the
 * passengers comment or wobble.
 */
#include "game/levels/framework/Level.h"

// The one button that works is on a jacket which is much too tight.
class Level74 : public LevelBase {
    PIECE(Node, red, tummy, button, creases, plate, bell, lady, boy, poodle);
    PIECE(Person, man);
    PIECE(Label, display);

    void Start() override {
        WhenPressed(button, [this] { Win(Ping()); });
        WhenTapped(red, [this] {
            Play("fall");
            red->MoveYTo(-400, 0.6f, Ease::InQuad);
            Say(lady, "Now we've got one less!");
        });
        WhenShaken([this] {
            for (Node& passenger : Pieces{lady, boy, poodle, man}) passenger.Nudge({0, 40});
            tummy->Punch(0.1f);
            Say(man, "Careful! Something creaked.");
        });
    }

    Routine Ping() {
        Play("snap");
        creases->Hide();
        tummy->Punch(0.2f);
        man->SetFace("flushed-face");
        // For its flight the button becomes a child of the level's own node, no longer of whatever
        // it was fastened to.
        button->SetParent(GetNode());
        // The order is the flight path, with the bell last. Each hop is awaited, so the glass
        // sounds on arrival, and the 0.3 second turn is over before the 0.35 second hop.
        for (Node& wall : Pieces{plate, display, bell}) {
            button->TurnBy(170, 0.3f);
            co_await button->MoveTo(wall, 0.35f, Ease::Linear);
            Play("glass");
        }
        button->Vanish();
        co_await Wait(0.5f);
        Play("bell");
        Say(bell, "DING! ... Ow!");
        co_await Wait(1);
        display->SetText("4");
        display->Punch(0.2f);
        man->SetFace("grinning-face");
        GetNode().Nudge({0, -14});
    }
};
LEVEL(Level74);
