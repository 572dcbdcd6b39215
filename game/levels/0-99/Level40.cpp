#include "game/levels/framework/Level.h"

// The moon is made of cheese, and with a bite out of it it isn't full any more.
class Level40 : public LevelBase {
    PIECE(Node, moon, bittenMoon, cloud, mouse, wolf, heart, date);
    PIECE(Person, man);

    void Start() override {
        WhenBrought(mouse, moon, [this] { Win(Bite()); });
        WhenBrought(cloud, moon, [this] { Cover(); });
    }

    // Without a moon there's no wolf. It only lasts until the wind comes.
    Routine Cover() {
        Lock lock(cloud, moon);
        SendHome(moon);
        Play("swish");
        co_await cloud->MoveTo(moon->Home(), 0.4f);
        Play("magic");
        wolf->Hide();
        man->SetFace("star-struck", 1.5f);
        co_await Wait(1.5f);
        Play("wind");
        wolf->PopIn();
        Say(man, "Oh no, the wind! My ears are back!");
        SendHome(cloud);
        co_await Wait(1);
        Say(mouse, "There it is again! Yum!");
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
        date->PopIn();
        Say(date, "Pity! I liked the ears.");
    }
};
LEVEL(Level40);
