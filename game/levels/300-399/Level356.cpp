#include "game/levels/framework/Level.h"

// In front of the sun thin paper shows both of its sides at once.
class Level356 : public LevelBase {
    PIECE(Node, map, sun, island, cross, light);
    PIECE(Person, pirate);
    static constexpr float timerMax = 2;

    void Start() override {
        WhenClicked(map, [this] { TurnOver(); });
        WhenMeet(map, sun, [this] {
            Play("sparkle");
            light->FadeTo(0.7f, timerMax);
            Say(pirate, "Something red! Hold it still!");
        });
        WhenApart(map, sun, [this] { light->FadeTo(0, 0.2f); });
        WhenStays(map, sun, timerMax, [this] { Shine(); });
    }

    Routine TurnOver() {
        Lock lock(map);
        Play("paper");
        co_await map->ScaleTo(Vec2{0.05f, 1}, 0.15f);
        bool islandWasSeen = island->IsShown();
        island->SetShown(!islandWasSeen);
        cross->SetShown(islandWasSeen);
        co_await map->ScaleTo(Vec2{1, 1}, 0.15f);
    }

    Routine Shine() {
        Win(3);
        Play("wow");
        island->Show();
        cross->PopIn();
        pirate->SetFace("astonished-face");
        co_await Wait(1);
        Say(pirate, "Right below my feet!");
    }
};
LEVEL(Level356);
