/*
 * Holds the state and dependencies of the sign-in promo's timing. ShouldShow may write to the
 * preferences, as it plans the first showing or shortens the wait, so it isn't const. The objects
 * passed in are kept by reference and must outlive this one.
 */
#pragma once
#include "engine/base/Clock.h"

class Analytics;
class GameManager;
struct GameValues;
class Preferences;
class SocialLoginService;

// How often the success screen speaks of signing in.
class SocialLoginPromoOfficer {
public:
    SocialLoginPromoOfficer(const Clock& clock, Preferences& preferences, Analytics& analytics, const GameValues& values,
                            const GameManager& game, const SocialLoginService& socialLogin)
        : clock(clock), preferences(preferences), analytics(analytics), values(values), game(game), socialLogin(socialLogin) {}

    void IncreaseLevelsPlayed();
    bool ShouldShow();
    void MarkShown();
    void Ended(bool signedIn);                   // once for each that was shown

private:
    int LevelsPlayed() const;
    int NextShowAtLevel();
    int ShownToday() const;

    const Clock& clock;
    Preferences& preferences;
    Analytics& analytics;
    const GameValues& values;
    const GameManager& game;
    const SocialLoginService& socialLogin;
    // Not stored: a showing that is cut off by the end of the run has no end reported.
    bool isShown = false;
};
