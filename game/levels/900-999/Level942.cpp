#include "game/levels/framework/Level.h"

// A hummingbird's wings are as fast as a propeller.
class Level942 : public LevelBase {
    PIECE(Node, plane, nose, disc, smoke, stump, bird, flower);
    PIECE(Person, pilot, lady);

    void Start() override {
        WhenBrought(Pieces{bird, flower}, plane, [this] { Win(Fly()); });
    }

    Routine Fly() {
        Play("bee");
        // Either may have been dragged; only the bird is needed at the nose.
        flower->GoHome();
        co_await bird->MoveTo(nose, 0.5f);
        // From now on it's carried along by every move of the plane.
        bird->SetParent(plane);
        smoke->Hide();
        disc->Show();
        Play("plane");
        Say(bird, "Whirrrrrr!");
        pilot->SetFace("star-struck");
        lady->SetFace("grinning-face-with-sweat");
        plane->TurnTo(-14, 1);
        co_await plane->MoveTo({90, 170}, 1);
        Say(lady, "Hold on to your hats!");
        co_await Wait(1.5f);
        co_await plane->MoveBy({-900, 260}, 1.3f, Ease::InQuad);
    }
};
LEVEL(Level942);
