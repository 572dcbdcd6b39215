/*
 * Writes events and player properties as lines of text, if the player's consent lets them be
 * stored. Until SetConsent has allowed it, both are dropped and not kept for later.
 */
#include "services/Analytics.h"

void LocalAnalytics::SetConsent(const Consent& consent) {
    isAllowed = consent.analyticsStorage;
    tellTale.Write(fmt::format("analytics may store: events {}, advertisements {}, data for them {}, whom they suit {}",
                               consent.analyticsStorage, consent.adStorage, consent.adUserData, consent.adPersonalization));
}

std::string Analytics::LineOf(const std::string& name, const Parameters& parameters) {
    std::string line = name;
    for (auto& [parameter, value] : parameters) {
        // Named anew in the capture, as a C++17 lambda can't capture a structured binding
        // directly.
        std::visit([&, &parameter = parameter](auto& v) { line += fmt::format(" {}={}", parameter, v); }, value);
    }
    return line;
}

void LocalAnalytics::LogEvent(const std::string& name, const Parameters& parameters) {
    if (isAllowed) tellTale.Write(LineOf(name, parameters));
}

void LocalAnalytics::SetUserProperty(const std::string& name, const std::string& value) {
    if (isAllowed) tellTale.Write(fmt::format("the player has {}={}", name, value));
}
