/*
 * Checks how advertisements are loaded, shown and paid, with a network that behaves as each test
 * says and a clock that is moved by hand. Start builds an Ads from a plan of sources and their
 * units; its requests go to FakeNetwork, which answers through the same waits. Run moves the clock
 * and these waits together, and Show gathers into one string what the caller is told. Later tests
 * put greetings and bids on top of this, and the last one reads the operator's lists of blocked
 * devices without a network.
 */
#include "engine/base/Preferences.h"
#include "sdk/ads/AdBidding.h"
#include "sdk/ads/AdBlocks.h"
#include "sdk/ads/AppOpenAds.h"
#include "services/Analytics.h"
#include "tests/FakeClock.h"

#include <gtest/gtest.h>

using enum AdFormat;

// Does to each unit what the test wants.
class FakeNetwork : public AdNetwork {
public:
    // Left as it is, this is a whole view: there at once, earned and closed after 5 seconds. All
    // times count from Show, so a reward can come before the opening or after the end.
    struct Manner {
        bool loads = true;
        float opens = 0, earns = 5, closes = 5;      // seconds after it was asked for; below 0: never
        int times = 1;                               // that it tells each of them
        bool fails = false, obeys = true;            // obeys: leaves one that is no longer wanted
    };
    // A unit without an entry gets one with the defaults as soon as it is looked up.
    std::map<std::string, Manner> manners;
    std::vector<std::string> asked;                  // to load
    std::string banner, extras;

    explicit FakeNetwork(Waits& waits) : AdNetwork(waits), waits(waits) {}

    void Begin(const std::string&, std::function<void(bool)> done) override { done(true); }
    void Ask(const AdUnit& unit, Loaded done) override {
        asked.push_back(unit.id);
        // loads is read now, so a test that changes it afterwards decides only about later
        // requests.
        Tell(unit, 0, [done = std::move(done), well = manners[unit.id].loads] { done({.well = well}); });
    }
    void Show(const AdUnit& unit, std::shared_ptr<AdShow> show) override {
        const Manner& manner = manners[unit.id];
        // Such a show neither opens nor closes, and isOpen stays as it was.
        if (manner.fails) return Tell(unit, 0, [show] { show->Fail("3", "no"); });
        Tell(unit, manner.opens, [this, show, obeys = manner.obeys] {
            // Leaves before isOpen is set, so one that comes too late and obeys is never seen.
            if (obeys && !show->IsWanted()) return;
            isOpen = true;
            show->Open();
        });
        // Comes even if nothing has opened. The case "never there" relies on this: its reward
        // after 1 second must not be paid.
        if (unit.format == Rewarded) Tell(unit, manner.earns, [show] { show->Earn(); });
        // The show isn't told of its end. Only IsOpen changes, so Ads has to find out by asking.
        Tell(unit, manner.closes, [this] { isOpen = false; });
    }
    bool IsOpen() const override { return isOpen; }
    void Close() { isOpen = false; }
    void SetBanner(std::optional<AdUnit> unit) override { banner = unit ? unit->id : ""; }
    void Fill(Node&, const AdUnit&) override {}
    void SetUserConsent(bool) override {}
    void SetDoNotSell(bool) override {}
    void SetExtra(const std::string& name, const std::string& value, const std::string& unit) override { extras += unit + ' ' + name + '=' + value + '\n'; }

private:
    // Does it in a later step, as many times as the unit's manner says, or not at all if the delay
    // is negative.
    void Tell(const AdUnit& unit, float delay, const Action& what) {
        for (int i = 0; i < manners[unit.id].times && delay >= 0; i++) waits.Add(this, delay, what);
    }

    Waits& waits;
    bool isOpen = false;
};

class AdsTest : public testing::Test {
protected:
    static constexpr float step = 0.05f;
    void Run(double seconds) {
        // Half a step less, so that rounding can't add a step or lose one: for 0.2 seconds the end
        // lies at 0.175, which the clock passes with its fourth step.
        for (double end = clock.Seconds() + seconds - step / 2; clock.Seconds() < end;) {
            // The clock goes first, so whatever the waits then run sees the new time.
            clock.Pass(step);
            waits.Step(step);
        }
    }
    // Replaces the Ads of the case before, so each case begins with nothing loaded.
    void Start(const std::vector<AdSupply>& plan) { ads.emplace(network, clock, waits, plan, rules).Start(); }

