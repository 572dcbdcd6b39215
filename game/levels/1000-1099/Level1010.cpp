#include "game/levels/framework/Level.h"

#include <utility>

// He goes where the arrow on his box points.
class Level1010 : public LevelBase {
    PIECE(Person, postman, lady);
    PIECE(Node, box, up, right, sign, arrow, bell);
    bool hasClimbed = false;

    void Start() override {
        WhenTapped(postman, [this] {
            if (std::exchange(hasClimbed, true)) Res(Climb());
            else Climb();
        });
        WhenTapped(box, [this] { Turn(); });
        WhenBrought(Pieces{sign, arrow}, Pieces{box, postman}, [this] { Win(Deliver()); });
        WhenBrought(postman, Pieces{sign, arrow}, [this] { Refuse(postman, postman, "That's for cars. I do what it says on the box."); });
    }

    Routine Turn() {
        Lock lock(postman);
        Play("swish");
        co_await box->TurnTo(-90, 0.3f);
        co_await postman->MoveBy({50, 0}, 0.4f);
        Say(postman, "This side up!");
        co_await box->TurnTo(0, 0.3f);
        co_await postman->GoHome();
    }

    Routine Climb() {
        Lock lock(postman, sign, arrow, lady);
        Say(postman, "Up!");
        Loop("steps");
        co_await postman->MoveYTo(1000, 2, Ease::InQuad);
        StopSounds();
        Say(lady, "Yoo-hoo! Down here!");
        co_await Wait(1);
        co_await postman->GoHome();
    }

    Routine Deliver() {
        arrow->SeatOn(up);
        co_await Wait(0.4f);
        Play("snap");
        arrow->Hide();
        up->ReplaceWith(right);
        Say(postman, "Right!");
        co_await Wait(0.6f);
        Loop("steps");
        co_await postman->MoveXTo(130, 1, Ease::Linear);
        postman->ScaleTo(0.8f, 0.5f);
        co_await postman->MoveTo({130, -110}, 0.5f, Ease::Linear);
        StopSounds();
        Play("bell");
        lady->SetFace("smiling-face-with-heart-eyes");
        Say(lady, "At last! And by the door!");
    }
};
LEVEL(Level1010);
