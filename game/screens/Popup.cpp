/*
 * Slides a panel in from where its scene put it, and back there on Close.
 */
#include "game/screens/Popup.h"

static constexpr float slide = 0.3f;

void Popup::Start() {
    outside = panel->position;
    shade->Hide();
    shade->FadeIn(slide);
    panel->MoveTo(Vec2{}, slide, Ease::OutSettle);
    if (Node* close = panel->Find("close")) WhenTapped(*close, [this] { Back(); });
    Play("swish");
    // A finger that was on its way to what lies below presses nothing here.
    GetScene().takesInput = false;
    // The popup may already be closing after half a second; input then stays off.
    After(0.5f, [this] { GetScene().takesInput = !closing; });
}

void Popup::Close(Action then) {
    // Only the first call counts: a second one is ignored together with its action.
    if (std::exchange(closing, true)) return;
    GetScene().StopInput();
    Play("swish");
    shade->FadeOut(slide);
    panel->MoveTo(outside, slide, Ease::InBack).Then([this, then = std::move(then)] {
        GetApp().layers.Close(GetScene());
        if (then) then();
    });
}
