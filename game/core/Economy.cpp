/*
 * Keeps perks as end times in the preferences and derives prices and freedom from advertisements
 * from them. Has deletes a perk that is over, so even asking for a price can change the
 * preferences.
 */
#include "game/core/Economy.h"

#include "engine/base/Preferences.h"
#include "engine/base/Random.h"
#include "game/core/Dates.h"
#include "game/core/GameValues.h"

bool Economy::Has(const Perk& perk) const {
    auto end = ReadDate(preferences, perk.key, clock.Now(), perk.length);
    bool runs = end && *end > clock.Now();
    if (!runs) preferences.Delete(perk.key);     // for good, whatever the clock shows next
    return runs;
}

void Economy::Grant(const Perk& perk) {
    preferences.Set(perk.key, WriteTicks(clock.Now() + perk.length));
    // Asked after storing, so that a TempVIP granted just now counts.
    if (DontShowAds()) adsRemoved();
}

int Economy::HintCost() const {
    // The first running perk decides: TempVIP with Sale50 costs 15.
    for (const Perk& perk : {TempVIP, Sale50, Sale20, Sale10}) {
        if (Has(perk)) return perk.hintCost;
    }
    return 25;
}

bool Economy::DontShowAds() const { return preferences.Int("AdsRemoved") == 1 || Has(TempVIP); }

int Economy::BonusReward(Random& random) {
    if (!preferences.Has("BonusSceneClaimed")) {
        preferences.Set("BonusSceneClaimed", 1);
        return 50;
    }
    float drawn = random.Between(0, 1);
    // A draw of 0.5 gives 25.
    return drawn < 0.33f ? 20 : drawn < 0.66f ? 25 : 30;
}

std::array<int, 7> MultiplierBar(const GameValues& values) {
    // Values 2, 3, 4, 5 become 2, 3, 4, 5, 4, 3, 2.
    const auto& [end, low, high, middle] = *values.rewardedMultiplierValues;
    return {end, low, high, middle, high, low, end};
}
