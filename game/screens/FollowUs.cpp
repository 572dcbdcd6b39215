/*
 * Opens a social page on a tap and pays coins for it when the player comes back. The tap only
 * raises the network's visited flag; Reward, called by outside.visited, settles one flagged
 * network per signal, and a stored key for each network keeps it from being paid twice.
 */
#include "game/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/Outside.h"
#include "game/screens/Screen.h"
#include "services/Analytics.h"

#include <algorithm>

// The game's pages elsewhere. There are bulbs for a visit, once for each.
class FollowUs : public Screen {
    PIECES(Node, page, 4);
    PIECES(Label, badge, 4);

    struct Network {
        const char *name, *claimed;
        bool visited = false;
    };
    // The second strings are keys in the player's preferences. Changing one, even the youtube
    // entry's, would let players be paid again.
    std::array<Network, 4> networks = {{{"facebook", "facebookClaimed"}, {"instagram", "instagramClaimed"},
                                        {"youtube", "twitterClaimed"}, {"tiktok", "tiktokClaimed"}}};

    void Start() override {
        App& app = GetApp();
        std::string event = GetScene().name == "Shop" ? "c_shop_" : "c_settings_";
        for (int i = 0; i < page.size(); i++) {
            Network& network = networks[size_t(i)];
            badge[i].SetText(fmt::format("+{}", app.values.socialMediaRewardAmount));
            badge[i].SetShown(!app.preferences.Has(network.claimed));
            WhenTapped(page[i], [&app, &network, event] {
                network.visited = true;
                app.analytics.LogEvent(event + network.name);
                app.outside.Open(app.values.socialMediaUrls->at(network.name));
            });
        }
        Listen(app.outside.visited, [this] { Reward(); });
    }

    // One visit for each coming back.
    void Reward() {
        App& app = GetApp();
        auto network = std::ranges::find(networks, true, &Network::visited);
        if (network == networks.end()) return;
        network->visited = false;
        // With facebook and tiktok both tapped, this call settles facebook and asks for another
        // visit, which then settles tiktok.
        if (std::ranges::count(networks, true, &Network::visited)) app.outside.AwaitVisit();
        // The flag is lowered before this check, so a network already paid can't stand in the way
        // of the next.
        if (app.preferences.Has(network->claimed)) return;
        app.preferences.Set(network->claimed, 1);
        app.game.AddCoins(app.values.socialMediaRewardAmount);
        badge[int(network - networks.begin())].Vanish();
    }
};
SCRIPT(FollowUs);
