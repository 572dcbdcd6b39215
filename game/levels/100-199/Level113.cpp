/*
 * A counter of apples handed out runs the whole level. Serve gives away the next one in order,
 * whichever was touched. At two the plate can be dragged, and a swipe up on an apple or the plate
 * reaching the sky means TakeOff and a win. A third serving takes the visitor himself and ends in
 * Res.
 */
#include "game/levels/framework/Level.h"

// The green one is no apple and that is no plate: two hands get the red ones, then the saucer takes off.
class Level113 : public LevelBase {
    PIECE(Node, plate, sky);
    PIECES(Node, apples, 3);             // the last one is the visitor
    PIECES(Node, hands, 3);
    int count = 0;

    void Start() override {
        SetDraggable(plate, false);
        for (Node& apple : apples) {
            WhenTapped(apple, [&, this] {
                // He protests, but Serve still runs and hands over a red one, as the counter and
                // not the finger chooses.
                if (&apple == &apples[2] && count < 2) Say(apple, "Not me! Take them!");
                Serve();
            });
            // The counter is read at the time of the swipe: below two a sideways swipe serves,
            // from two on the plate merely hovers.
            for (const char* way : {"left", "right"}) WhenSwiped(apple, way, [this] { count < 2 ? Serve() : Hover(); });
            WhenSwiped(apple, "down", [this] { Serve(); });
            WhenSwiped(apple, "up", [this] { count == 2 ? TakeOff() : Hover(); });
        }
        WhenTapped(plate, [this] { Serve(); });
        WhenSwiped(plate, [this] { if (count < 2) Hover(); });
        WhenMeet(plate, sky, [this] { if (count == 2) TakeOff(); });
    }

    void Serve() {
        Play("snap");
        // With a count of 0 even a tap on the second apple sends off the first one, to the first
        // hand.
        Node& apple = apples[count];
        apple.SetParent(GetNode());
        apple.takesTouches = false;
        apple.MoveTo(hands[count], 1);
        // Counted up before the comparison, so the plate is freed by the second apple, and only
        // the third gets past the return below.
        if (++count == 2) SetDraggable(plate, true);
        if (count < 3) return;
        Say(apples[2], "Aaargh!");
        Res();
    }

    void Hover() {
        Play("robot");
        plate->Nudge({0, 60}, 0.8f);
        Say(apples[2], count < 2 ? "Too heavy! I never packed any apples." : "Bye-bye!");
    }

    void TakeOff() {
        Win();
        Play("fly");
        Say(apples[2], "Bye-bye!");
        plate->MoveBy({300, 500}, 1.5f, Ease::InQuad);
    }
};
LEVEL(Level113);