    // Shows one, and tells what came of it.
    std::string Show(AdFormat format, float seconds) {
        // The result is a copy. What comes during a later Run is added to told alone, until the
        // next Show clears it.
        told.clear();
        ads->Show(format, [&] { told += "earned "; }, [&](bool well) { told += well ? "well " : "badly "; });
        EXPECT_EQ(told, "");                         // never inside the call
        Run(seconds);
        return told;
    }

    FakeClock clock;
    Waits waits;
    FakeNetwork network{waits};
    Ads::Rules rules;
    std::optional<Ads> ads;
    std::string told;
};

// When each source asks, as long as there is nothing.
TEST_F(AdsTest, EachSourceHasItsPace) {
    using namespace AdSources;
    // The seconds at which each request comes, counted from Start. Most waits double up to 32: the
    // mediated banner asks at 0, 2, 6, 14, 30, 62 and 94, that is after 2, 4, 8, 16, 32 and 32.
    // The backfill banner keeps to 2 seconds, and display adds 5 to each wait: 10, 15, 20, 25. The
    // waterfall asks for its three units in the same second and then waits for all of them.
    struct { const char* name; AdSource source; std::vector<std::string> units; std::vector<int> seconds; } cases[] = {
        {"mediated banner", mediatedBanner, {"a"}, {0, 2, 6, 14, 30, 62, 94}},
        {"mediated interstitial", mediatedInterstitial, {"a"}, {3, 5, 9, 17, 33, 65, 97}},
        {"waterfall", waterfall, {"high", "medium", "main"}, {0, 0, 0, 2, 2, 2, 6, 6, 6, 14, 14, 14, 30, 30, 30, 62, 62, 62}},
        {"mediated rewarded", mediatedRewarded, {"a"}, {5, 7, 11, 19, 35, 67, 99}},
        {"backfill banner", backfillBanner, {"a"}, {0, 2, 4, 6, 8}},
        {"backfill interstitial", backfillInterstitial, {"a"}, {8, 10, 14, 22, 38, 70}},
        {"backfill rewarded", backfillRewarded, {"a"}, {18, 20, 24, 32, 48, 80}},
        {"network banner", networkBanner, {"a"}, {0, 2, 6, 14, 30, 62}},
        {"network interstitial", networkInterstitial, {"a"}, {3, 5, 9}},
        {"network rewarded", networkRewarded, {"a"}, {5, 7, 11}},
        {"display", display, {"a"}, {0, 10, 25, 45, 70}},
    };
    for (auto& [name, source, units, seconds] : cases) {
        SCOPED_TRACE(name);
        // Drops what the case before has left waiting, so that its requests don't count in this
        // one.
        waits = {};
        network.asked.clear();
        for (const std::string& unit : units) network.manners[unit] = {.loads = false};
        Start({{source, units}});
        std::vector<int> moments;
        // Ends after 200 seconds even if a source asks too seldom. The list is then filled up with
        // zeros below, and the comparison fails.
        for (double start = clock.Seconds(); moments.size() < seconds.size() && clock.Seconds() < start + 200; Run(step))
            while (moments.size() < network.asked.size()) moments.push_back(int(clock.Seconds() - start));
        moments.resize(seconds.size());
        EXPECT_EQ(moments, seconds);
    }
}

// Where waits grow without an end, a success begins them anew.
TEST_F(AdsTest, AfterASuccessTheNextFailureWaitsLess) {
    Start({{AdSources::display, {"a"}}});
    Run(1);
    network.manners["a"].loads = false;
    Show(Display, 1);
    // The next load fails again, and the waits are 5, 10 and 15, whereas a source that never had a
    // success begins with 10. Each round looks 1.5 seconds before its wait is over, when nothing
    // may have been asked, and once more at the end.
    for (int wait : {5, 10, 15}) {
        size_t asked = network.asked.size();
        Run(wait - 1.5);
        EXPECT_EQ(network.asked.size(), asked);
        Run(1.5);
        EXPECT_EQ(network.asked.size(), asked + 1) << wait;
    }
}

