#include "engine/draw/Window.h"
#include "game/commands/Commands.h"
#include "game/core/App.h"

#include <random>

// Where a Linux program keeps what its player does.
static std::filesystem::path Home() {
    const char* data = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    return (data && *data ? std::filesystem::path(data) : std::filesystem::path(home ? home : ".") / ".local/share") / "zindle";
}

static LocalAds::Mode ToMode(const std::string& word) {
    using enum LocalAds::Mode;
    static const std::map<std::string, LocalAds::Mode> modes = {
        {"", Ready}, {"ready", Ready}, {"missing", Missing}, {"slow", Slow}, {"failing", Failing}};
    auto found = modes.find(word);
    if (found == modes.end()) throw std::runtime_error("--ads can be ready, missing, slow or failing, not " + word);
    return found->second;
}

int PlayGame(const std::filesystem::path& packs, Words words) {
    LocalAds::Mode ads = ToMode(TakeOption(words, "--ads"));
    std::string levels = TakeOption(words, "--levels");
    Clock clock;
    App app({.packs = packs, .home = Home(), .locale = SystemLocale(), .seed = std::random_device()(), .levels = levels,
             .ads = ads, .teaches = true}, clock);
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
    app.outside.copy = Window::Copy;

    app.audio.PlayMusic("music");
    ShowScene(app, words.empty() ? "Splash" : words[0]);

    constexpr double frame = 1 / 60.0;
    double last = clock.Seconds(), next = last;
    while (window.Poll(float(std::max(0.0, next - clock.Seconds())))) {
        double now = clock.Seconds();
        if (now < next) continue;
        next = std::max(next + frame, now);
        if (app.outside.IsAway()) app.preferences.Store();           // what the leaving changed
        else app.Step(float(now - last));
        last = now;
        window.GetRenderer().Show(app.layers.Draw());
    }
    return 0;
}
