/*
 * Decides after how many played levels the sign-in promo is due, and reports what became of it.
 * The counters lie in the preferences, so the plan outlives a run. A caller counts levels, asks
 * ShouldShow, calls MarkShown once the promo is up, and Ended when it is over.
 */
#include "game/services/SocialLoginPromoOfficer.h"

#include "engine/base/Preferences.h"
#include "game/GameManager.h"
#include "game/core/Dates.h"
#include "game/core/GameValues.h"
#include "game/services/SocialLoginService.h"
#include "services/Analytics.h"

static constexpr const char *levelsPlayed = "slp_levels_played", *nextShow = "slp_next_show_at_level", *shownCount = "slp_shown_count",
                            *lastDay = "slp_last_shown_day", *shownToday = "slp_shown_today_count";

int SocialLoginPromoOfficer::LevelsPlayed() const { return preferences.Int(levelsPlayed); }

void SocialLoginPromoOfficer::IncreaseLevelsPlayed() {
    if (values.socialLogin->promoEnabled) preferences.Set(levelsPlayed, LevelsPlayed() + 1);
}

// The operator may have made the intervals shorter since it was planned.
int SocialLoginPromoOfficer::NextShowAtLevel() {
    const SocialLogin& config = values.socialLogin;
    if (!preferences.Has(nextShow)) preferences.Set(nextShow, config.promoFirstLevel);
    // With an interval of 5 and 10 levels played, a plan for level 25 is beyond 20 and moves to
    // 15. Before the first showing the plan stays, as promoFirstLevel may well be that far off.
    bool tooFar = preferences.Int(nextShow) > LevelsPlayed() + 2 * config.promoRepeatLevels;
    if (tooFar && preferences.Int(shownCount) > 0) preferences.Set(nextShow, LevelsPlayed() + config.promoRepeatLevels);
    return preferences.Int(nextShow);
}

int SocialLoginPromoOfficer::ShownToday() const {
    // The count belongs to lastDay, so on another UTC day it reads as 0 without being reset.
    return preferences.Text(lastDay) == WriteUtcDay(clock.Now()) ? preferences.Int(shownToday) : 0;
}

bool SocialLoginPromoOfficer::ShouldShow() {
    const SocialLogin& config = values.socialLogin;
    bool possible = config.promoEnabled && socialLogin.IsPossible() && socialLogin.LinkedProvider().empty() && !socialLogin.IsBusy();
    if (!possible || LevelsPlayed() < NextShowAtLevel()) return false;
    bool tired = ShownToday() >= config.promoDailyCap;
    // The plan isn't moved here, so the promo stays due and comes on the first call after the day
    // has changed.
    if (tired) analytics.LogEvent("c_social_login_promo_deferred", {{"reason", "daily_cap"}});
    return !tired;
}

void SocialLoginPromoOfficer::MarkShown() {
    isShown = true;
    preferences.Set(nextShow, LevelsPlayed() + values.socialLogin->promoRepeatLevels);
    preferences.Set(shownCount, preferences.Int(shownCount) + 1);
    // This has to come before lastDay is set: else 3 showings of yesterday would count as today's,
    // and the first of today would be the fourth.
    preferences.Set(shownToday, ShownToday() + 1);
    preferences.Set(lastDay, WriteUtcDay(clock.Now()));
    analytics.LogEvent("c_social_login_promo_shown", {{"level", int64_t(game.CurrentLevel())},
                                                          {"show_index", int64_t(preferences.Int(shownCount))}});
}

void SocialLoginPromoOfficer::Ended(bool signedIn) {
    // Without a showing, or on a second call for the same one, nothing is reported.
    if (!std::exchange(isShown, false)) return;
    Analytics::Parameters what = {{"level", int64_t(game.CurrentLevel())}};
    if (signedIn) what.emplace_back("provider", SocialLoginService::NameInEvents(socialLogin.LinkedProvider()));
    analytics.LogEvent(signedIn ? "c_social_login_promo_converted" : "c_social_login_promo_dismissed", what);
}
