/*
 * Tilting the phone slides the whole flat to the left, with the sun and clouds following more
 * slowly. When the fridge meets the hand, Drink takes over the flat and puts it exactly in place.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// He doesn't go to the fridge: the whole flat is pulled to him.
class Level684 : public LevelBase {
    PIECE(Node, flat, sun, clouds, fridge, openFridge, hand, drink);
    PIECE(Person, man);
    static constexpr float slope = -20, sliding = 900;           // degrees, and units a second

    void Start() override {
        WhenMeet(fridge, hand, [this] { Win(Drink()); });
    }

    void Step() override {
        // Multiplied by the frame's time, so the speed is the same at any frame rate: a sixtieth
        // of a second gives 15 units.
        if (!IsOver() && Phone().Tilt() < slope) flat->position.x -= sliding * FrameSeconds();
        // This runs after the win too, because Drink still moves the flat.
        clouds->position.x = clouds->Home().x + flat->position.x * 0.2f;
        sun->position.x = sun->Home().x + flat->position.x * 0.03f;
    }

    Routine Drink() {
        Play("bounce");
        // The fridge's place counts within the flat, so this puts it 100 units to the right of the
        // hand.
        co_await flat->MoveXTo(hand->position.x + 100 - fridge->position.x, 0.3f);
        fridge->ReplaceWith(openFridge);
        Play("plop");
        man->SetFace("star-struck");
        co_await drink->PopIn();
        Say(man, "Slurp! Ahh.");
    }
};
LEVEL(Level684);
