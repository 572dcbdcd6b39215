#include "engine/base/ErrorEar.h"
#include "engine/base/Preferences.h"
#include "sdk/Sdk.h"
#include "tests/FakeClock.h"

#include <algorithm>
#include <gtest/gtest.h>

// Knows more of the law than what the player has answered, as real ones do.
struct LearnedConsent : LocalConsent {
    using LocalConsent::LocalConsent;
    Status GetStatus() const override { return status.value_or(LocalConsent::GetStatus()); }
    Status GetPrivacyOptions() const override { return privacyOptions; }
    std::optional<Status> status;
    Status privacyOptions = Status::NotRequired;
};

// All shared services with their stand-ins, but without a game.
class SdkTest : public testing::Test {
protected:
    SdkTest() {
        // The form never closes by itself. Its callback is kept until Answer calls it, so a test
        // decides how long the player thinks, even for ever.
        consent.showForm = [this](auto, auto answered) {
            calls["forms"]++;
            answer = std::move(answered);
        };
        sdk.startAds = [this] { calls["ads"]++; };
        sdk.startBackend = [this] { calls["backend"]++; };
        sdk.startUp.finished.Add([this] { calls["finished"]++; });
        tellTale.told.Add([this](const std::string& line) { told.push_back(line); });
    }
    // Moves the time in frames of 0.1 s. The clock goes first, so that whatever Step wakes already
    // reads the new time, and both must move by the same amount. Each subtraction from the float
    // is rounded, so a long run may end some frames off and no test should hang on its last frame.
    void Run(float seconds) {
        for (constexpr float frame = 0.1f; seconds > 0; seconds -= frame) {
            clock.now += std::chrono::milliseconds(100);
            waits.Step(frame);
        }
    }
    // Empties answer before it calls the old one: a form that opens during the call can then store
    // its own callback without losing it. With no form open the empty function throws
    // std::bad_function_call.
    void Answer(bool play, bool ads) { std::exchange(answer, {})({play, ads}); }
    long Told(const std::string& begin) const {
        return std::ranges::count_if(told, [&](const std::string& line) { return line.starts_with(begin); });
    }
    std::string Failed() const {
        std::string failed;
        for (const StartResult& result : sdk.startUp.Results())
            if (result.state == StartResult::Failed) failed += result.id;
        return failed;
    }

    // Members are built from top to bottom, so whatever a later one is given must stand above it:
    // waits before standIns, standIns and tellTale before the services, and sdk after all of them.
    FakeClock clock;
    Waits waits;
    Preferences preferences{""};
    StandIns standIns{waits};
    TellTale tellTale{clock, ""};
    LocalRemoteConfig remoteConfig{standIns, ""};
    LocalAnalytics analytics{standIns, tellTale};
    LocalAttribution attribution{standIns, tellTale};
    LearnedConsent consent{standIns, preferences};
    LocalSocial social{standIns, tellTale};
    SharedValues values;
    Sdk sdk{clock, waits, preferences, values, {remoteConfig, analytics, attribution, consent, social}};

    std::function<void(LocalConsent::Choice)> answer;
    std::map<std::string, int> calls;
    std::vector<std::string> told;
};

struct Trouble {
    const char* service;
    Manner manner;
    const char* failed;
};
class TroubleTest : public SdkTest, public testing::WithParamInterface<Trouble> {};

TEST_P(TroubleTest, StopsNoOtherService) {
    auto& [service, manner, failed] = GetParam();
    preferences.Set("IABTCF_gdprApplies", 0);
    // A name without an entry in manners stands for one of the two start functions, which then
    // throws instead of counting. The name is a char pointer, so it is compared as a std::string
    // and not by address.
    if (standIns.manners.contains(service)) standIns.manners[service] = manner;
    else (service == std::string("our servers") ? sdk.startBackend : sdk.startAds) = [] { throw std::runtime_error("not today"); };
    ErrorEar errors;
    sdk.Start();
    Run(70);
    EXPECT_EQ(calls["finished"], 1);
    EXPECT_EQ(Failed(), failed);
    // true counts as 1, so this catches a second start as well as a missing one.
    EXPECT_EQ(calls["ads"], service != std::string("mediation"));
    EXPECT_EQ(calls["backend"], service != std::string("our servers"));
    bool heard = manner != Manner::Silent && manner != Manner::Wrong;
    // Of all these troubles only missing remote values are reported as an error; a start function
    // that throws shows in Failed() and leaves this empty.
    EXPECT_EQ(errors.Take().empty(), service != std::string("remote-values") || heard);
    EXPECT_EQ(Told("the social network knows"), service != std::string("social") || heard);
    EXPECT_EQ(Told("c_adj_first_delay_cmp"), service != std::string("analytics") || heard);
    EXPECT_EQ(Told("c_adj_attr_changed_first"), service == std::string("attribution") && manner == Manner::Twice);
}

