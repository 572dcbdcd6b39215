#pragma once
#include "engine/base/Clock.h"
#include "engine/base/Waits.h"
#include "sdk/ads/AdSupply.h"

#include <deque>

// Keeps advertisements of one source loaded, so that one is there when it is due.
class AdStock {
public:
    using Allowed = std::function<bool(const AdSupply&)>;
    AdStock(AdNetwork& network, const Clock& clock, Waits& waits, AdSupply supply, Allowed allowed);
    AdStock(const AdStock&) = delete;

    const AdSupply supply;
    bool IsReady();
    AdUnit First() const { return {supply.source.format, loaded.front().unit}; }
    AdUnit Take();                                           // the first, which must be there
    std::shared_ptr<AdShow> Show(Action opened, Action earned);              // the same
    Signal<> filled, failed;
    Signal<const AdNews&> news;

private:
    struct Loaded {
        std::string unit;
        AdReport report;
        double since;
    };
    void Load();
    void Ask(size_t unit);
    void Put(size_t unit, const AdReport&);
    void Retry();
    void Keep(const std::string& unit, const AdReport&);

    AdNetwork& network;
    const Clock& clock;
    Waits& waits;
    const Allowed allowed;
    std::deque<Loaded> loaded;
    bool loading = true;
    int failures = supply.source.slower > 0;     // since the last success; a slow one begins as if it had failed once
};
