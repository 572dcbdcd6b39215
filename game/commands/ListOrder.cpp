/*
 * Prints a table of the levels in their order, with the gestures, background and cast of each, so
 * that likenesses between neighbours show. Gestures come from the first won list, the cast from
 * the pieces at any depth.
 */
#include "engine/scene/SceneReader.h"
#include "game/App.h"
#include "game/commands/Commands.h"
#include "game/core/LevelOrder.h"

#include <algorithm>

using Json = SceneReader::Json;

// What a player's hands do there, without the steps in between.
static Words Gestures(Json won) {
    if (!won.empty() && won[0].is_array()) won = Json(won[0]);
    Words gestures;
    for (const std::string step : won) gestures.push_back(step.substr(0, step.find(' ')));
    std::erase_if(gestures, [](const std::string& word) { return word == "wait" || word == "move" || word == "release"; });
    return gestures;
}

static void AddCast(const Json& pieces, Words& cast) {
    for (auto& [key, value] : pieces.items()) {
        if (value.is_structured()) AddCast(value, cast);
        else if (value.is_string() && (key == "person" || key == "head" || key == "art")) cast.push_back(value);
    }
}

// Each level at its place. A star stands behind what the level before has, too.
int ListOrder(const std::filesystem::path& packs, Words) {
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    const std::vector<int>& order = app.order.Levels();
    Words before;
    // Leaves out the first and last entries of the order; with the sum on the left this also holds
    // for an empty one.
    for (size_t place = 1; place + 1 < order.size(); place++) {
        std::string level = "Level" + std::to_string(order[place]);
        Json scene = app.scenes.Has(level) ? SceneReader::Parse(app, level) : Json::object();
        Words found = Gestures(scene.value("won", Json::array()));
        found.push_back(scene.value("background", ""));
        AddCast(scene.value("pieces", Json::object()), found);
        Words told;
        for (const std::string& word : found) {
            // With "push" in both levels this one shows "push*", and only once however often it
            // occurs.
            std::string marked = word + (std::ranges::count(before, word) ? "*" : "");
            if (!std::ranges::count(told, marked)) told.push_back(marked);
        }
        fmt::print("{:4}  {:10} {}\n", place, level, fmt::join(told, " "));
        // Kept without stars, as the next level is compared with the plain words.
        before = std::move(found);
    }
    return 0;
}
