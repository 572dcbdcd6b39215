#pragma once
#include "engine/base/Clock.h"
#include "engine/base/Signal.h"

#include <array>

class Preferences;
class Random;
struct GameValues;

// Something that the player has for a while. The preferences keep the moment of its end.
struct Perk {
    const char* key;
    std::chrono::minutes length;
    int hintCost;
    int sale = 0;       // per cent
};
inline constexpr Perk TempVIP{"temp_vip_until", std::chrono::minutes(10), 15};
inline constexpr Perk Sale50{"hint_sale50_until", std::chrono::hours(1), 12, 50};
inline constexpr Perk Sale20{"hint_sale20_until", std::chrono::hours(1), 20, 20};
inline constexpr Perk Sale10{"hint_sale10_until", std::chrono::hours(1), 22, 10};

// What bulbs buy, and what depends on the player's perks.
class Economy {
public:
    Economy(const Clock& clock, Preferences& preferences) : clock(clock), preferences(preferences) {}

    bool Has(const Perk& perk) const;
    void Grant(const Perk& perk);             // counts from now, also while it still runs
    Signal<> adsRemoved;                      // from now on no advertisements, at least for a while

    int HintCost() const;
    int SkipCost() const { return Has(TempVIP) ? 25 : 50; }
    int DailyGift() const { return Has(TempVIP) ? 40 : 20; }
    bool DontShowAds() const;

    int BonusReward(Random& random);          // in each pack of the bonus screen, for this visit

private:
    const Clock& clock;
    Preferences& preferences;
};

// The bar under the arrow of the reward multiplier, from end to end.
std::array<int, 7> MultiplierBar(const GameValues& values);
