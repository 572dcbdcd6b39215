/*
 * Passes what the window hears to the app, and shows what the app draws. The constructor restores
 * the kept size and extent and ties the window's events to mouse, pointers, layers and outside;
 * the app's wishes to leave, restore or copy go back to the window. Frame is then called again and
 * again until it returns false, which is also when the size is kept.
 */
#include "game/commands/GameWindow.h"

#include "game/core/Outside.h"
#include "game/pc/Mouse.h"

#include <algorithm>

static constexpr const char *widthKey = "window_width", *heightKey = "window_height", *extentKey = "window_extent";

static Vec2 KeptSize(const Preferences& kept) {
    return {float(kept.Int(widthKey, 540)), float(kept.Int(heightKey, 960))};
}

GameWindow::GameWindow(const App::Options& options, const Clock& clock, bool seen)
    : app(options, clock), window("Zindle", KeptSize(app.preferences), seen), last(clock.Seconds()), next(last) {
    window.SetIcon(*app.pictures.Named("light-bulb"));
    window.SetExtent(Window::Extent(app.preferences.Int(extentKey)));
    auto isMouse = [](int finger) { return finger == Window::mouse; };
    window.pressed.Add([=, this](int finger, Vec2 place) { isMouse(finger) ? app.mouse.Press(place) : app.pointers.Press(finger, place); });
    window.moved.Add([=, this](int finger, Vec2 place) { isMouse(finger) ? app.mouse.Move(place) : app.pointers.Move(finger, place); });
    window.released.Add([=, this](int finger) { isMouse(finger) ? app.mouse.Release() : app.pointers.Release(finger); });
    window.back.Add([this] { app.layers.Back(); });
    window.typed.Add([this](const std::string& text) { app.layers.Type(text); });

    window.inBackground.Add([this](bool now) { app.outside.SetHidden(now); });
    window.focused.Add([this](bool now) { app.outside.SetFocused(now); });
    app.outside.leave = [this] { window.Close(); };
    app.outside.restore = [this] { window.Restore(); };
    app.outside.copy = Window::Copy;
}

void GameWindow::KeepSize() {
    Window::Extent extent = window.GetExtent();
    app.preferences.Set(extentKey, int(extent));
    // In another extent the last size of its own stays kept beside the new extent.
    if (extent != Window::Extent::Own) return;
    app.preferences.Set(widthKey, int(window.Size().x));
    app.preferences.Set(heightKey, int(window.Size().y));
}

bool GameWindow::Frame() {
    constexpr double frame = 1 / 60.0;
    if (!window.Poll(float(std::max(0.0, next - app.clock.Seconds())))) {
        KeepSize();
        return false;
    }
    double now = app.clock.Seconds();
    // An event can end the wait early. "last" stays as it is, so this time counts in the next
    // step.
    if (now < next) return true;
    // A frame 5 ms late leaves the next one due on the old beat; after 100 ms it is due at once,
    // and the lost ones are not made up.
    next = std::max(next + frame, now);
    app.outside.IsAway() ? app.Rest() : app.Step(float(now - last));
    last = now;
    window.GetRenderer().KeepFoot(app.foot);
    window.GetRenderer().Show(app.layers.Draw());
    return true;
}
