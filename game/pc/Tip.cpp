/*
 * Restarts the hint only when its state changes: 1.5 seconds after hovering begins, at once if it
 * insists.
 */
#include "game/pc/Tip.h"

#include "game/pc/Mouse.h"

void Tip::Step() {
    const Mouse& mouse = GetApp().mouse;
    bool now = insists || (!mouse.IsDown() && GetNode().Holds(mouse.Place()));
    if (now == std::exchange(shown, now)) return;
    tip->KillTweens();
    tip->Hide();
    if (shown) tip->PopIn(0.14f).After(insists ? 0 : 1.5f);
}
SCRIPT(Tip);
