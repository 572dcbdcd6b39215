/*
 * Pulling the cat to the left or scaling her up makes her longer, and the man is pushed aside in
 * step with it. LateStep turns her position and scale into the shape of body and head in every
 * frame, then wins once she is long enough. Step sends her home if the finger drags her too low.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// A cat is only small until she lies down in a bed.
class Level425 : public LevelBase {
    PIECE(Node, cat, body, head, basket, mattress);
    PIECE(Person, man);
    static constexpr float longEnough = 1.8f, tail = 60;
    bool stretching = false;

    void Start() override {
        WhenTapped(cat, [this] { Stretch(); });
    }

    Routine Stretch() {
        // Stretch reads the size at its start and goes back to it at the end. A second run begun
        // halfway would take the swollen size for the normal one.
        Lock lock(cat);
        Say(cat, "Miaow! Budge up!");
        float size = cat->scale.x;
        co_await cat->ScaleTo(size + 0.15f, 0.3f);
        co_await cat->ScaleTo(size, 0.4f);
    }

    void Step() override {
        if (!cat->IsHeld() || cat->Finger().y > mattress->Bounds().low.y) return;
        SendHome(cat);
        Say(cat, "Not down there! It smells of dog.");
    }

    // She only grows longer, and pushes him along. Two fingers stretch her, and one that pulls at her.
    void LateStep() override {
        cat->position.x = std::min(cat->position.x, cat->Home().x);
        float pulled = cat->Home().x - cat->position.x, size = cat->scale.x;
        body->position.x = tail + pulled / size;
        // The height shrinks as the cat's scale grows: at a size of 1.25 it is 0.8, and the
        // product stays 1.
        body->scale = {size * size + pulled / size / body->size.x, 1 / size};
        head->scale = {1 / size, 1 / size};
        head->position.x = body->position.x - body->size.x * body->scale.x;
        // From here on the man's place is written, which would spoil his jump in Thud.
        if (IsOver()) return;
        // Pull and scale add up: at scale 1 she has to be pulled more than 280, as 280 / 350 = 0.8
        // just reaches 1.8.
        size += pulled / 350;
        if (size > 1 && !std::exchange(stretching, true)) Play("cat");
        if (!man->IsHeld()) man->position.x = man->Home().x - (size - 1) * 120;
        if (size > longEnough) Win(Thud());
    }

    Routine Thud() {
        man->ScaleTo(0.6f, 0.6f);
        co_await man->JumpTo(basket->position, 40, 0.6f);
        Play("fall");
        co_await Wait(0.5f);
        Play("snore");
        cat->SetMood("asleep");
    }
};
LEVEL(Level425);
