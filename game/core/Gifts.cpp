#include "game/core/Gifts.h"

#include "engine/base/Preferences.h"
#include "game/core/Dates.h"
#include "game/core/LanguageFeatures.h"

using std::chrono::days;

static const char* const dailyKey = "give_daily_gift_at";
static const char* const notificationKey = "give_bulb_gift_at";
static const char* const boxKey = "lastGiftTime";

Gifts::Gifts(const Clock& clock, Preferences& preferences) : clock(clock), preferences(preferences) {
    if (!ReadTicks(preferences.Text(dailyKey))) SetDailyGiftTomorrow();
    if (!NotificationGiftWaiting()) PlanNotificationGift();      // with every start anew: it is for those who stay away
}

Gift Gifts::Offer(Language language, bool adReady) const {
    if (!adReady) return Gift::None;
    if (FeaturesOf(language).notificationGift && NotificationGiftWaiting()) return Gift::Notification;
    return FeaturesOf(language).dailyGift && DailyGiftReady() ? Gift::Daily : Gift::None;
}

void Gifts::Taken(Gift gift) {
    if (gift == Gift::Notification) PlanNotificationGift();
    SetDailyGiftTomorrow();
    if (gift == Gift::Daily) dailyClaimed();
}

bool Gifts::Due(const char* key) const { return ReadTicks(preferences.Text(key)).value_or(Never) < clock.Now(); }
bool Gifts::DailyGiftReady() const { return Due(dailyKey); }
bool Gifts::NotificationGiftWaiting() const { return Due(notificationKey); }

void Gifts::SetDailyGiftTomorrow() { preferences.Set(dailyKey, WriteTicks(clock.Now() + days(1))); }

WallTime Gifts::PlanNotificationGift() {
    WallTime due = clock.Now() + days(3);
    preferences.Set(notificationKey, WriteTicks(due));
    return due;
}

bool Gifts::CanOpenBox() const {
    auto last = ReadTicks(preferences.Text(boxKey));
    return !last || clock.Now() - *last > days(1);
}

void Gifts::BoxOpened() { preferences.Set(boxKey, WriteTicks(clock.Now())); }
