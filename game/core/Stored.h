#pragma once
#include "engine/base/Preferences.h"

// A number that the preferences keep, and what it is until somebody sets it.
struct StoredNumber {
    const char* key;
    int first = 0;

    int In(const Preferences& preferences) const { return preferences.Int(key, first); }
    void Set(Preferences& preferences, int value) const { preferences.Set(key, value); }
};

// Those on which several parts look.
namespace Stored {
inline constexpr StoredNumber coins{"coins", 50}, lastUnlockedLevel{"lastUnlockedLevel", 1}, reachedLevel{"safe_reached_level", 1};
inline constexpr StoredNumber soundOn{"soundOn", 1}, musicOn{"musicOn", 1}, notificationsOn{"notifications_on", 1};
inline constexpr StoredNumber gameCompleted{"game_completed"}, rateSent{"com.korvo.isRateSent"}, shareClaimed{"shareClaimed"};
inline constexpr StoredNumber firstInterstitial{"first_interstitial"};           // 1 from its end to the next screen
}
