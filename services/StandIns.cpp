/*
 * Reads from words such as "ads=late" how each service shall behave, and answers through the waits
 * accordingly. If a service is named twice, the last word counts.
 */
#include "services/StandIns.h"

#include <sstream>

static Manner ToManner(const std::string& word) {
    static const std::map<std::string, Manner> manners = {
        {"well", Manner::Well}, {"late", Manner::Late}, {"wrong", Manner::Wrong}, {"silent", Manner::Silent}, {"twice", Manner::Twice}};
    auto found = manners.find(word);
    if (found == manners.end()) throw std::runtime_error("a service can be well, late, wrong, silent or twice, not \"" + word + '"');
    return found->second;
}

StandIns::StandIns(Waits& waits, const std::string& words) : waits(waits) {
    std::istringstream in(words);
    for (std::string word; in >> word;) {
        // Without a '=' the whole word is the service and its manner is empty, which ToManner
        // refuses.
        size_t end = std::min(word.find('='), word.size());
        auto service = manners.find(word.substr(0, end));
        if (service == manners.end()) throw std::runtime_error("no service has a stand-in named " + word.substr(0, end));
        service->second = ToManner(word.substr(std::min(end + 1, word.size())));
    }
}

void StandIns::Answer(const std::string& service, std::function<void(bool well)> tell) const {
    // Read when asked, so a manner that a test changes later leaves this answer as it is. An
    // unknown service throws.
    Manner manner = manners.at(service);
    // The callback is dropped here, so whoever asks needs a time limit of their own.
    if (manner == Manner::Silent) return;
    float delay = manner == Manner::Late ? late : 0;
    for (int times = manner == Manner::Twice ? 2 : 1; times > 0; times--)
        waits.Add(this, delay, [tell, manner] { tell(manner != Manner::Wrong); });
}
