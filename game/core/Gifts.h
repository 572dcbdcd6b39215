#pragma once
#include "engine/base/Clock.h"
#include "engine/base/Signal.h"

class Preferences;
enum class Language;

enum class Gift { None, Daily, Notification };

// When the player is given bulbs for nothing.
class Gifts {
public:
    static constexpr int boxBulbs = 10, notificationBulbs = 25;   // the daily gift depends on perks: Economy::DailyGift

    Gifts(const Clock& clock, Preferences& preferences);

    // The gift whose popup is to open now. Both can be doubled by an advertisement, so they wait until one is ready.
    Gift Offer(Language language, bool adReady) const;
    void Taken(Gift);                           // with its bulbs: until then it waits
    Signal<> dailyClaimed;

    bool DailyGiftReady() const;
    bool NotificationGiftWaiting() const;
    WallTime PlanNotificationGift();            // the moment at which the player is to be told of it

    bool CanOpenBox() const;
    void BoxOpened();

private:
    void SetDailyGiftTomorrow();
    bool Due(const char* key, std::chrono::days wait) const;

    const Clock& clock;
    Preferences& preferences;
};