// Whatever the network does, the player is told once, after ten seconds at most in which nothing is to be seen, and is
// paid once for a whole view.
TEST_F(AdsTest, NobodyWaitsAndEveryWholeViewIsPaid) {
    // Each case is read shortly after its last event. A reward half a second after the end still
    // makes the view a good one, so Ads waits a little before it judges; with a reward at 12
    // seconds the caller first hears "badly" and is paid all the same. Opening at 9 seconds is in
    // time. Opening at 12 is not, but if the network shows it anyway, its reward at 15 is paid.
    struct { const char* name; AdFormat format; FakeNetwork::Manner manner; float seconds; const char* expected; } cases[] = {
        {"watched", Rewarded, {}, 5.2f, "earned well "},
        {"the reward comes before the end", Rewarded, {.earns = 3}, 4, "earned "},
        {"the reward is told after the end", Rewarded, {.earns = 5.5f}, 5.7f, "earned well "},
        {"the reward is told long after the end", Rewarded, {.earns = 12}, 12.1f, "badly earned "},
        {"closed early", Rewarded, {.earns = -1, .closes = 2}, 3.2f, "badly "},
        {"told twice", Rewarded, {.times = 2}, 6, "earned well "},
        {"never there", Rewarded, {.opens = -1, .earns = 1}, 10.2f, "badly "},
        {"there late", Rewarded, {.opens = 9, .earns = 14, .closes = 14}, 14.2f, "earned well "},
        {"there too late", Rewarded, {.opens = 12}, 10.2f, "badly "},
        {"there too late all the same", Rewarded, {.opens = 12, .earns = 15, .closes = 15, .obeys = false}, 15.2f, "badly earned "},
        {"fails", Rewarded, {.fails = true}, 1.2f, "badly "},
        {"a break", Interstitial, {}, 5.2f, "well "},
        {"a break that is never there", Interstitial, {.opens = -1}, 10.2f, "badly "},
    };
    for (auto& [name, format, manner, seconds, expected] : cases) {
        SCOPED_TRACE(name);
        waits = {};
        network.manners["a"] = manner;
        Start({{{format, "", "", 0, 2}, {"a"}}});
        Run(1);
        EXPECT_EQ(Show(format, seconds), expected);
        // Long enough for a late show to end and the next one to load. A unit that never opened is
        // left alone for longer, hence the 120 seconds.
        Run(manner.opens < 0 ? 120 : 20);
        EXPECT_FALSE(network.IsOpen());
        EXPECT_TRUE(ads->IsReady(format));
    }
}

// A mediation can do with these what it likes.
TEST_F(AdsTest, WhoeverFillsInTellsHowEachShowHasEnded) {
    // A show that opened tells of its opening, its closing and then its result. One that failed
    // has covered nothing, so it tells the result alone.
    struct { AdFormat format; FakeNetwork::Manner manner; const char* events; } cases[] = {
        {Interstitial, {}, "open closed well "}, {Interstitial, {.fails = true}, "badly "},
        {Rewarded, {}, "open closed well "}, {Rewarded, {.earns = -1}, "open closed badly "}, {Rewarded, {.fails = true}, "badly "}};
    for (auto& [format, manner, expected] : cases) {
        waits = {};
        network.manners["a"] = manner;
        Start({{Uncounted(format == Rewarded ? AdSources::backfillRewarded : AdSources::backfillInterstitial), {"a"}}});
        std::string events;
        ads->covering.Add([&](AdFormat, bool open) { events += open ? "open " : "closed "; });
        ads->ended.Add([&](AdFormat, bool well) { events += well ? "well " : "badly "; });
        // The backfill for rewards first asks after 18 seconds, so by now either format has
        // loaded.
        Run(19);
        // The view ends after 5 seconds; the rest is for the reward that may still come, without
        // which it ends badly.
        Show(format, 7);
        EXPECT_EQ(events, expected);
    }
}

