/*
 * Keeps a queue of loaded advertisements for one supply. A round asks its units in turn until one
 * delivers; if none does, it pauses and begins again with the first. The flag loading stays set
 * through the pauses too, so only one round runs at a time.
 */
#include "sdk/ads/AdStock.h"

#include <cmath>

static constexpr double freshness = 4 * 60 * 60;         // seconds

AdStock::AdStock(AdNetwork& network, const Clock& clock, Waits& waits, AdSupply supply, Allowed allowed)
    : supply(std::move(supply)), network(network), clock(clock), waits(waits), allowed(std::move(allowed)) {
    waits.Add(this, this->supply.source.begins, [this] { Ask(0); });
}

bool AdStock::IsReady() {
    // Old ones are dropped only when somebody asks, and the gap is refilled at once.
    if (std::erase_if(loaded, [&](const Loaded& ad) { return clock.Seconds() - ad.since >= freshness; })) Load();
    return !loaded.empty() && allowed(supply);
}

void AdStock::Load() {
    if (loading || loaded.size() >= supply.source.kept) return;
    loading = true;
    Ask(0);
}

// What isn't allowed now may be later.
void AdStock::Ask(size_t unit) {
    // This lengthens the pause like a failure, but failed isn't signalled.
    if (!allowed(supply)) return Retry();
    network.Load({supply.source.format, supply.units[unit]}, [this, unit, asked = clock.Seconds()](const AdReport& report) {
        news({report.well ? "LOADED" : "LOAD_FAILED", supply, supply.units[unit], clock.Seconds() - asked, {}, report});
        if (report.well) Put(unit, report);
        else if (unit + 1 < supply.units.size()) Ask(unit + 1);
        else {
            failed();
            Retry();
        }
    });
}

void AdStock::Put(size_t unit, const AdReport& report) {
    failures = 0;
    // Must be cleared before Load, which otherwise returns at once and never fills up to kept.
    loading = false;
    Keep(supply.units[unit], report);
    Load();
}

void AdStock::Retry() {
    failures++;
    const AdSource& source = supply.source;
    // With a limit of 32 the pauses are 2, 4, 8, 16, 32 and then 32 again; with slower at 5 they
    // are 10, 15, 20 and so on.
    float pause = source.slower ? source.slower * float(failures) : std::min(std::exp2(float(failures)), source.longestRetry);
    waits.Add(this, pause, [this] { Ask(0); });
}

void AdStock::Keep(const std::string& unit, const AdReport& report) {
    // An advertisement that is put back after Show counts as fresh from now on.
    loaded.push_back({unit, report, clock.Seconds()});
    filled();
}

AdUnit AdStock::Take() {
    AdUnit unit = First();
    loaded.pop_front();
    Load();
    return unit;
}

std::shared_ptr<AdShow> AdStock::Show(Action opened, Action earned) {
    // Copied first, because Take removes the entry.
    AdReport report = loaded.front().report;
    AdUnit unit = Take();
    auto show = std::make_shared<AdShow>(report, std::move(opened), std::move(earned), [this, id = unit.id, report] { Keep(id, report); });
    network.Show(unit, show);
    return show;
}
