/*
 * Offers the tester's wishes for levels, coins and boosters, some of them with a number typed on
 * the page. Each action answers with a line in the console.
 */
#include "game/screens/DebugPage.h"

// What a tester wishes of the game.
class GameDebugOptions : public DebugPage {
    const std::string category = "Game / Debug";

    void Start() override {
        DebugPage::Start();
        AddValue(category, "Selected Level", "1");
        AddValue(category, "Coin Amount", "1000");
        AddValue(category, "Booster Amount", "1");
        AddAction(category, "Next Level", [this] { Say("Next Level requested."); });
        AddAction(category, "Previous Level", [this] { Say("Previous Level requested."); });
        AddRequest("Select Level", "Selected Level", 1);
        AddRequest("Add Coin", "Coin Amount", 0);
        AddRequest("Add Boosters", "Booster Amount", 0);
    }

    void AddRequest(const std::string& name, const std::string& value, int least) {
        // The number is read at the tap, so it is the latest one typed. Text that is no number
        // counts as 0 and is raised to the least allowed: "abc" selects level 1, and "-5" coins
        // become 0.
        AddAction(category, name, [=, this] { Say(fmt::format("{} requested: {}", name, std::max(std::atoi(Typed(value).c_str()), least))); });
    }
};
SCRIPT(GameDebugOptions);
