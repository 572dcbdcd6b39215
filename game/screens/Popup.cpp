#include "game/screens/Popup.h"

static constexpr float slide = 0.3f;

void Popup::Start() {
    outside = panel->position;
    shade->FadeIn(slide);
    panel->MoveTo(Vec2{}, slide, Ease::OutBack);
    Play("swish");
}

void Popup::Close() {
    if (std::exchange(closing, true)) return;
    GetScene().StopInput();
    shade->FadeOut(slide);
    panel->MoveTo(outside, slide, Ease::InBack).Then([this] { GetApp().layers.Close(GetScene()); });
}
