#pragma once
#include "engine/base/Clock.h"

class App;

// How often the success screen speaks of signing in.
class SocialLoginPromoOfficer {
public:
    explicit SocialLoginPromoOfficer(App& app) : app(app) {}

    void IncreaseLevelsPlayed();
    bool ShouldShow();
    void MarkShown();

private:
    int LevelsPlayed() const;
    int NextShowAtLevel();
    int ShownToday() const;

    App& app;
};