TEST_F(AdsTest, ANetworkThatFallsSilentHoldsNobodyForLong) {
    rules.pause = [] { return 30; };
    Start({{AdSources::mediatedInterstitial, {"a"}}, {AdSources::backfillInterstitial, {"b"}}, {AdSources::mediatedRewarded, {"c"}}});
    Run(10);
    network.manners["a"].closes = -1;
    // It opens and never closes. After 599 seconds the caller still waits, and by 601 the game
    // goes on, as after a good view.
    EXPECT_EQ(Show(Interstitial, 599), "");                  // it may be a game to play
    Run(2);
    EXPECT_EQ(told, "well ");
    EXPECT_FALSE(ads->IsShowing());

    Run(30);
    // The network still says that it is open, since nothing has closed it.
    network.Close();
    // The caller is sent away after 10 seconds, yet it opens at 12 and closes at 15. The pause of
    // 30 seconds counts from there, not from the failure.
    network.manners["a"] = {.opens = 12, .closes = 15, .obeys = false};
    EXPECT_EQ(Show(Interstitial, 10.2f), "badly ");
    Run(5);
    EXPECT_FALSE(ads->IsReady(Interstitial));                // it came all the same, so the pause has begun
    Run(30);
    EXPECT_TRUE(ads->IsReady(Interstitial));

    // "a" fails to appear and is set aside, but "b" is ready at once: nothing was seen, so no
    // pause begins. After "b" has failed as well, none is left until they are tried again.
    for (const char* unit : {"a", "b"}) {                    // each is waited for once, not at every level's end
        network.manners[unit] = {.opens = -1};
        EXPECT_TRUE(ads->IsReady(Interstitial));
        EXPECT_EQ(Show(Interstitial, 10.2f), "badly ");
    }
    EXPECT_FALSE(ads->IsReady(Interstitial));
    EXPECT_TRUE(ads->IsReady(Rewarded));                     // the same network may do better there
    Run(120);
    EXPECT_TRUE(ads->IsReady(Interstitial));
}

TEST_F(AdsTest, OneThatComesTooLateIsKeptForTheNextTime) {
    network.manners["a"] = {.opens = 12};
    Start({{AdSources::mediatedRewarded, {"a"}}});
    bool isAwaited = false;
    ads->awaited.Add([&](bool now) { isAwaited = now; });
    Run(6);
    // From here on no new one can load, so if one is ready at the end, it is the one that was
    // kept.
    network.manners["a"].loads = false;
    EXPECT_EQ(Show(Rewarded, 9), "");
    EXPECT_TRUE(isAwaited);
    Run(2);
    EXPECT_EQ(told, "badly ");
    EXPECT_FALSE(isAwaited);
    EXPECT_FALSE(ads->IsReady(Rewarded));
    // At 12 seconds the network finds that the show is no longer wanted and leaves it unopened, so
    // it can be used again.
    Run(2);
    EXPECT_TRUE(ads->IsReady(Rewarded));
}

TEST_F(AdsTest, WhenOneSourceFailsTheNextIsAsked) {
    // The second unit has its turn only if the first didn't load or failed to open. A view that
    // the player has closed early is an answer, and no other follows it.
    struct { FakeNetwork::Manner first, second; const char* expected; } cases[] = {
        {{}, {.fails = true}, "earned well "},
        {{.earns = -1}, {}, "badly "},                       // closed early: that was the player
        {{.fails = true}, {}, "earned well "},
        {{.loads = false}, {}, "earned well "},
        {{.fails = true}, {.earns = -1}, "badly "},
        {{.fails = true}, {.loads = false}, "badly "},
    };
    for (auto& [first, second, expected] : cases) {
        waits = {};
        network.manners = {{"first", first}, {"second", second}};
        Start({{AdSources::mediatedRewarded, {"first"}}, {AdSources::backfillRewarded, {"second"}}});
        Run(19);
        // Time for a failure, a whole view of 5 seconds from the other source, and the wait for a
        // missing reward.
        EXPECT_EQ(Show(Rewarded, 7), expected);
    }
}

TEST_F(AdsTest, RulesAreAskedEachTime) {
    bool allowed = false;
    // Holds a reference, so that the changes of allowed below reach an Ads that is already
    // running.
    rules.mayLoad = [&](auto&) { return allowed; };
    rules.pause = [] { return 30; };
    Start({{AdSources::mediatedInterstitial, {"a"}}, {AdSources::mediatedBanner, {"b"}}, {AdSources::backfillBanner, {"c"}}});
    network.manners["b"].loads = false;
    Run(10);
    EXPECT_TRUE(network.asked.empty());
    allowed = true;
    Run(10);
    EXPECT_EQ(network.banner, "c");
    network.manners["b"].loads = true;
    Run(30);
    EXPECT_EQ(network.banner, "b");                          // the better one comes in its place

    EXPECT_EQ(Show(Interstitial, 5.1f), "well ");
    // The view closed after 5 seconds, and the pause of 30 ends at 35. This looks at 34.9 seconds,
    // the next check at 35.1.
    Run(29.8);
    EXPECT_FALSE(ads->IsReady(Interstitial));
    Run(0.2);
    EXPECT_TRUE(ads->IsReady(Interstitial));

    // Only the clock jumps and no waits run, so the old one is refused because of its age, before
    // another could load.
    clock.Pass(4 * 60 * 60);                                 // too old by now
    EXPECT_FALSE(ads->IsReady(Interstitial));
    Run(1);
    EXPECT_TRUE(ads->IsReady(Interstitial));
    allowed = false;
    // Takes the banner away at once, without waiting for a step.
    ads->UpdateBanner();
    EXPECT_EQ(network.banner, "");
    EXPECT_FALSE(ads->IsReady(Interstitial));
}

