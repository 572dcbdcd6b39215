/*
 * Pouring the jug over the singer wins, and he suffers for two seconds before he sings. Tapping
 * the duck only makes it squeak and him twitch.
 */
#include "game/levels/framework/Level.h"

// He only sings in the shower, so he needs one.
class Level348 : public LevelBase {
    PIECE(Node, jug, animatedJug, duck, drops);
    PIECE(Person, singer);

    void Start() override {
        WhenBrought(jug, singer, [this] { Win(Shower()); });
        WhenTapped(duck, [this] { Squeak(); });
    }

    void Squeak() {
        Play("duck");
        singer->Nudge({0, 14}, 0.3f);
    }

    Routine Shower() {
        Play("shower");
        jug->ReplaceWith(animatedJug);
        drops->Show();
        singer->SetFace("persevering-face");
        co_await Wait(2);
        Play("sing");
        singer->SetFace("loudly-crying-face");
        singer->SetPose("cheer");
        Say(singer, "O sooole miiio!");
    }
};
LEVEL(Level348);
