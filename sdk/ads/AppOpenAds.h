#pragma once
#include "sdk/ads/Ads.h"

class Analytics;
class Preferences;

// An advertisement when the game has started, and when the player comes back to it. It spares those who left through
// a link of the game, or only for an instant.
class AppOpenAds {
public:
    // What the operator allows, asked anew each time.
    struct Rules {
        std::function<bool()> onStart, onReturn;
        std::function<int()> startGap;                       // hours from one start with an advertisement to the next
        std::function<int()> returnGap, shortAbsence;        // seconds: after one has closed; away
    };
    AppOpenAds(Ads& ads, const Clock& clock, Preferences& preferences, Analytics& analytics, Rules rules);

    void SetAtStart(bool now);                               // the game has just started, and the player hasn't gone on yet
    void PlayerLeft();
    void PlayerCameBack();
    void SetSafeExit() { safeExit = true; }                  // the game itself sends the player out: the next return is free

private:
    void Greet();
    void Show(bool onStart);
    void Opened();
    void Closed();

    Ads& ads;
    const Clock& clock;
    Preferences& preferences;
    Analytics& analytics;
    const Rules rules;
    double left, lastClosed, bannerFollowed = -INFINITY;
    bool safeExit = false, isOnStart = false;
    bool isGreetingDue = false;                  // she is at the start, but nothing has loaded yet
};