// Each row runs in a fresh fixture. Trouble with consent or remote values never makes a failed
// step; for analytics, attribution and social, Wrong and Silent do, while Late and Twice are
// forgiven.
INSTANTIATE_TEST_SUITE_P(SdkTest, TroubleTest, testing::Values(
    Trouble{"analytics", Manner::Late, ""}, Trouble{"analytics", Manner::Wrong, "Firebase"},
    Trouble{"analytics", Manner::Silent, "Firebase"}, Trouble{"analytics", Manner::Twice, ""},
    Trouble{"attribution", Manner::Late, ""}, Trouble{"attribution", Manner::Wrong, "AdjustPart1"},
    Trouble{"attribution", Manner::Silent, "AdjustPart1"}, Trouble{"attribution", Manner::Twice, ""},
    Trouble{"consent", Manner::Late, ""}, Trouble{"consent", Manner::Wrong, ""},
    Trouble{"consent", Manner::Silent, ""}, Trouble{"consent", Manner::Twice, ""},
    Trouble{"remote-values", Manner::Late, ""}, Trouble{"remote-values", Manner::Wrong, ""},
    Trouble{"remote-values", Manner::Silent, ""}, Trouble{"remote-values", Manner::Twice, ""},
    Trouble{"social", Manner::Late, ""}, Trouble{"social", Manner::Wrong, "Facebook"},
    Trouble{"social", Manner::Silent, "Facebook"}, Trouble{"social", Manner::Twice, ""},
    Trouble{"our servers", Manner::Wrong, "KorvoApi"}, Trouble{"mediation", Manner::Wrong, "AdManager"}));

TEST_F(SdkTest, NothingIsToldBeforeTheAnswer) {
    sdk.Start();
    Run(200);
    analytics.LogEvent("c_start_level", {});
    std::vector<std::string> nothing = {"partners may learn of the player: false, eea=true ad_personalization=false ad_user_data=false", "a session has begun"};
    EXPECT_EQ(told, nothing);
    EXPECT_EQ(calls["ads"] + calls["backend"] + calls["finished"], 0);
    Answer(false, false);
    Run(20);
    EXPECT_EQ(calls["ads"] + calls["backend"] + calls["finished"], 3);
    analytics.LogEvent("c_start_level", {});
    EXPECT_EQ(Told("c_") + Told("the player has") + Told("the social"), 0);
}

// The status stays Required through the first round, so closing the form makes the answer known
// but gives cannot_request_ads and no advertisements. The form comes back within the next 35
// seconds; now the status is cleared, the player's own answer decides, and the outcome is
// retry_consent_gathered.
TEST_F(SdkTest, AdvertisementsWaitForTheAnswerAndNotOnlyForTheLaw) {
    preferences.Set("IABTCF_gdprApplies", 1);
    consent.status = ConsentService::Status::Required;
    std::string outcomes;
    sdk.consentFlow.asked.Add([&](auto& result) { outcomes += result.outcome + ' '; });
    sdk.Start();
    for (bool answers : {false, true}) {         // at first she only closes the form
        Run(35);
        EXPECT_EQ(calls["ads"], 0);
        // Has to come before Answer: the flow judges the status during that call, as no time
        // passes before the checks below.
        if (answers) consent.status.reset();
        Answer(false, false);
        EXPECT_TRUE(sdk.consent.IsKnown());
    }
    EXPECT_EQ(calls["ads"], 1);
    EXPECT_EQ(outcomes, "cannot_request_ads retry_consent_gathered ");
}

