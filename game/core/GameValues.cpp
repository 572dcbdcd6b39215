/*
 * Turns the operator's texts into typed values and brings them into range or refuses them. The
 * readers either clamp a number, skip an entry or throw, depending on the value. GameValues::Read
 * tries the sign-in settings first, because they alone have a stored copy to fall back on, and
 * then hands the whole set to RemoteValues::Read.
 */
#include "game/core/GameValues.h"

#include "engine/base/Preferences.h"
#include "sdk/RemoteJson.h"

#include <sstream>

// A key that the text lacks gets the default of the struct, so "{}" is a complete setting.
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(SocialLogin, enabled, google, facebook, promoEnabled, promoFirstLevel,
                                                promoRepeatLevels, promoDailyCap)

void ReadRemote(const std::string& text, SocialLogin& login) {
    ReadRemoteJson(text, login);
    login.promoFirstLevel = std::max(login.promoFirstLevel, 1);
    login.promoRepeatLevels = std::max(login.promoRepeatLevels, 1);
    login.promoDailyCap = std::max(login.promoDailyCap, 0);
}

void ReadRemote(const std::string& text, Optimisation& optimisation) {
    nlohmann::json document = nlohmann::json::object();
    ReadRemoteJson(text, document);
    optimisation = {document.value("is_active", true), document.value("is_optimization_enabled", true)};
}

void ReadAmounts(const std::string& text, MultiplierAmounts& amounts) {
    ReadRemoteJson(text, amounts);
    auto [least, most] = std::ranges::minmax(amounts);
    // One amount out of range refuses all four; [20,25,30,40] passes with 20 as least and 40 as
    // most.
    if (least < 0 || most > GameValues::mostBulbs) throw std::range_error("too few or too many bulbs");
}

void ReadUrls(const std::string& text, SocialMediaUrls& urls) {
    nlohmann::json document = nlohmann::json::object();
    ReadRemoteJson(text, document);
    for (auto& [network, links] : document.items()) {
        std::string page = links.is_object() ? links.value("web", "") : "";
        // Networks without an https page are passed over, so the address already in urls stays.
        if (page.starts_with("https://")) urls[network] = page;
    }
}

void ReadLevels(const std::string& text, std::vector<int>& levels) {
    std::istringstream items(text);
    // Appends to what the list holds. An item that isn't a number becomes 0.
    for (std::string item; std::getline(items, item, ',');) levels.push_back(std::atoi(item.c_str()));
}

void GameValues::Read(std::map<std::string, std::string> set, Preferences& preferences) {
    const std::string lastGood = "social_login_config_last_good";
    // A reference into the local copy of the set: replacing the text below changes what
    // RemoteValues::Read gets.
    std::string& login = set.try_emplace(socialLogin.key, "{}").first->second;
    if (socialLogin.AnyRemoteValue::Read(login)) preferences.Set(lastGood, login);
    else login = preferences.Text(lastGood, "{}");
    RemoteValues::Read(set);
}
