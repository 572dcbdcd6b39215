/*
 * Wins when the screen has been left alone long enough, or at once when the phone is laid face
 * down. Step measures the quiet time, lets the nose peep out during it and starts Uncurl at the
 * end. A touch anywhere sets the time back, even one that just makes the vet or the ball answer.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// She has said it herself: nothing works. So nobody may do anything for a while.
class Level102 : public LevelBase {
    PIECE(Node, ball, nose, armadillo);
    PIECE(Person, vet);
    static constexpr float shy = 3;
    // Starts below zero, so the time for reading doesn't count as quiet.
    float quiet = -reading;
    float patience = 20;                 // who hasn't touched anything yet may still be thinking

    void Start() override {
        WhenTapped(vet, [this] { Examine(); });
        WhenTapped(ball, [this] { ball->Shake(10); });
        WhenTurned(Device::Pose::FaceDown, [this] { Win(Uncurl()); });
    }

    void Step() override {
        if (IsOver()) return;
        bool touched = std::ranges::any_of(GetScene().engine.pointers.All(), [](auto& pointer) { return pointer->down; });
        // Has to come before the nose is hidden below, or the snap would never be heard.
        if (touched && nose->IsShown()) Play("snap");
        // After the first touch 8 quiet seconds are enough, counted from the last touch; the nose
        // shows after 3 of them.
        if (touched) patience = 8;
        quiet = touched ? 0 : quiet + FrameSeconds();
        nose->SetShown(quiet > shy);
        if (quiet >= patience) Win(Uncurl());
    }

    Routine Examine() {
        Lock lock(vet);
        Say(vet, "Say aah!");
        co_await Wait(1.2f);
        Say(ball, "Mm-mm.");
    }

    Routine Uncurl() {
        Play("pop");
        ball->ReplaceWith(armadillo);
        armadillo->Punch(0.15f);
        vet->SetFace("astonished-face");
        co_await Wait(0.8f);
        Say(armadillo, "Aah!");
    }
};
LEVEL(Level102);