TEST_F(SdkTest, AnotherAnswerIsOfferedWhereTheLawWantsIt) {
    using enum ConsentService::Status;
    struct { ConsentService::Status status, privacyOptions; bool canChange; } cases[] = {
        {Required, NotRequired, false}, {Obtained, NotRequired, true}, {NotRequired, NotRequired, false}, {NotRequired, Required, true}};
    for (auto& [status, privacyOptions, canChange] : cases) {
        consent.status = status;
        consent.privacyOptions = privacyOptions;
        EXPECT_EQ(sdk.consentFlow.CanChange(), canChange) << int(status);
    }
}

// A start that takes longer than anybody waits for it is one all the same.
TEST_F(SdkTest, WhoStartsLateIsThereAfterAll) {
    preferences.Set("IABTCF_gdprApplies", 0);
    for (const char* service : {"analytics", "social", "attribution"}) standIns.manners[service] = Manner::Late;
    // Makes the late answers come after the start has given up, so all three services are listed
    // as failed, yet early enough for the 100 seconds below. What follows a start must still be
    // told, once.
    standIns.late = 35;
    sdk.Start();
    Run(100);
    EXPECT_EQ(calls["finished"], 1);
    EXPECT_EQ(Failed(), "AdjustPart1FirebaseFacebook");
    EXPECT_EQ(Told("the social network knows"), 1);
    EXPECT_EQ(Told("the social network may collect data: true"), 1);
    EXPECT_EQ(Told("c_adj_first_delay_cmp"), 1);
}

TEST_F(SdkTest, AnotherAnswerStartsNothingTwice) {
    int starts = 0;
    sdk.serviceStarted.Add([&](const std::string& service, const std::string&) { starts += service == "facebook"; });
    standIns.manners["social"] = Manner::Late;
    sdk.Start();
    // Answers twice while the social service is still starting, since it is late and a round lasts
    // one second. The last Change leaves a form without an answer, which must start nothing
    // either.
    for (bool ads : {true, false}) {
        Run(1);
        Answer(true, ads);
        sdk.consentFlow.Change();
    }
    Run(20);
    EXPECT_EQ(starts, 1);
}

TEST_F(SdkTest, FriendsHearOnlyWhatSheAllows) {
    auto change = [this](bool play) {
        sdk.consentFlow.Change();
        Run(1);
        Answer(play, play);
    };
    standIns.manners["social"] = Manner::Late;
    sdk.Start();
    Run(1);
    Answer(true, true);
    Run(1);
    change(false);                               // before it has started
    Run(20);
    // The yes was taken back while the service was still starting, so it must come up with the
    // refusal and not learn of the player.
    EXPECT_EQ(Told("the social network knows"), 0);
    EXPECT_EQ(Told("the social network may collect data: false"), 1);
    change(true);
    sdk.TellFriends("first");
    change(false);
    sdk.TellFriends("second");
    EXPECT_EQ(Told("the social network knows"), 1);
    EXPECT_EQ(Told("the social network learns of first"), 1);
    EXPECT_EQ(Told("the social network learns of second"), 0);
}

TEST_F(SdkTest, SupportReadsHowARunHasBegun) {
    testing::internal::CaptureStderr();
    preferences.Set("com.korvogdpr.doNotSell", 1);
    standIns.manners["remote-values"] = Manner::Silent;
    sdk.session = "gameId=7";
    sdk.Start();
    Run(10);
    Answer(true, false);
    std::string log = testing::internal::GetCapturedStderr();
    // Looks for each line anywhere in the log, so others may stand between. Answer(true, false)
    // shows as analytics=True with adStorage=False. The duration can be compared exactly because
    // just Run moves the clock, by 100 ms a frame: 9900 is 99 frames.
    for (const char* line : {
        "Session: gameId=7 debugGeography=Disabled testDeviceIds=0 storedConsent=none doNotSellSaved=True cleanStart=False attBefore=n/a\n",
        "Remote Config did not arrive within 5000ms. Continuing with default values.\n",
        "Consent state: known=True gdprApplies=True purposes=10000001110 google=False applovin=False analytics=True adStorage=False "
            "adUserData=False adPersonalization=False usOptOut=n/a\n",
        "Consent flow: outcome=consent_gathered ump=Obtained privacyOptions=NotRequired canRequestAds=True durationMs=9900\n"}) EXPECT_NE(log.find(line), log.npos) << line << log;
}

