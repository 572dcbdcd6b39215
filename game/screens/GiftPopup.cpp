/*
 * Pays a daily or a notification gift, plain on claim or doubled by a rewarded advertisement; the
 * scene's name picks the kind. Both ways pay through Give, which tops the payment up to a target
 * and keeps the running total in given, so claim and advertisement together never exceed the
 * double. Celebrate then shows the total and closes the popup.
 */
#include "game/GameManager.h"
#include "game/core/Economy.h"
#include "game/core/Gifts.h"
#include "game/core/Placements.h"
#include "game/screens/GiftBox.h"
#include "game/screens/Popup.h"
#include "sdk/ads/Ads.h"
#include "services/Analytics.h"

// Bulbs for nothing, and twice as many for an advertisement.
class GiftPopup : public Popup {
public:
    bool Back() override { return true; }        // it goes only when the gift has been taken

private:
    PIECE(GiftBox, gift);
    PIECE(Node, ad, claim);
    PIECE(Label, amount);

    struct Kind {
        Gift gift;
        const Placement& placement;
        const char* claimed;
    };
    static constexpr Kind daily{Gift::Daily, Placements::DailyGift, "c_daily_gift_claimed_normal"};
    static constexpr Kind notification{Gift::Notification, Placements::NotificationGift, "c_day3_gift_claimed_normal"};

    const Kind* kind = nullptr;
    int bulbs = 0;
    bool isWatching = false;
    std::shared_ptr<int> given = std::make_shared<int>(0);       // also by an advertisement that is paid late

    void Start() override {
        Popup::Start();
        App& app = GetApp();
        bool isDaily = GetScene().name == "DailyGiftPanel";
        kind = isDaily ? &daily : &notification;
        bulbs = isDaily ? app.economy.DailyGift() : Gifts::notificationBulbs;
        Tell(bulbs);
        WhenTapped(claim, [this] { Claim(); });
        WhenTapped(ad, [this] { Double(); });
        // Without an advertisement ready there is nothing to double with, so claim takes that
        // button's place.
        if (!app.ads.IsRewardedReady()) ad->ReplaceWith(claim);
        else if (isDaily) HoldBack(claim);
    }

    void Claim() {
        // Nothing is logged as a normal claim if the advertisement has already paid.
        if (!*given) GetApp().analytics.LogEvent(kind->claimed);
        Give(GetApp(), kind->gift, bulbs, *given);
        Celebrate(*given);
    }

    void Double() {
        // While the advertisement runs, its end callback celebrates; this one is for a payment
        // that arrives after that.
        auto celebrateLate = WhileHere([this] { if (!isWatching) Celebrate(*given); });
        // Captures copies and the shared total instead of this, so the payment can still be made
        // once the popup is gone.
        auto give = [&app = GetApp(), gift = kind->gift, bulbs = bulbs, given = given, celebrateLate] {
            Give(app, gift, 2 * bulbs, *given);
            celebrateLate();
        };
        isWatching = true;
        SetUsable(claim, false);
        WatchAd(ad, kind->placement, give, [this](bool earned) {
            isWatching = false;
            SetUsable(claim, true);
            if (earned) Celebrate(2 * bulbs);
        });
    }

    // Only what is missing to so many.
    static void Give(App& app, Gift gift, int bulbs, int& given) {
        // Tested before the total rises, so the gift is marked as taken by the first payment only.
        if (!given) app.gifts.Taken(gift);
        // With a gift of 10: claim pays 10, and a late double aims at 20 and adds the other 10. If
        // the double came first, a claim would give 10 - 20, which is raised to 0.
        int more = std::max(bulbs - given, 0);
        given += more;
        app.game.AddCoins(more);
    }

    void Tell(int given) { amount->SetText("X " + std::to_string(given)); }

    void Celebrate(int given) {
        GetScene().StopInput();
        Play("dailyGift");
        Tell(given);
        amount->Punch(0.4f, 0.6f);
        gift->Open();
        for (Node* button : {&ad.Get(), &claim.Get()}) {
            button->KillTweens();
            button->Vanish();
        }
        After(2, [this] { Close(); });
    }
};
SCRIPT(GiftPopup);
