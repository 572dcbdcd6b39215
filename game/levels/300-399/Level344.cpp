/*
 * Swiping the lion tips him over and wins, while a tap merely gives him away with a knock.
 */
#include "game/levels/framework/Level.h"

// He hasn't blinked since two o'clock: he is made of cardboard.
class Level344 : public LevelBase {
    PIECE(Node, lion, flat, tuft);
    PIECES(Person, people, 2);

    void Start() override {
        WhenSwiped(lion, [this] { Win(Fall()); });
        WhenTapped(lion, [this] {
            Play("knock");
            lion->Shake(12);
            Say(lion, "Thunk.");
        });
    }

    Routine Fall() {
        Play("fall");
        co_await lion->ScaleTo(Vec2{1, 0.1f}, 0.5f, Ease::InQuad);
        // The flat picture takes over when he is down to a tenth of his height, so the change
        // hardly shows.
        lion->ReplaceWith(flat);
        Play("laugh");
        for (Person& one : people) {
            one.SetFace("face-with-tears-of-joy");
            one.SetPose("stand");
        }
        co_await Wait(1.2f);
        Play("lion");
        tuft->Punch(0.4f);
        Say(tuft, "Ha ha ha!");
    }
};
LEVEL(Level344);
