/*
 * Runs a prize wheel on which an advertisement pays for each turn. Watch picks the slot first and
 * hands it both to the payment and to Spin, which only acts out a result already decided. Spin
 * ends in Tell, which shows the prize and then offers another turn or opens the next level.
 * Meanwhile Step ticks by the wheel's angle alone.
 */
#include "game/GameManager.h"
#include "game/core/Economy.h"
#include "game/core/Placements.h"
#include "game/core/Strings.h"
#include "game/core/Wheel.h"
#include "game/screens/Screen.h"
#include "sdk/ads/Ads.h"
#include "services/Analytics.h"

// A wheel of prizes: a spin for each advertisement.
class WheelScreen : public Screen {
    PIECE(Node, wheel, pointer, spin, skip, prize, bulbPrize, vipPrize, salePrize, bulbs);
    PIECE(Label, label, won, timer);
    int passed = 0;                              // borders between slots

    void Start() override {
        WhenTapped(spin, [this] { Watch(); });
        WhenTapped(skip, [this] { GoOn(); });
        HoldBack(skip);
    }

    // The prize is the player's before the wheel turns.
    void Watch() {
        App& app = GetApp();
        const WheelSlot& slot = wheelSlots[DrawWheelSlot(app.random)];
        // The first action captures the app and the slot but not the screen, so paying doesn't
        // depend on the screen still being there; the second one does need it.
        WatchAd(spin, Placements::SpinWheel, [&app, &slot] {
            if (slot.perk) app.economy.Grant(*slot.perk);
            else app.game.AddCoins(slot.bulbs);
            app.analytics.LogEvent(slot.event);
        }, [this, &slot](bool earned) { if (earned) Spin(slot); });
    }

    Routine Spin(const WheelSlot& slot) {
        constexpr float turns = 5;
        skip->KillTweens();
        for (Node* piece : {&spin.Get(), &skip.Get(), &bulbs.Get()}) piece->Hide();
        co_await wheel->TurnBy(15, 0.4f, Ease::InOutSine);
        // Whole turns are dropped before the next sum. Slot 3 rests at -135: from -1920 the angle
        // becomes -120 and the turn is -135 - 1800 + 120 = -1815, where -1920 itself would leave a
        // turn of only -15.
        wheel->angle = std::fmod(wheel->angle, 360.f);
        // The index comes from the address, so slot must be an element of wheelSlots and not a
        // copy.
        float rest = -45 * float(&slot - wheelSlots.data());
        co_await wheel->TurnBy(rest - turns * 360 - wheel->angle, 4.5f, Ease::OutCubic);
        Tell(slot);
    }

    // The pointer is bent by each border that passes.
    void Step() override {
        // Borders lie halfway between slots: -22 degrees still gives 0, -23 gives -1. If several
        // pass in one step, it ticks once.
        int now = int(std::floor(wheel->angle / 45 + 0.5f));
        if (std::exchange(passed, now) == now) return;
        Play("tick");
        pointer->angle = 20;
        pointer->TurnTo(0, 0.2f);
    }

    Routine Tell(const WheelSlot& slot) {
        App& app = GetApp();
        const Perk* perk = slot.perk;
        won->SetText(!perk ? fmt::format("+{}", slot.bulbs) : perk->sale ? app.strings.Text("reward_wheel_1_day_hint2", perk->sale) : "VIP");
        bulbPrize->SetShown(!perk);
        vipPrize->SetShown(perk == &TempVIP);
        salePrize->SetShown(perk && perk->sale);
        timer->SetShown(perk);
        prize->PopIn(0.5f);
        Play("dailyGift");
        if (!perk) bulbs->FadeIn(0.3f);
        for (int second = 0; second < 4; second++) {
            // A perk of 3600 seconds counts from 59:59 to 59:56. Without a perk the loop still
            // keeps the prize up for its four rounds.
            auto left = perk ? std::chrono::seconds(perk->length).count() - 1 - second : 0;
            timer->SetText(fmt::format("{:02}:{:02}", left / 60, left % 60));
            co_await Wait(1);
        }
        prize->Vanish();
        label->SetText(app.strings.Text("reward_wheel_spin_again"));
        skip->PopIn();                           // also for when the next level can't be had
        if (app.ads.IsRewardedReady()) spin->PopIn();
        else GoOn();
    }

    void GoOn() { GetApp().game.OpenLevel(GetApp().game.CurrentLevel() + 1); }
};
SCRIPT(WheelScreen);
