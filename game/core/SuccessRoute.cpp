/*
 * Picks the next screen from the situation and a count of presses.
 */
#include "game/core/SuccessRoute.h"

NextRoute SuccessRoute::Next(const Situation& now) {
    if (now.afterWeekly) return now.unplayedWeekly ? NextRoute::WeeklyLevels : NextRoute::MainMenu;
    // From -2, the second press reaches 0, the wheel's turn.
    bonusCounter++;
    if (now.rateLevel) return NextRoute::RateLevel;
    if (!now.adReady || bonusCounter < 0 || bonusCounter % 3 != 0) return NextRoute::NextLevel;
    return bonusCounter % 6 == 0 && now.wheelOffered ? NextRoute::Wheel : NextRoute::Bonus;
}