// One at the start of a day, and on a return that the game didn't cause.
TEST_F(AdsTest, ComingBackIsGreetedNowAndThen) {
    struct : Analytics {
        std::string events;
        void LogEvent(const std::string& name, const Parameters&) override { events += name + ' '; }
        void SetUserProperty(const std::string&, const std::string&) override {}
    } analytics;
    Preferences preferences{""};
    bool onStart = true;
    Start({{AdSources::appOpen, {"a"}}, {{Rewarded, "", "", 0, 2}, {"b"}}});
    // The start gap is in hours, the return gap and the short absence in seconds, as the steps
    // below show.
    AppOpenAds greeting(*ads, clock, preferences, analytics, {
        .onStart = [&] { return onStart; }, .onReturn = [] { return true; }, .startGap = [] { return 24; },
        .returnGap = [] { return 60; }, .shortAbsence = [] { return 2; }});
    const std::string start = "c_ad_openads_onstart_total c_ad_openads_impression_total ";
    const std::string comeBack = "c_ad_openads_onresume_total c_ad_openads_impression_total ";
    auto begin = [&] { greeting.SetAtStart(true); };
    // The waits stand still while the player is away; only the clock goes on.
    auto goFor = [&](double seconds) {
        greeting.PlayerLeft();
        clock.Pass(seconds);
        greeting.PlayerCameBack();
    };
    // The steps build on each other, so their order and times matter. After the first greeting 10
    // seconds pass, then 1 and 10 more: 21 in all, too soon for another. With 45, 1 and 10 on top
    // it is 77, more than the gap of 60. An absence of 1.9 seconds is too short, one of 2 counts.
    // The next morning is 23 hours and some minutes after the first start; one more hour makes it
    // a new day.
    struct { const char* name; Action happens; float then; std::string events; } steps[] = {
        {"switched off", [&] { onStart = false, begin(); }, 10, ""},
        {"the first start", [&] { onStart = true, begin(); }, 10, start},
        {"back within a minute", [&] { goFor(10); }, 45, ""},
        {"back later", [&] { goFor(10); }, 70, comeBack},
        {"back at once", [&] { goFor(1.9); }, 10, ""},
        {"back from a link", [&] { greeting.SetSafeExit(), goFor(10); }, 10, ""},
        {"the link counts once", [&] { goFor(2); }, 70, comeBack},
        {"from a reward's advertisement", [&] { ads->Show(Rewarded, [] {}, [](bool) {}), goFor(10); }, 100, ""},
        {"the next morning", [&] { clock.Pass(23 * 3600), begin(); }, 10, ""},
        {"with one that is too old", [&] { clock.Pass(3600), begin(); }, 10, start},         // the next one loads
        {"back from a banner", [&] { clock.Pass(100), network.clicked(Banner), goFor(10); }, 10, ""},
        {"a banner followed in vain", [&] { network.clicked(Banner), Run(5), goFor(10); }, 70, comeBack},
        {"loaded when the player is in a level", [&] {
            // The greeting is due, but nothing can load until the player has left the start. What
            // loads after that must not break into the level.
            clock.Pass(24 * 3600);
            network.manners["a"].loads = false;
            begin();
            Run(20);
            greeting.SetAtStart(false);
            network.manners["a"].loads = true;
        }, 70, ""},
    };
    for (auto& [name, happens, then, expected] : steps) {
        analytics.events.clear();
        Run(1);
        happens();
        Run(then);
        EXPECT_EQ(analytics.events, expected) << name;
    }
}

