#include "game/screens/GiftBox.h"
#include "game/screens/Popup.h"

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

    void Start() override {
        Popup::Start();
        App& app = GetApp();
        bool isDaily = GetScene().name == "DailyGiftPanel", canDouble = app.ads.IsRewardedReady();
        const Kind& kind = isDaily ? daily : notification;
        int bulbs = isDaily ? app.economy.DailyGift() : Gifts::notificationBulbs;
        Tell(bulbs);
        WhenTapped(claim, [this, &app, &kind, bulbs] {
            Give(app, kind.gift, bulbs);
            app.analytics.LogEvent(kind.claimed);
            Celebrate(bulbs);
        });
        WhenTapped(ad, [this, &app, &kind, bulbs] {
            claim->Need<Button>().interactable = false;
            WatchAd(ad, kind.placement, [&app, &kind, bulbs] { Give(app, kind.gift, 2 * bulbs); }, [this, bulbs](bool earned) {
                if (earned) Celebrate(2 * bulbs);
                else claim->Need<Button>().interactable = true;
            });
        });
        if (!canDouble) ad->ReplaceWith(claim);
        else if (isDaily) HoldBack(claim);
    }

    static void Give(App& app, Gift gift, int bulbs) {
        app.gifts.Taken(gift);
        app.game.AddCoins(bulbs);
    }

    void Tell(int bulbs) { amount->SetText("X " + std::to_string(bulbs)); }

    void Celebrate(int bulbs) {
        GetScene().StopInput();
        Play("dailyGift");
        Tell(bulbs);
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
