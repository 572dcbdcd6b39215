#include "game/levels/framework/Level.h"

// The moon is made of cheese, and with a bite out of it it isn't full any more.
class Level40 : public LevelBase {
    PIECE(Node, moon, bittenMoon, mouse, wolf, heart);
    PIECE(Person, man);

    void Start() override {
        WhenBrought(mouse, moon, [this] { Win(Bite()); });
        WhenBrought(moon, mouse, [this] { Win(Bite()); });
    }

    Routine Bite() {
        Play("eat");
        bittenMoon->SetPlace(moon->Place());
        moon->ReplaceWith(bittenMoon);
        mouse->Punch(0.3f);
        co_await Wait(1);
        Play("magic");
        wolf->Vanish(0.5f);
        man->SetFace("smiling-face-with-smiling-eyes");
        co_await Wait(1);
        Play("kiss");
        heart->PopIn();
    }
};
LEVEL(Level40);
