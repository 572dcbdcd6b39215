#include "game/levels/framework/Level.h"

#include <algorithm>

// What else is long and white and stands in a row? The horse's wobbly tooth is the missing key.
class Level1044 : public LevelBase {
    PIECE(Node, horse, jaw, chin, mouth, tooth, scarf, piano, keys, gap, carKey, windUp, teddy);
    static constexpr float wide = 110;   // how far the mouth is pulled open
    bool isOpen = false;

    void Start() override {
        mouth->scale.y = 0;
        WhenDropped(jaw, [this] { if (!isOpen) Say(horse, "Mmmh!"); });
        WhenBrought(tooth, keys, [this] { Win(PlayOn()); });
        WhenBrought(carKey, keys, [this] { Drive(); });
        WhenBrought(windUp, keys, [this] { Hop(); });
    }

    void LateStep() override {
        float dip = std::clamp(jaw->Home().y - jaw->position.y, 0.f, wide);
        mouth->scale.y = dip / wide;
        chin->position.y = chin->Home().y - dip;
        scarf->scale.y = 1 + dip / scarf->size.y;
        if (dip == wide && !isOpen) Open();
    }

    void Open() {
        isOpen = true;
        jaw->KillTweens();
        jaw->Hide();
        Play("pop");
        tooth->Show();
        Say(horse, "Aaah! Ish it the shecond one?");
    }

    Routine Drive() {
        Lock lock(GetNode());
        Play("engine");
        co_await piano->MoveBy({-900, 0}, 1.2f, Ease::InQuad);
        Say(teddy, "My piano!");
        co_await teddy->MoveBy({-500, 0}, 0.9f, Ease::InQuad);
        piano->GoHome();
        co_await teddy->GoHome();
    }

    Routine Hop() {
        Lock lock(GetNode());
        for (int hop : {0, 1}) {
            Play(hop ? "jump" : "spin");
            co_await piano->JumpTo(piano->Home(), 60, 0.4f);
        }
        Say(teddy, "Sit! Good piano.");
    }

    Routine PlayOn() {
        Play("piano");
        tooth->SetParent(piano);
        tooth->StopPlaying();
        co_await tooth->SeatOn(gap);
        Say(teddy, "Pling! Not even out of tune.");
        scarf->MoveBy({0, -500}, 0.8f, Ease::InQuad);
        scarf->FadeOut(0.8f);
        co_await Wait(1);
        Play("music");
        horse->SetMood("happy");
        horse->StartPlaying("sway", 8, 0.8f);
        teddy->StartPlaying("bob", 10, 0.4f);
        co_await Wait(1.5f);
    }
};
LEVEL(Level1044);
