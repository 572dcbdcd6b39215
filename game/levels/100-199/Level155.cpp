#include "game/levels/framework/Level.h"

// A diamond is coal that was under pressure for long enough.
class Level155 : public LevelBase {
    PIECE(Node, coal, lump, glow, diamond);
    PIECE(Person, girl, santa);
    static constexpr float longEnough = 2.5f, smallest = 0.5f;

    void Start() override {
        WhenHeld(coal, longEnough, [this] { Win(Harden()); });
        WhenPressed(coal, [this] { Play("crack"); });
    }

    void Step() override {
        float pressed = HeldShare(coal), pinched = (1 - coal->scale.x) / (1 - smallest);
        lump->scale = Vec2{1, 1} * (1 - pressed * smallest);
        glow->opacity = std::max(pressed, pinched);
        if (pinched > 0.8f) Win(Harden());
    }

    Routine Harden() {
        Play("sparkle");
        coal->Hide();
        girl->SetFace("astonished-face");
        co_await diamond->PopIn();
        co_await Wait(0.7f);
        Play("tada");
        diamond->SetMood("happy");
        girl->SetFace("star-struck");
        girl->SetPose("cheer");
        santa->SetFace("astonished-face");
        Say(santa, "Ho ... oh! Wrong child! Give it back!");
    }
};
LEVEL(Level155);
