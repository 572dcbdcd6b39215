#include "engine/draw/Renderer.h"
#include "engine/input/Touchable.h"
#include "game/commands/Commands.h"
#include "game/commands/Levels.h"
#include "game/commands/ShareOut.h"
#include "game/commands/StepPlayer.h"

#include <fmt/ranges.h>

static Words Hovering(const Scene& scene) {
    std::vector<const Node*> found;
    std::vector<DrawItem> items;
    for (const Node* piece : scene.root.Children()) {
        DrawState state;
        state.hovering = &found;
        piece->Draw(items, state);
    }
    Words names;
    for (const Node* piece : found) names.push_back(fmt::format("{} ({:.0f})", piece->name, piece->Bounds().low.y));
    return names;
}

// What a player has to touch, and finds the buttons of the bottom row on top of it.
static Words Hidden(const Scene& scene) {
    constexpr float row = -555;
    Words names;
    for (const Node* piece : scene.All())
        if (piece->IsShown() && piece->Get<Touchable>() && piece->Middle().y < row && piece->Bounds().high.y < row + 30) names.push_back(piece->name);
    return names;
}

static std::string LookAt(const std::filesystem::path& packs, const std::string& level) {
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    Scene& scene = OpenAlone(app, level);
    for (float passed = 0; passed < 1; passed += StepPlayer::frame) app.layers.Step(StepPlayer::frame);
    std::string found;
    if (Words names = Hovering(scene); !names.empty()) found += fmt::format("in the air: {}. ", fmt::join(names, ", "));
    if (Words names = Hidden(scene); !names.empty()) found += fmt::format("below the bottom row's edge: {}.", fmt::join(names, ", "));
    return found;
}

Score CheckGround(const std::filesystem::path& packs, Words levels) {
    Clock clock;
    if (levels.empty()) levels = AllLevels(App({.packs = packs, .home = {}, .silent = true}, clock).scenes);
    std::vector<std::string> results = ShareOut(levels.size(), [&](size_t i) { return LookAt(packs, levels[i]); });
    Score score;
    for (size_t i = 0; i < levels.size(); i++) {
        (results[i].empty() ? score.passed : score.failed)++;
        if (!results[i].empty()) fmt::print("{}: {}\n", levels[i], results[i]);
    }
    return score;
}
