/*
 * Times how long the start screen takes to appear, then what levels cost per frame compared with a
 * bare loop. All levels run one after the other in the same App and window. Measure turns each
 * into Figures, which are printed first in the order measured, then sorted, the top three at a
 * time.
 */
#include "engine/base/Memory.h"
#include "engine/draw/Window.h"
#include "game/commands/BareLoop.h"
#include "game/commands/Commands.h"
#include "game/commands/Levels.h"
#include "game/commands/StepPlayer.h"

#include <algorithm>

static double Milliseconds(const Clock& clock, const std::function<void()>& work) {
    double begin = clock.Seconds();
    work();
    return (clock.Seconds() - begin) * 1000;
}

struct Figures {
    std::string scene;
    double open, step, frame, bare;          // milliseconds; open: its longest frame; step: without drawing
    // A frame of 3 ms against 1.5 ms for the bare loop gives 2.
    double Times() const { return frame / bare; }
};

// The level's frames and those of the bare loop take turns, so that whatever else the machine does touches both.
static Figures Measure(App& app, Window& window, const std::string& scene) {
    constexpr int rounds = 5, frames = 12;
    const Clock& clock = app.clock;
    auto draw = [&] { window.GetRenderer().Show(app.layers.Draw(), true); };
    Figures figures{scene, 0, 1e9, 1e9, 1e9};
    // The longest of four frames counts. Showing the scene falls into the first, so loading is
    // part of it.
    for (int i = 0; i < 4; i++) figures.open = std::max(figures.open, Milliseconds(clock, [&] {
        if (i == 0) app.Show(scene);
        app.Step(StepPlayer::frame);
        draw();
    }));
    // These steps go by untimed. The bare loop is then built from what the level draws at that
    // moment.
    for (int i = 0; i < 60; i++) app.Step(StepPlayer::frame);
    draw();
    BareLoop bare(app.layers.Draw());
    for (int round = 0; round < rounds; round++) {
        double step = 0, drawing = 0, alone = 0;
        for (int i = 0; i < frames; i++) {
            step += Milliseconds(clock, [&] { app.Step(StepPlayer::frame); });
            drawing += Milliseconds(clock, draw);
            alone += Milliseconds(clock, [&] { bare.Draw(); });
        }
        // Each figure is the mean of 12 frames in its best round: rounds of 24, 18 and 30 ms give
        // 1.5 ms. The three minima are independent and may come from different rounds.
        figures.step = std::min(figures.step, step / frames);
        figures.frame = std::min(figures.frame, (step + drawing) / frames);
        figures.bare = std::min(figures.bare, alone / frames);
    }
    return figures;
}

static void Print(const Figures& f) {
    fmt::print("{:12} opens with frames of {:4.1f} ms at most; a frame: {:5.3f} ms without drawing, {:5.2f} ms with it, "
               "{:4.2f} times the bare loop\n", f.scene, f.open, f.step, f.frame, f.Times());
}

int RunBenchmark(const std::filesystem::path& packs, Words levels) {
    Clock clock;
    double begin = clock.Seconds();
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    Window window("Zindle", {800, 1422}, false);
    app.Show("StartScreen");
    app.Step(StepPlayer::frame);
    window.GetRenderer().Show(app.layers.Draw());
    fmt::print("The start screen is ready {:.0f} ms after launch.\n", (clock.Seconds() - begin) * 1000);

    std::vector<Figures> all;
    for (const std::string& level : levels.empty() ? AllLevels(app.scenes) : levels) all.push_back(Measure(app, window, level));
    for (const Figures& figures : all) Print(figures);

    auto print3 = [&](const char* title, auto value) {
        // The projection may be a field or a method. This reorders the list itself, so the
        // unsorted print has to come before.
        std::ranges::sort(all, std::greater(), value);
        fmt::print("\n{}\n", title);
        for (size_t i = 0; i < std::min(all.size(), size_t(3)); i++) Print(all[i]);
    };
    print3("Most expensive without drawing:", &Figures::step);
    print3("Farthest from the bare loop:", &Figures::Times);
    fmt::print("\nMemory: {} MB\n", Megabytes());
    return 0;
}
