#include "game/services/SocialLoginPromoOfficer.h"

#include "game/core/App.h"
#include "game/core/Dates.h"

static constexpr const char *levelsPlayed = "slp_levels_played", *nextShow = "slp_next_show_at_level", *shownCount = "slp_shown_count",
                            *lastDay = "slp_last_shown_day", *shownToday = "slp_shown_today_count";

int SocialLoginPromoOfficer::LevelsPlayed() const { return app.preferences.Int(levelsPlayed); }

void SocialLoginPromoOfficer::IncreaseLevelsPlayed() {
    if (app.values.socialLogin->promoEnabled) app.preferences.Set(levelsPlayed, LevelsPlayed() + 1);
}

// The operator may have made the intervals shorter since it was planned.
int SocialLoginPromoOfficer::NextShowAtLevel() {
    const SocialLogin& config = app.values.socialLogin;
    if (!app.preferences.Has(nextShow)) app.preferences.Set(nextShow, config.promoFirstLevel);
    bool tooFar = app.preferences.Int(nextShow) > LevelsPlayed() + 2 * config.promoRepeatLevels;
    if (tooFar && app.preferences.Int(shownCount) > 0) app.preferences.Set(nextShow, LevelsPlayed() + config.promoRepeatLevels);
    return app.preferences.Int(nextShow);
}

int SocialLoginPromoOfficer::ShownToday() const {
    return app.preferences.Text(lastDay) == WriteUtcDay(app.clock.Now()) ? app.preferences.Int(shownToday) : 0;
}

bool SocialLoginPromoOfficer::ShouldShow() {
    const SocialLogin& config = app.values.socialLogin;
    bool possible = config.promoEnabled && app.socialLogin.AnyProviderEnabled() && app.socialLogin.LinkedProvider().empty()
                 && !app.socialLogin.IsBusy() && app.backend.IsAuthenticated();
    if (!possible || LevelsPlayed() < NextShowAtLevel()) return false;
    bool tired = ShownToday() >= config.promoDailyCap;
    if (tired) app.analytics.LogEvent("c_social_login_promo_deferred", {{"reason", "daily_cap"}});
    return !tired;
}

void SocialLoginPromoOfficer::MarkShown() {
    app.preferences.Set(nextShow, LevelsPlayed() + app.values.socialLogin->promoRepeatLevels);
    app.preferences.Set(shownCount, app.preferences.Int(shownCount) + 1);
    app.preferences.Set(shownToday, ShownToday() + 1);
    app.preferences.Set(lastDay, WriteUtcDay(app.clock.Now()));
    app.analytics.LogEvent("c_social_login_promo_shown", {{"level", int64_t(app.game.CurrentLevel())},
                                                          {"show_index", int64_t(app.preferences.Int(shownCount))}});
}
