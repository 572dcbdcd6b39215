/*
 * Tapping the map turns it over, and holding it against the sun fades in the mark on its far side,
 * until two seconds of contact win through Look. The pointers front and back start at the island
 * and the cross and change places with each turn. ShineThrough therefore lights whichever mark is
 * behind.
 */
#include "game/levels/framework/Level.h"

#include <utility>

// In front of the sun thin paper shows both of its sides at once.
class Level356 : public LevelBase {
    PIECE(Node, map, sun, island, cross, light);
    PIECE(Person, pirate);
    static constexpr float timerMax = 2;
    Node *front = nullptr, *back = nullptr;

    void Start() override {
        front = &island.Get();
        back = &cross.Get();
        WhenTapped(map, [this] { TurnOver(); });
        WhenMeet(map, sun, [this] {
            Play("sparkle");
            ShineThrough(0.7f, timerMax);
        });
        WhenBrought(map, sun, [this] {
            if (!map->Meets(sun)) map->MoveTo(sun, 0.6f);       // who pulls the sun down means the same
            Say(pirate, "I can see through it! Hold it still!");
        });
        WhenApart(map, sun, [this] { ShineThrough(0, 0.2f); });
        WhenStays(map, sun, timerMax, [this] { Win(Look()); });
    }

    void ShineThrough(float share, float seconds) {
        light->FadeTo(share, seconds);
        back->FadeTo(share, seconds);
    }

    Routine TurnOver() {
        Lock lock(map);
        Play("paper");
        Teach(pirate, "spade", "Right here? Prove it!");
        float side = map->scale.x;
        co_await map->ScaleTo(Vec2{0, 1}, 0.15f);
        // At width 0 the change can't be seen. With 1 in front and 0.7 shining through, the new
        // front gets 1 and the new back 0.7.
        std::swap(front->opacity, back->opacity);
        std::swap(front, back);
        // Ending at the opposite sign mirrors the map: 1 becomes -1, and the next turn makes it 1
        // again.
        co_await map->ScaleTo(Vec2{-side, 1}, 0.15f);
    }

    Routine Look() {
        Play("wow");
        back->FadeTo(1, 0.2f);
        cross->Punch(0.5f);
        pirate->SetFace("astonished-face");
        co_await Wait(1);
        Say(pirate, "Right under my feet!");
    }
};
LEVEL(Level356);