// What happened before is told as soon as it may be.
TEST_F(SdkTest, AnAnswerAfterAWhileReachesAll) {
    standIns.manners["consent"] = Manner::Twice;
    sdk.Start();
    Run(100);
    Answer(true, true);
    Run(20);
    EXPECT_EQ(calls["forms"], 1);
    // With 100 seconds gone before the answer, the first delay has ended in the fallback; the late
    // answer must not add the other event.
    EXPECT_EQ(Told("c_adj_first_delay_fallback"), 1);
    EXPECT_EQ(Told("c_adj_first_delay_cmp"), 0);
    EXPECT_EQ(Told("c_adj_attribution_received"), 1);
    EXPECT_EQ(Told("partners may learn of the player: true"), 1);
}

TEST_F(SdkTest, AnotherAnswerReachesEachServiceOnce) {
    sdk.Start();
    Run(1);
    Answer(true, true);
    Run(20);
    std::vector<std::string> first = told;
    EXPECT_EQ(Told("c_adj_Organic"), 1);
    std::string origin = *std::ranges::find_if(told, [](const std::string& line) { return line.starts_with("user_network trackerToken"); });
    EXPECT_NE(origin.find(" adid=" + preferences.Text("AnalyticsAdId")), origin.npos) << origin;
    EXPECT_EQ(origin.find(sdk.origin.DeviceId()), origin.npos);          // that one opens her account

    told.clear();
    sdk.consentFlow.Change();
    Run(1);
    Answer(false, false);
    Run(20);
    // Compared as a whole and in order, so a repeated line, a new session or another start event
    // would make the lists differ.
    std::vector<std::string> refused = {
        "analytics may store: events false, advertisements false, data for them false, whom they suit false",
        "partners may learn of the player: false, eea=true ad_personalization=false ad_user_data=false",
        "the social network may collect data: false", "the social network may not sell them: false"};
    EXPECT_EQ(told, refused);
}

TEST_F(SdkTest, APlayerWhoCouldNotBeAskedIsAskedAgain) {
    bool isOnline = false;
    sdk.consentFlow.isOnline = [&] { return isOnline; };
    standIns.manners["consent"] = Manner::Wrong;
    sdk.Start();
    Run(20);
    EXPECT_EQ(calls["finished"], 1);
    EXPECT_EQ(calls["ads"], 0);
    standIns.manners["consent"] = Manner::Well;
    Run(1000);                                   // on a long flight
    EXPECT_FALSE(answer);
    isOnline = true;
    Run(35);
    ASSERT_TRUE(answer);
    Answer(true, false);
    EXPECT_EQ(calls["ads"], 1);
}

TEST_F(SdkTest, TheOriginIsAskedFourTimes) {
    preferences.Set("IABTCF_gdprApplies", 0);
    std::string reported;
    sdk.serviceStarted.Add([&](const std::string& service, const std::string& problem) {
        if (service == "adjust") reported += problem + '\n';
    });
    sdk.Start();
    Run(1);
    standIns.manners["attribution"] = Manner::Silent;
    Run(200);
    EXPECT_EQ(Told("c_adj_attribution_timeout"), 1);
    // Too late: three questions have timed out and the fourth waits without a limit. It was put to
    // a silent service, so the origin stays unknown although a new question would be answered.
    standIns.manners["attribution"] = Manner::Well;
    Run(1000);
    EXPECT_EQ(Told("c_adj_attribution_received"), 0);            // the last one still waits
    EXPECT_EQ(sdk.origin.NetworkInfo(), "KorvoUnknownNetwork");
    EXPECT_EQ(reported, "Attribution is null after 3 GetAttributionWithTimeout attempts, waiting without timeout\n");
}
