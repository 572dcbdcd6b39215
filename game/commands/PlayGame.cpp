#include "engine/draw/Window.h"
#include "game/App.h"
#include "game/commands/Commands.h"
#include "game/commands/OnlyGame.h"
#include "game/core/Outside.h"
#include "game/core/Strings.h"
#include "game/pc/Mouse.h"
#include "sdk/Sdk.h"
#include "services/DesktopNotifications.h"

#include <random>

// Where a Linux program keeps what its player does.
std::filesystem::path Home() {
    const char* data = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    return (data && *data ? std::filesystem::path(data) : std::filesystem::path(home ? home : ".") / ".local/share") / "zindle";
}

int PlayGame(const std::filesystem::path& packs, Words words) {
    std::string levels = TakeOption(words, "--levels"), services = TakeOption(words, "--services");
    std::string backend = TakeOption(words, "--backend"), pair = TakeOption(words, "--pair");
    bool mediated = TakeOption(words, "--ads") == "mediated";
    OnlyGame only(Home());
    if (!only.IsFirst()) {
        LogInfo("The game is open already.");
        return 0;
    }
    DesktopNotifications desktop;
    Clock clock;
    App app({.packs = packs, .home = Home(), .locale = SystemLocale(), .seed = std::random_device()(), .levels = levels,
             .backend = backend, .mediated = mediated, .services = services, .pair = pair, .desktop = &desktop, .teaches = true}, clock);
    Window window("Zindle", {540, 960});
    auto isMouse = [](int finger) { return finger == Window::mouse; };
    window.pressed.Add([&](int finger, Vec2 place) { isMouse(finger) ? app.mouse.Press(place) : app.pointers.Press(finger, place); });
    window.moved.Add([&](int finger, Vec2 place) { isMouse(finger) ? app.mouse.Move(place) : app.pointers.Move(finger, place); });
    window.released.Add([&](int finger) { isMouse(finger) ? app.mouse.Release() : app.pointers.Release(finger); });
    window.back.Add([&] { app.layers.Back(); });
    window.typed.Add([&](const std::string& text) { app.layers.Type(text); });

    window.inBackground.Add([&](bool now) { app.outside.SetHidden(now); });
    window.focused.Add([&](bool now) { app.outside.SetFocused(now); });
    app.outside.leave = [&] { window.Close(); };
    app.outside.restore = [&] { window.Restore(); };
    app.outside.copy = Window::Copy;

    app.audio.PlayMusic("music");
    ShowScene(app, words.empty() ? "Splash" : words[0]);
    app.sdk.Start();

    constexpr double frame = 1 / 60.0;
    double last = clock.Seconds(), next = last;
    while (window.Poll(float(std::max(0.0, next - clock.Seconds())))) {
        if (only.WasCalled()) window.Restore();
        double now = clock.Seconds();
        if (now < next) continue;
        next = std::max(next + frame, now);
        if (app.outside.IsAway()) {
            desktop.Hear();
            app.Rest();
        } else {
            app.Step(float(now - last));
        }
        last = now;
        window.GetRenderer().KeepFoot(app.foot);
        window.GetRenderer().Show(app.layers.Draw());
    }
    window.Hide();
    only.CloseWindow();
    app.Finish();
    return 0;
}
