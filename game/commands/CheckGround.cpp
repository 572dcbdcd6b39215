#include "engine/input/Touchable.h"
#include "engine/scene/Shadow.h"
#include "game/commands/Commands.h"
#include "game/commands/FreshLevel.h"
#include "game/commands/Levels.h"
#include "game/commands/ShareOut.h"

#include <fmt/ranges.h>

// People everywhere, and things that seem to have missed the ground; the sun and a lamp may hang where they are. Something in front
// may hide their feet.
static Words Hovering(const Scene& scene) {
    constexpr float justAbove = 60;
    std::vector<const Node*> found;
    std::vector<DrawItem> items;
    for (const Node* piece : scene.root.Children()) {
        DrawState state;
        state.hovering = &found;
        piece->Draw(items, state);
    }
    Words names;
    for (const Node* piece : found) {
        Rect bounds = piece->Bounds();
        bool matters = piece->footing == Footing::Anything || (scene.ground && bounds.low.y < *scene.ground + justAbove);
        Vec2 soles{bounds.Middle().x, bounds.low.y - 2};
        if (matters && SupportOf(soles, scene, items).kind == Support::Air) names.push_back(fmt::format("{} ({:.0f})", piece->name, bounds.low.y));
    }
    return names;
}

// What a player has to touch, and finds the buttons of the bottom row on top of it. What is further down comes into sight later.
static Words Hidden(const Scene& scene) {
    constexpr float row = -555;
    Words names;
    for (const Node* piece : scene.All()) {
        float top = piece->Bounds().high.y;
        if (piece->IsShown() && piece->Get<Touchable>() && top < row + 30 && top > row - 80) names.push_back(piece->name);
    }
    return names;
}

static std::string LookAt(App& app, const std::string& level) {
    FreshLevel game(app, level);
    for (float passed = 0; passed < 1; passed += StepPlayer::frame) game.Frame();
    std::string found;
    if (Words names = Hovering(game.scene); !names.empty()) found += fmt::format("in the air: {}. ", fmt::join(names, ", "));
    if (Words names = Hidden(game.scene); !names.empty()) found += fmt::format("below the bottom row's edge: {}.", fmt::join(names, ", "));
    return found;
}

Score CheckGround(const std::filesystem::path& packs, Words levels) {
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    if (levels.empty()) levels = AllLevels(app.scenes);
    std::vector<std::string> results = ShareOut(levels.size(), [&](size_t i) { return LookAt(app, levels[i]); });
    Score score;
    for (size_t i = 0; i < levels.size(); i++) {
        (results[i].empty() ? score.passed : score.failed)++;
        if (!results[i].empty()) fmt::print("{}: {}\n", levels[i], results[i]);
    }
    return score;
}
