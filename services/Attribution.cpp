/*
 * Answers where the player came from, and writes a line for everything else it is told. The first
 * good answer goes to whoever asked, later ones to the changed signal.
 */
#include "services/Attribution.h"

void LocalAttribution::ShareData(const Sharing& sharing) {
    tellTale.Write(fmt::format("partners may learn of the player: {}, eea={} ad_personalization={} ad_user_data={}",
                               sharing.enabled, sharing.eea, sharing.adPersonalization, sharing.adUserData));
}

void LocalAttribution::EndFirstSessionDelay() {
    tellTale.Write("a session has begun");
}

// Whoever is answered twice has come from elsewhere the second time.
void LocalAttribution::Ask(Answer done) {
    // The count starts at zero and is shared by all copies of this callback. A failure isn't
    // counted, so a good answer after it still reaches done.
    standIns.Answer("attribution", [this, done = std::move(done), answers = std::make_shared<int>()](bool well) {
        if (!well) done({});
        else if (!(*answers)++) done(AttributionRecord{.trackerName = "Organic", .network = "Organic"});
        else changed({.trackerName = "Word of mouth", .network = "Word of mouth"});
    });
}

void LocalAttribution::TrackEvent(const std::string& token, const Parameters& parameters) {
    // Token "abc" with level 7 gives "milestone abc level=7".
    std::string line = "milestone " + token;
    for (auto& [name, value] : parameters) line += fmt::format(" {}={}", name, value);
    tellTale.Write(line);
}

void LocalAttribution::ReportAdRevenue(const std::string& source, double amount, const std::string& currency) {
    tellTale.Write(fmt::format("an advertisement of {} has earned {} {}", source, amount, currency));
}
