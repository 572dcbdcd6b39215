/*
 * Makes the postman follow the arrow on his box. As long as right is hidden, tapping him runs
 * Climb and tapping the box runs Turn; Stick puts right in the place of up, and from then on both
 * taps run Deliver and win.
 */
#include "game/levels/framework/Level.h"

// He goes where the arrow on his box points.
class Level1010 : public LevelBase {
    PIECE(Person, postman, lady);
    PIECE(Node, box, up, right, sign, arrow, bell);

    void Start() override {
        WhenTapped(postman, [this] { right->IsShown() ? Win(Deliver()) : Res(Climb()); });
        WhenTapped(box, [this] {
            if (right->IsShown()) Win(Deliver());
            else Turn();
        });
        // Sign and arrow both count, but it is the arrow that Stick moves onto the box.
        WhenBrought(Pieces{sign, arrow}, Pieces{box, postman}, [this] { Stick(); });
        WhenBrought(postman, Pieces{sign, arrow}, [this] { Refuse(postman, postman, "That's for cars. I do what it says on the box."); });
    }

    Routine Turn() {
        Lock lock(postman);
        Play("swish");
        co_await box->TurnTo(-90, 0.3f);
        co_await postman->MoveBy({50, 0}, 0.4f);
        Say(postman, "This side up!");
        // The box turns back and the postman goes home, so Turn leaves the puzzle as it found it.
        co_await box->TurnTo(0, 0.3f);
        co_await postman->GoHome();
    }

    Routine Climb() {
        Say(postman, "Up!");
        Loop("steps");
        co_await postman->MoveYTo(1000, 2, Ease::InQuad);
        // The steps are a loop and go on until they are stopped, here as in Deliver.
        StopSounds();
        Say(lady, "Yoo-hoo! Down here!");
    }

    Routine Stick() {
        Lock lock(postman, arrow);
        co_await arrow->SeatOn(up);
        Play("snap");
        arrow->Hide();
        // Swapped after the arrow has landed, since this is what the tap handlers ask for.
        up->ReplaceWith(right);
        Say(postman, "Right! Just say when.");
    }

    Routine Deliver() {
        Loop("steps");
        co_await postman->MoveXTo(130, 1, Ease::Linear);
        // Shrinks in the same half second as the next move, so he seems to walk away into the
        // distance.
        postman->ScaleTo(0.8f, 0.5f);
        co_await postman->MoveTo({130, -110}, 0.5f, Ease::Linear);
        StopSounds();
        Play("bell");
        lady->SetFace("smiling-face-with-heart-eyes");
        Say(lady, "At last! And to the front door!");
    }
};
LEVEL(Level1010);
