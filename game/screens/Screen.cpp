/*
 * The helpers that screens share for taps, entrances, advertisements and countdowns. Both forms of
 * WatchAd hand the reward itself to the ad manager unguarded, but wrap the screen's own answer in
 * Resting, which drops it once the screen is gone. So a reward doesn't depend on the screen, while
 * button and callback are touched only as long as it lives.
 */
#include "game/screens/Screen.h"

#include "game/services/AdManager.h"
#include "sdk/ads/Ads.h"

void Screen::WhenTapped(Node& button, Action action) {
    WhenPressed(button, [&button] { button.ScaleTo(0.93f, 0.06f); });
    WhenReleased(button, [&button] { button.ScaleTo(1, 0.25f, Ease::OutBack); });
    WhenClicked(button, [this, action = std::move(action)] {
        Play("buttonClick");
        action();
    });
}

void Screen::PopInAll(const std::vector<Node*>& pieces) {
    // Hidden pieces use up no delay: the shown ones start after 0.06, 0.12, 0.18 seconds and so
    // on.
    float delay = 0;
    for (Node* piece : pieces)
        if (piece->IsShown()) piece->PopIn(0.35f).After(delay += 0.06f);
}

void Screen::HoldBack(Node& button) {
    button.Hide();
    // A move by nothing serves as a two-second timer.
    button.MoveBy({}, 2).Then([&button] { button.FadeIn(0.5f); });
}

void Screen::WhenAdsChange(Action update) {
    update();
    Listen(GetApp().ads.rewardedLoaded, update);
    Listen(GetApp().ads.ended, [update](AdFormat, bool) { update(); });
}

void Screen::ShowWithAds(Node& offer) {
    WhenAdsChange([this, &offer] { offer.SetShown(GetApp().ads.IsLoaded(AdFormat::Rewarded)); });
}

void Screen::WatchAd(Node& button, const Placement& placement, int bulbs, Told told) {
    GetApp().adManager.Award(placement, bulbs, Resting(button, std::move(told)));
}

void Screen::WatchAd(Node& button, const Placement& placement, Action give, Told told) {
    GetApp().adManager.Award(placement, std::move(give), Resting(button, std::move(told)));
}

Screen::Told Screen::Resting(Node& button, Told told) const {
    SetUsable(button, false);
    return WhileHere([&button, told = std::move(told)](bool earned) {
        // Usable again before told is called, so that told can still decide otherwise, as
        // RewardMultiplier does.
        SetUsable(button, true);
        if (!earned) button.Shake(8);
        told(earned);
    });
}

// The clock decides: this screen may stand still for a while.
Routine Screen::CountDown(Label& label, int hourDigits, WallTime::duration left, Action ended) {
    using namespace std::chrono;
    const Clock& clock = GetApp().clock;
    // The end is fixed once and the rest measured anew each time, so late wake-ups don't add up.
    // With nothing left at the start, ended is called at once and the label stays unwritten.
    for (WallTime end = clock.Now() + left; left.count() > 0; left = end - clock.Now()) {
        hh_mm_ss time(left);
        label.SetText(fmt::format("{:0{}}:{:02}:{:02}", time.hours().count(), hourDigits, time.minutes().count(), time.seconds().count()));
        // Waits just until the shown second runs out: with 61.25 seconds left it shows one minute
        // and one second, then waits 0.25.
        co_await Wait(duration<float>(time.subseconds()).count());
    }
    ended();
}
