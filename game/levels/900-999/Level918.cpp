#include "game/levels/framework/Level.h"

// The musician is an ant. Look closer, and throw its violin out of the picture.
class Level918 : public LevelBase {
    PIECE(Node, screen, room, notes, violin);
    PIECE(Person, girl);
    static constexpr float closeEnough = 2;
    bool thrown = false;

    void Step() override {
        if (!violin->IsShown() && room->scale.x >= closeEnough) Discover();
        if (!thrown && violin->IsHeld() && !screen->Holds(violin->Middle())) ThrowAway();
    }

    void Discover() {
        room->SetTouchable(false);
        notes->Hide();
        violin->Show();
    }

    Routine ThrowAway() {
        thrown = true;
        Win();
        Play("swish");
        violin->FadeTo(0, 0.35f);
        co_await violin->MoveBy((violin->Middle() - screen->Middle()) * 2, 0.35f, Ease::InQuad);
        girl->SetFace("relieved-face");
        room->ScaleTo(1, 0.5f);
    }
};
LEVEL(Level918);
