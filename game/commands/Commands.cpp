/*
 * Takes options out of a command's words, and opens a scene by name.
 */
#include "game/commands/Commands.h"

#include "game/App.h"
#include "game/GameManager.h"
#include "game/core/LevelOrder.h"

#include <algorithm>
#include <stdexcept>

std::string TakeOption(Words& words, const std::string& name) {
    auto option = std::ranges::find(words, name);
    if (option == words.end()) return "";
    // The value is whatever word follows, even another option.
    if (option + 1 == words.end()) throw std::runtime_error(name + " needs a value");
    std::string value = option[1];
    words.erase(option, option + 2);
    return value;
}

void ShowScene(App& app, const std::string& scene) {
    // The order gives 0 for what isn't a level in it, so such a scene is simply shown.
    if (int level = app.order.IndexOf(scene)) app.game.VisitLevel(level);
    else app.Show(scene);
}
