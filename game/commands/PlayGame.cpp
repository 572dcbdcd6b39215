#include "engine/draw/Window.h"
#include "game/commands/Commands.h"
#include "game/core/App.h"

#include <clocale>
#include <random>

// Where a Linux program keeps what its player does.
static std::filesystem::path Home() {
    const char* data = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    return (data && *data ? std::filesystem::path(data) : std::filesystem::path(home ? home : ".") / ".local/share") / "zindle";
}

int PlayGame(const std::filesystem::path& packs, const Words& words) {
    const char* locale = std::setlocale(LC_MESSAGES, "");
    Clock clock;
    App app({.packs = packs, .home = Home(), .locale = locale ? locale : "", .seed = std::random_device()()}, clock);
    Window window("Zindle", {540, 960});
    window.pressed.Add([&](int finger, Vec2 place) { app.pointers.Press(finger, place); });
    window.moved.Add([&](int finger, Vec2 place) { app.pointers.Move(finger, place); });
    window.released.Add([&](int finger) { app.pointers.Release(finger); });
    window.back.Add([&] { app.layers.Back(); });
    window.typed.Add([&](const std::string& text) { app.layers.Type(text); });

    app.remoteConfig.Fetch();
    app.audio.PlayMusic("music");
    app.Show(words.empty() ? "Splash" : words[0]);

    constexpr double frame = 1 / 60.0;
    double last = clock.Seconds(), next = last;
    while (window.Poll(float(std::max(0.0, next - clock.Seconds())))) {
        double now = clock.Seconds();
        if (now < next) continue;
        next = std::max(next + frame, now);
        app.Step(float(now - last));
        last = now;
        window.GetRenderer().Show(app.layers.Draw());
    }
    return 0;
}
