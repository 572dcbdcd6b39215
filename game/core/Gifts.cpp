/*
 * Decides when free bulbs are due, from three dates in the preferences. The daily and the
 * notification gift store the moment from which they are due, the box the moment it was last
 * opened. Offer picks a gift without changing anything; Taken then sets the next dates.
 */
#include "game/core/Gifts.h"

#include "engine/base/Preferences.h"
#include "game/core/Dates.h"
#include "game/core/LanguageFeatures.h"

using std::chrono::days;

static const char* const dailyKey = "give_daily_gift_at";
static const char* const notificationKey = "give_bulb_gift_at";
static const char* const boxKey = "lastGiftTime";
static constexpr days dailyWait(1), notificationWait(3);

Gifts::Gifts(const Clock& clock, Preferences& preferences) : clock(clock), preferences(preferences) {
    if (!ReadDate(preferences, dailyKey, clock.Now(), dailyWait)) SetDailyGiftTomorrow();
    // A gift already due is left alone; planning again would push it three days away.
    if (!NotificationGiftWaiting()) PlanNotificationGift();      // with every start anew: it is for those who stay away
}

Gift Gifts::Offer(Language language, bool adReady) const {
    if (!adReady) return Gift::None;
    // Goes before the daily gift when both are due.
    if (FeaturesOf(language).notificationGift && NotificationGiftWaiting()) return Gift::Notification;
    return FeaturesOf(language).dailyGift && DailyGiftReady() ? Gift::Daily : Gift::None;
}

void Gifts::Taken(Gift gift) {
    if (gift == Gift::Notification) PlanNotificationGift();
    // Either gift starts the daily wait again, so the two don't follow each other at once.
    SetDailyGiftTomorrow();
    if (gift == Gift::Daily) dailyClaimed();
}

bool Gifts::Due(const char* key, days wait) const {
    return ReadDate(preferences, key, clock.Now(), wait).value_or(Never) < clock.Now();
}
bool Gifts::DailyGiftReady() const { return Due(dailyKey, dailyWait); }
bool Gifts::NotificationGiftWaiting() const { return Due(notificationKey, notificationWait); }

void Gifts::SetDailyGiftTomorrow() { preferences.Set(dailyKey, WriteTicks(clock.Now() + dailyWait)); }

WallTime Gifts::PlanNotificationGift() {
    // A day is 24 hours here, not a calendar day: planned on Monday at 21:00, it is due on
    // Thursday at 21:00.
    WallTime due = clock.Now() + notificationWait;
    preferences.Set(notificationKey, WriteTicks(due));
    return due;
}

bool Gifts::CanOpenBox() const {
    auto last = ReadDate(preferences, boxKey, clock.Now());
    // Without a stored date the box opens at once, otherwise only after more than 24 hours.
    return !last || clock.Now() - *last > days(1);
}

void Gifts::BoxOpened() { preferences.Set(boxKey, WriteTicks(clock.Now())); }
