/*
 * Runs the advertisements of all formats over one stock per supply. Show asks Hindrance whether
 * one may come now; if so, Follow tries the ready stocks in the order of the plan until one opens
 * or time runs out, while Cover watches how long the game is hidden. Each request is answered
 * through over, also when it is refused. The flags isAsked and isCovered together keep a second
 * one from starting meanwhile.
 */
#include "sdk/ads/Ads.h"

#include "sdk/QaMessage.h"

#include <algorithm>

static constexpr float moment = 1;               // seconds that a player doesn't take for waiting
static constexpr float patience = 10;            // seconds that a network may need to open one
static constexpr float glance = 0.05f;           // seconds from one look at what goes on to the next
static constexpr float longest = 600;            // seconds that one can take, whatever its network says: some are games
static constexpr double silence = 120;           // seconds in which a network that didn't answer isn't asked for the like again

Ads::Ads(AdNetwork& network, const Clock& clock, Waits& waits, std::vector<AdSupply> plan, Rules rules)
    : network(network), clock(clock), waits(waits), plan(std::move(plan)), rules(std::move(rules)) {
    network.clicked.Add([this](AdFormat format) { clicked(format); });
    network.paid.Add([this](const AdPayment& payment) {
        // The member is meant: the parameter of the same name has been moved from. Revenue of a
        // unit that no supply lists is ignored.
        auto earned = std::ranges::find_if(this->plan, [&](const AdSupply& supply) {
            return supply.source.format == payment.unit.format && std::ranges::count(supply.units, payment.unit.id);
        });
        if (earned == this->plan.end()) return;
        paid(earned->source, payment);
        news({"REVENUE", *earned, payment.unit.id, 0, payment});
    });
}

void Ads::Start() {
    for (const AdSupply& supply : plan) {
        // The order of the plan becomes the order in which FindReady prefers the stocks.
        stocks.push_back(std::make_unique<AdStock>(network, clock, waits, supply, rules.mayLoad));
        stocks.back()->news.Add([this](const AdNews& told) { news(told); });
        stocks.back()->filled.Add([this, format = supply.source.format] {
            if (format == AdFormat::Rewarded) rewardedLoaded();
            if (format == AdFormat::AppOpen) greetingLoaded();
            if (format == AdFormat::Banner) UpdateBanner();
        });
        if (supply.source.format == AdFormat::Display) stocks.back()->failed.Add([this] { displayFailed(); });
    }
}

AdStock* Ads::FindReady(AdFormat format, const AdStock* after) {
    for (auto& stock : stocks) {
        // Skips everything up to and including after: with stocks A, B and C and after at B, only
        // C is considered. IsReady comes last because it may drop old advertisements and start
        // loading.
        if (stock.get() == after) after = nullptr;
        else if (!after && stock->supply.source.format == format && !IsSilent(stock->supply.source) && stock->IsReady()) return stock.get();
    }
    return nullptr;
}

bool Ads::IsSilent(const AdSource& source) const {
    // Kept by network and format, so supplies that share both, such as an interstitial and its
    // backfill at admob, fall silent together.
    auto last = missing.find({source.network, source.format});
    return last != missing.end() && last->second.show->IsMissing() && clock.Seconds() - last->second.since < silence;
}

std::string Ads::Hindrance(AdFormat format) {
    // Counted from the end of the last interstitial, not from its beginning.
    bool rests = format == AdFormat::Interstitial && lastBreak && clock.Seconds() - *lastBreak < rules.pause();
    if (stocks.empty()) return rules.hasConsent() ? "not_initialized" : "waiting_for_consent";
    if (!rules.mayShow(format)) return "game_rule";
    if (rests) return "cooldown";
    // This is also the reason given while another one is showing.
    return !IsShowing() && FindReady(format) ? "" : "not_loaded";
}

void Ads::Show(AdFormat format, Action earned, Answer over) {
    std::string hindrance = Hindrance(format);
    requested(format, hindrance);
    if (stocks.empty())
        LogWarning("[KorvoSdkCheck] AdService show: adType={} shown=False reason={}", NameOf(format),
                   hindrance == "not_initialized" ? "ad_sdks_not_initialized" : hindrance);
    Answer told = [this, format, over = std::move(over)](bool well) {
        ended(format, well);
        over(well);
    };
    if (hindrance.empty()) Follow(format, std::move(earned), std::move(told));
    else waits.Add(this, 0, [told = std::move(told)] { told(false); });
}

// The player goes on as soon as nothing covers the game. What the network says of it may come late or never.
Routine Ads::Follow(AdFormat format, Action earned, Answer over) {
    isAsked = true;
    std::shared_ptr<AdShow> show;
    // Has a key of its own, so that it can be cancelled below without ending the other waits of
    // this object.
    waits.Add(&awaited, moment, [this] { awaited(true); });
    // Shared by all stocks: if the first fails after 7 seconds, the next has only 3 left.
    float waited = 0;
    // Goes on to another stock only after a definite failure. One that is merely late might still
    // open, and then two would lie over each other.
    for (AdStock* stock = FindReady(format); stock; stock = show->HasFailed() ? FindReady(format, stock) : nullptr) {
        std::string unit = stock->First().id;
        // The reward is copied, not moved, as the next stock may need it.
        show = stock->Show([this, format] { Cover(format); }, earned);
        for (; show->IsAwaited() && waited < patience; waited += glance) co_await waits.Wait(this, glance);
        // The show is kept, so that IsSilent can see whether an answer has come after all.
        if (show->IsAwaited()) missing[{stock->supply.source.network, format}] = {show, clock.Seconds()};
        else news({show->HasOpened() ? "SHOWN" : "SHOW_FAILED", stock->supply, unit, 0, {}, show->Report()});
    }
    // Relies on the loop having run at least once, which is why Show comes here only when
    // Hindrance has found a ready stock.
    show->GiveUp();
    waits.End(&awaited);
    awaited(false);
    while (isCovered) co_await waits.Wait(this, glance);
    // Cleared before the wait for the reward: the game is visible again, and that wait of at most
    // a second needn't block another request.
    isAsked = false;
    bool paysLate = format == AdFormat::Rewarded && show->HasOpened();
    for (waited = 0; paysLate && !show->HasEarned() && waited < moment; waited += glance) co_await waits.Wait(this, glance);
    over(format == AdFormat::Rewarded ? show->HasEarned() : show->HasOpened());
}

Routine Ads::Cover(AdFormat format) {
    isCovered = true;
    covering(format, true);
    float left = longest;
    // Waits once before the first look, to give the network time to report itself open. The limit
    // frees the game if it never reports the end.
    do {
        co_await waits.Wait(this, glance);
    } while (network.IsOpen() && (left -= glance) > 0);
    isCovered = false;
    if (format == AdFormat::Interstitial) lastBreak = clock.Seconds();
    covering(format, false);
}

void Ads::UpdateBanner() {
    AdStock* stock = rules.mayShow(AdFormat::Banner) ? FindReady(AdFormat::Banner) : nullptr;
    // The banner is only looked at, not taken, so it stays in its stock and later calls find it
    // again.
    network.SetBanner(stock ? std::optional(stock->First()) : std::nullopt);
}

bool Ads::Fill(Node& frame) {
    AdStock* stock = FindReady(AdFormat::Display);
    // Here it is taken, and the stock loads the next.
    if (stock) network.Fill(frame, stock->Take());
    return stock;
}
