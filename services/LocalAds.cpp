/*
 * Keeps one card at a time and answers through the waits, so that a refusal, too, comes in a later
 * step and never inside the call.
 */
#include "services/LocalAds.h"

LocalAds::LocalAds(Waits& waits, Mode mode) : waits(waits), mode(mode) {
    if (mode == Mode::Missing) return;
    waits.Add(this, mode == Mode::Slow ? slowness : 0, [this] {
        loaded = true;
        rewardedLoaded();
    });
}

void LocalAds::Ask(Answer done) {
    if (!loaded || busy || mode == Mode::Failing) return waits.Add(this, 0, [done = std::move(done)] { done(false); });
    busy = true;
    waits.Add(this, mode == Mode::Slow ? slowness : 0, [this, done = std::move(done)] {
        showCard([this, done](bool well) {
            // Free again before the answer, so that whoever hears it can ask for the next.
            busy = false;
            done(well);
        });
    });
}
