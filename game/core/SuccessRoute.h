#pragma once

enum class NextRoute { WeeklyLevels, MainMenu, RateLevel, Bonus, Wheel, NextLevel };

// Where the success screen's Next leads: now and then, advertisements permitting, to bulbs instead of a level.
class SuccessRoute {
public:
    struct Situation {
        bool afterWeekly = false, unplayedWeekly = false;
        bool rateLevel = false, adReady = false, wheelOffered = false;
    };
    NextRoute Next(const Situation& now);      // for each press once

private:
    int bonusCounter = -2;      // 0, 6, 12 ... are for the wheel, 3, 9, 15 ... for the bonus screen
};
