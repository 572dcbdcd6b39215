#include "game/levels/framework/Level.h"

// A diamond is coal that was under pressure for long enough.
class Level155 : public LevelBase {
    PIECE(Node, coal, lump, glow, diamond);
    PIECE(Person, girl);
    static constexpr float longEnough = 2.5f, smallest = 0.5f;

    void Start() override {
        WhenHeld(coal, longEnough, [this] { Harden(); });
        WhenPressed(coal, [this] { Play("crack"); });
        WhenTapped(diamond, [this] { Take(); });
    }

    void Step() override {
        float pressed = HeldShare(coal);
        lump->scale = Vec2{1, 1} * (1 - pressed * smallest);
        glow->opacity = pressed;
    }

    void Harden() {
        Play("sparkle");
        coal->Hide();
        diamond->PopIn();
        girl->SetFace("astonished-face");
    }

    void Take() {
        Win(1);
        Play("tada");
        diamond->SetMood("happy");
        girl->SetFace("star-struck");
        girl->SetPose("cheer");
    }
};
LEVEL(Level155);