// Each place gets its bid or learns why there is none, and loads meanwhile.
TEST_F(AdsTest, BidsAreHandedToTheMediation) {
    struct { Manner manner; float seconds; const char* expected; } cases[] = {
        {Manner::Well, 2, "a amazon_ad_response=rewarded: 0.01 USD\n"},
        {Manner::Twice, 2, "a amazon_ad_response=rewarded: 0.01 USD\n"},
        {Manner::Late, 10, ""},                              // it has only just started
        {Manner::Late, 16, "a amazon_ad_response=rewarded: 0.01 USD\n"},
        {Manner::Wrong, 2, "a amazon_ad_error=nobody bids\n"},
        {Manner::Silent, 100, ""}};
    for (auto& [manner, seconds, expected] : cases) {
        StandIns standIns(waits);
        standIns.manners["bids"] = manner;
        LocalAdBids bids(standIns);
        AdBidding bidding(bids, network, waits);
        network.extras.clear();
        Start({{AdSources::mediatedRewarded, {"a"}}});
        bidding.Start("zindle", {{{Rewarded, "a"}, "rewarded"}});
        Run(seconds);
        EXPECT_EQ(network.extras, expected) << int(manner);
        // The unit is first asked for after 5 seconds, whatever the bids do, so even a silent
        // bidder doesn't hold up the loading.
        EXPECT_EQ(ads->IsReady(Rewarded), seconds > 5);
        waits = {};
    }
}

TEST(AdBlocksTest, TheOperatorSwitchesDevicesOff) {
    // Networks and formats are found in any case of letters, models only as they are written. An
    // entry with null blocks nothing, and unknown entries do no harm.
    const char* const byModel = R"({"Admob": {"banner": "Fox 1 , Owl 2", "inter": null}, "amazonAPS": {"ALL": "Owl 2"}, "new": {"x": "y"}, "version": 3})";
    // Both ends of a range belong to it: 1024 is blocked and 1025 isn't. Ranges that can't be read
    // block nothing, so 6000 and 24100 pass. "rewarded_2" is for index 2 alone: 2048 is blocked
    // there and not at index 1.
    const char* const byMemory = R"({"admob": {"all": ["0-1024", "5000-", "a-b", "1-2-3", "-5-30000", "20000-99999999999"], "rewarded": {"all": [" 1025 - 1500"], "rewarded_2": ["0-2048"]}}})";
    struct { const char *models, *memory; DeviceKind device; const char *network, *format; int index; bool blocked; } cases[] = {
        {byModel, "", {"Fox 1"}, "admob", "banner", 0, true},
        {byModel, "", {"Owl 2"}, "admob", "banner", 0, true},
        {byModel, "", {"owl 2"}, "admob", "banner", 0, false},
        {byModel, "", {"Owl 2"}, "admob", "inter", 0, false},
        {byModel, "", {"Owl 2"}, "amazonaps", "inter", 0, true},
        {"", byMemory, {"", 1024}, "admob", "inter", 0, true},
        {"", byMemory, {"", 1025}, "admob", "inter", 0, false},
        {"", byMemory, {"", 1500}, "admob", "rewarded", 0, true},
        {"", byMemory, {"", 2048}, "admob", "rewarded", 1, false},
        {"", byMemory, {"", 2048}, "admob", "rewarded", 2, true},
        {"", byMemory, {"", 2049}, "admob", "rewarded", 2, false},
        {"", byMemory, {"", 6000}, "admob", "banner", 0, false},
        {"", byMemory, {"", 24100}, "admob", "banner", 0, false},
    };
    for (auto& [modelText, memoryText, device, network, format, index, blocked] : cases) {
        BlockedModels models;
        BlockedMemory memory;
        ReadBlockedModels(modelText, models);
        ReadBlockedMemory(memoryText, memory);
        EXPECT_EQ(IsBlocked(device, models, memory, network, format, index), blocked)
            << device.model << device.megabytes << network << format << index;
    }
    BlockedModels models;
    // Broken JSON, a list in place of the object, and a list in place of the text with the names
    // are each refused.
    for (const char* text : {"[", "[]", R"({"admob": {"all": ["Fox 1"]}})"}) EXPECT_ANY_THROW(ReadBlockedModels(text, models)) << text;
}
