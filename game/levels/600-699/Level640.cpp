/*
 * Lets a drop fall over and over and wins when water gets to the plant. Either one of the two
 * tears is brought to it, or the plant is put down where the drop will meet it.
 */
#include "game/levels/framework/Level.h"

// All his tears land beside the one plant that would grow up to him.
class Level640 : public LevelBase {
    PIECE(Node, view, drop, splash, plant, dry, stem, flower);
    PIECES(Node, tears, 2);
    PIECE(Person, ranger);

    void Start() override {
        WhenBrought(tears, plant, [this](Node& tear) {
            tear.Vanish();
            Win(Grow());
        });
        // Holding the plant under the drop isn't enough, it has to be let go.
        WhenMeet(drop, plant, [this] { if (!plant->IsHeld()) Win(Grow()); });
        Play("cry");
        Cry();
    }

    Routine Cry() {
        while (!IsOver()) {
            drop->position = drop->Home();
            drop->Show();
            co_await drop->MoveTo(splash, 1.3f, Ease::InQuad);
            drop->Hide();
            splash->Appear(0.3f);
            co_await Wait(0.7f);
        }
    }

    // The player looks on from up there.
    Routine Grow() {
        // Cry asks IsOver only between rounds, so a drop still falling has to be hidden here.
        drop->Hide();
        Play("drink");
        dry->Vanish();
        flower->PopIn();
        stem->Show();
        co_await Wait(0.6f);
        Play("magic");
        view->MoveYTo(0, 2, Ease::InOutSine);
        stem->ScaleTo(Vec2{1, 1}, 2, Ease::InOutSine);
        // Stem, flower and view share two seconds and one easing, so the flower rides on the tip
        // as the stem grows.
        co_await flower->MoveBy({0, stem->size.y}, 2, Ease::InOutSine);
        for (Node& tear : tears) tear.Hide();
        ranger->SetFace("smiling-face-with-heart-eyes");
        Say(ranger, "For me?");
    }
};
LEVEL(Level640);
