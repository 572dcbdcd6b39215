#include "game/levels/framework/Level.h"

// An instant photo wants to be shaken, and so does the phone. The winner is the fly.
class Level25 : public LevelBase {
    PIECE(Node, photo, image, fly);
    PIECE(Person, judge);
    PIECES(Person, runners, 2);

    void Start() override {
        WhenShaken([this] { Win(Develop()); });
        WhenRubbed(photo, 0.5f, [this] { Win(Develop()); });
    }

    Routine Develop() {
        Play("camera");
        photo->StopPlaying();
        judge->SetFace("face-with-open-mouth");
        co_await image->FadeIn(0.7f);
        Play("tada");
        fly->ToFront();
        fly->MoveTo({fly->position.x, 5000}, Speed{400});
        for (Person& runner : runners) runner.SetFace("face-with-rolling-eyes");
    }
};
LEVEL(Level25);
