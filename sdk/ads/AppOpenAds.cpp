/*
 * Decides when an app-open advertisement comes: once at the start, when one is loaded, and when
 * the player returns after an absence. Both ways lead through Show to Ads, whose covering signal
 * then calls Opened and Closed. The start is limited by a date kept in the preferences, the return
 * by times of this session only.
 */
#include "sdk/ads/AppOpenAds.h"

#include "engine/base/Preferences.h"
#include "services/Analytics.h"

#include <ctime>
#include <iomanip>
#include <sstream>
#include <utility>

static const char* const lastShownKey = "com.korvo.appOpenAd.lastShownDate";
static const char* const dateForm = "%m/%d/%Y %H:%M:%S";     // in local time

static std::string Write(WallTime time) {
    std::time_t seconds = std::chrono::floor<std::chrono::seconds>(time.time_since_epoch()).count();
    std::tm local{};
    // Fills our own tm instead of the one that localtime shares.
    localtime_r(&seconds, &local);
    return (std::ostringstream() << std::put_time(&local, dateForm)).str();
}

static std::optional<WallTime> Read(const std::string& text) {
    std::tm local{};
    // Lets mktime find out whether summer time applied; with 0, dates in summer would be an hour
    // off.
    local.tm_isdst = -1;
    // Text that can't be read counts as never shown.
    if (!(std::istringstream(text) >> std::get_time(&local, dateForm))) return {};
    return WallTime(std::chrono::seconds(std::mktime(&local)));
}

AppOpenAds::AppOpenAds(Ads& ads, const Clock& clock, Preferences& preferences, Analytics& analytics, Rules rules)
    : ads(ads), clock(clock), preferences(preferences), analytics(analytics), rules(std::move(rules)), left(clock.Seconds()),
      lastClosed(left) {
    ads.covering.Add([this](AdFormat format, bool open) {
        if (format == AdFormat::AppOpen) open ? Opened() : Closed();
    });
    ads.clicked.Add([this](AdFormat format) {
        if (format == AdFormat::AppOpen) this->analytics.LogEvent("c_ad_openads_click_total");
        if (format == AdFormat::Banner) bannerFollowed = this->clock.Seconds();
    });
    ads.greetingLoaded.Add([this] { Greet(); });
}

void AppOpenAds::SetAtStart(bool now) {
    // Stays set until an advertisement is ready: Greet is tried now and again with each one
    // loaded.
    isGreetingDue = now;
    Greet();
}

void AppOpenAds::Greet() {
    if (!isGreetingDue || !ads.IsReady(AdFormat::AppOpen)) return;
    // Cleared before the checks, so a greeting that they refuse isn't tried again at the next
    // load.
    isGreetingDue = false;
    auto last = Read(preferences.Text(lastShownKey));
    // With a gap of 4 hours, a date 3 hours ahead still counts as recent, but one 5 hours ahead
    // doesn't block.
    bool isRecent = last && std::chrono::abs(clock.Now() - *last) < std::chrono::hours(rules.startGap());       // the clock may have been wrong then
    if (!rules.onStart() || isRecent) return;
    Show(true);
}

void AppOpenAds::PlayerLeft() {
    constexpr double moment = 2;                 // seconds in which a browser opens
    left = clock.Seconds();
    // Somebody who leaves 1.5 seconds after a click on a banner has followed it.
    if (left - bannerFollowed < moment) SetSafeExit();
}

void AppOpenAds::PlayerCameBack() {
    // The exchange stands last, so the flag is used up only by a return at which an advertisement
    // would otherwise be considered.
    if (!rules.onReturn() || ads.IsShowing() || std::exchange(safeExit, false)) return;
    double now = clock.Seconds();
    // Both must hold. With limits of 30 and 60 seconds, an absence of 40 isn't enough if the last
    // one closed 50 seconds ago. Before the first, the gap counts from construction.
    if (now - left >= rules.shortAbsence() && now - lastClosed >= rules.returnGap()) Show(false);
}

void AppOpenAds::Show(bool onStart) {
    // Must be set before the call, because Opened reads it.
    isOnStart = onStart;
    ads.Show(AdFormat::AppOpen, {}, [](bool) {});
}

void AppOpenAds::Opened() {
    // Written on opening, so one that never appeared doesn't use up the gap; those on return don't
    // touch it.
    if (isOnStart) preferences.Set(lastShownKey, Write(clock.Now()));
    analytics.LogEvent(isOnStart ? "c_ad_openads_onstart_total" : "c_ad_openads_onresume_total");
}

void AppOpenAds::Closed() {
    lastClosed = clock.Seconds();
    analytics.LogEvent("c_ad_openads_impression_total");
}
