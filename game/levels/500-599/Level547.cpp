/*
 * Squeezes five models in a crate until cubes come out. PutIn swallows one model at a time and
 * raises count, which also picks the crate's remarks, and the fifth wins with Press. Tapping a
 * model only rolls it once round.
 */
#include "game/levels/framework/Level.h"

// What sits in a box long enough looks like the box.
class Level547 : public LevelBase {
    PIECES(Node, models, 5);
    PIECES(Node, cubes, 5);
    PIECE(Node, crate, lid, inside);
    PIECE(Person, painter);
    int count = 0;

    void Start() override {
        WhenTapped(crate, [this] {
            Play("knock");
            Say(crate, count == 0 ? "Knock, knock. Nobody in." : "Do you mind? We're being squared!");
        });
        for (Node& model : models) {
            WhenBrought(model, crate, [this, &model] { PutIn(model); });
            WhenTapped(model, [this, &model] { Roll(model); });
        }
    }

    void Roll(Node& model) {
        Play("roll");
        model.TurnBy(360, 0.6f);
    }

    void PutIn(Node& model) {
        Play("plop");
        model.MoveTo(inside, 0.2f);
        // Starts together with the move and lasts 0.1 seconds longer, so the model disappears as
        // it goes in.
        model.Vanish(0.3f);
        crate->Shake(8);
        // Raised before the tests: 1 is the first model, 2 to 4 get the other remark, and 5
        // presses.
        if (++count == models.size()) Win(Press());
        else Say(crate, count == 1 ? "Bit tight in here!" : "Budge up!");
    }

    Routine Press() {
        co_await Wait(0.4f);
        lid->Show();
        Play("snap");
        Say(crate, "That's my ear!");
        // Three knocks of half a second make 1.5 seconds before the crate bursts.
        for (int shake = 0; shake < 3; shake++) {
            Play("knock");
            crate->Shake(16);
            co_await Wait(0.5f);
        }
        lid->Hide();
        crate->FadeOut(0.4f);
        Play("boom");
        for (Node& cube : cubes) cube.PopIn();
        co_await Wait(0.6f);
        painter->SetFace("smiling-face-with-tear");
        Say(painter, "At last. Corners!");
    }
};
LEVEL(Level547);
