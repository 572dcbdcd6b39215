#include "backend/Backend.h"
#include "backend/BackendServices.h"
#include "backend/StandIn.h"
#include "engine/base/Files.h"
#include "engine/scene/Script.h"
#include "game/GameManager.h"
#include "game/core/Outside.h"
#include "sdk/Qa.h"
#include "sdk/ads/Ads.h"
#include "tests/TestFolder.h"
#include "tests/TestGame.h"

#include <gtest/gtest.h>
#include <sstream>

// A game whose servers are there, and a tester who can read along.
class QaTest : public testing::Test {
protected:
    // Returns once the player is signed in. All games of a test share one home, so a pairing made
    // in one run is still there in the next.
    std::unique_ptr<TestGame> Start() {
        std::filesystem::create_directories(folder / "home");
        auto game = std::make_unique<TestGame>("", folder / "home", servers.Address());
        EXPECT_TRUE(game->Until([&] { return game->app.backend.IsAuthenticated(); }));
        return game;
    }
    // Being paired isn't enough for lines to be sent: they wait for a session as well, as
    // ManyLinesWaitForASession shows. So this waits for both.
    static void Pair(TestGame& game) {
        game.app.qa.Pair("123456", "my phone");
        EXPECT_TRUE(game.Until([&] { return game.app.qa.IsOn() && game.app.backendServices.HasSession(); }));
    }
    std::unique_ptr<TestGame> StartPaired() {
        auto game = Start();
        Pair(*game);
        return game;
    }
    static void Play(TestGame& game) {
        game.app.game.OpenLevel(1);
        game.Run(1);
        game.Tap("answer");
        game.Run(5);
    }

    // What our servers have got for the tester, in the order in which it came.
    std::vector<Json> Read(const std::string& path) const {
        std::vector<Json> all;
        std::istringstream reports(ReadFile(folder / "servers/reports.txt"));
        // A report is a line with the path, a space and JSON. Where the text ends without a line
        // break, getline sets eof, and that line is left for a later call, which reads the whole
        // file again, instead of being parsed half written.
        for (std::string line; std::getline(reports, line) && !reports.eof();)           // the last may not be whole yet
            if (size_t at = line.find(path + ' '); at != line.npos) all.push_back(Json::parse(line.substr(at + path.size() + 1)));
        return all;
    }
    // One report of this path carries a list of lines. They are joined here, so the tests needn't
    // care how the lines were divided among requests.
    std::vector<Json> Lines() const {
        std::vector<Json> all;
        for (Json& lines : Read("/v1/qa/logs")) all.insert(all.end(), lines.begin(), lines.end());
        return all;
    }
    std::string Events() const {
        std::string events;
        for (Json& line : Lines()) events += line["eventName"].get<std::string>() + ' ' + line["message"].get<std::string>() + '\n';
        return events;
    }
    // Counts requests that contain the text anywhere: "/v1/qa/" takes in all that concerns
    // testers, "POST /v1/qa/pairing" just one method of one path.
    long Asked(const std::string& path) const {
        return std::ranges::count_if(servers.Heard(), [&](const std::string& request) { return request.find(path) != request.npos; });
    }

    // The order matters: the servers are given a path inside this folder, so it has to be made
    // before them and go after them.
    const TestFolder folder;
    StandIn servers{folder / "servers"};
};

static const std::string pairedKey = "com.korvo.qaTestLogsEnabled";

TEST_F(QaTest, NobodyReadsAlongUninvited) {
    // The second run starts with what the first has left in the home folder, and must be as
    // silent.
    for (int run = 0; run < 2; run++) {
        auto game = Start();
        LogError("a fault that testers would like to know");
        Play(*game);
        // Longer than the 61 seconds after which the paired game in the next test is expected to
        // have sent a heartbeat.
        game->Run(70);
        game->app.qa.CheckPairing();
        game->Run(1);
        EXPECT_FALSE(game->app.preferences.Has(pairedKey));
        EXPECT_FALSE(game->Seen("sign"));
        EXPECT_EQ(Asked("/v1/qa/"), 0);
    }
    auto game = Start();
    game->app.qa.Pair("654321", "my phone");
    // The request has been heard at this point, but the refusal may still be on its way, hence the
    // further 5 seconds before the game is looked at.
    EXPECT_TRUE(game->Until([&] { return Asked("POST /v1/qa/pairing") == 1; }));
    game->Run(5);
    EXPECT_FALSE(game->app.preferences.Has(pairedKey) || game->app.qa.IsOn());
}

TEST_F(QaTest, ATesterReadsUntilThePairingEnds) {
    auto game = Start();
    game->app.outside.left();                    // nobody reads that yet, so nobody reads how long it was
    Pair(*game);
    // This return must not become a line, because the leaving before it wasn't read. The count of
    // APP_RESUMED below would show it beside the one after 90 seconds.
    game->app.outside.cameBack();
    game->Run(1);
    EXPECT_TRUE(game->Seen("sign"));
    ReplaceFile(folder / "home/remote.json", R"({"test_int": 5})");          // the game still asks for new values
    // The same error twice in a row has to arrive as one line.
    LogError("a fault");
    LogError("a fault");
    Play(*game);
    game->app.outside.left();
    game->clock.Pass(90);
    game->app.outside.cameBack();
    game->Run(61);
    for (const char* expected : {"ERROR_LOG a fault\n", "ANALYTICS_EVENT c_start_level", "APP_PAUSED", "APP_RESUMED App resumed after 90s\n", "HEARTBEAT fps=60 "})
        EXPECT_TRUE(game->Until([&] { return Events().find(expected) != std::string::npos; })) << expected << Events();
    std::string events = Events();
    // All of these were found above, so an equal first and last position means that the text is
    // there exactly once.
    for (const char* once : {"a fault", "APP_RESUMED"}) EXPECT_EQ(events.find(once), events.rfind(once));

    // The next run is read from its first moment on.
    game.reset();
    // The reports of the first run stay in the file. The search below skips that many lines, so a
    // line from the first run can't pass for one of the second.
    size_t before = Lines().size();
    game = Start();
    Json first;
    EXPECT_TRUE(game->Until([&] {
        std::vector<Json> lines = Lines();
        auto found = std::find_if(lines.begin() + long(before), lines.end(), [](Json& line) { return line["message"] == "adjust init succeeded"; });
        return found != lines.end() && (first = *found, true);
    }));
    EXPECT_EQ(first["deviceAlias"], "my phone");
    EXPECT_TRUE(game->Until([&] { return !Read("/v1/qa/remote-config").empty(); }));
    // The first report to arrive shows both sides of a fetch: test_int is -1 before it and 5 after
    // it, the value put into remote.json above.
    Json values = Read("/v1/qa/remote-config")[0];
    EXPECT_EQ(values["fetchId"], "0");
    EXPECT_EQ(values["afterFetch"]["rewarded_multiplier_values_android"], "[20,25,30,40]");
    EXPECT_EQ(values["beforeFetch"]["test_int"], -1);
    EXPECT_EQ(values["afterFetch"]["test_int"], 5);

    // With the logs refused and the pairing unknown to the servers, the lines from the next Play
    // must lead the game to end the pairing itself: the key and the sign go, and another Play
    // causes no request at all.
    servers.Obey("/v1/qa/logs 403");
    servers.Obey("/v1/qa/pairing 404");
    Play(*game);
    EXPECT_TRUE(game->Until([&] { return !game->app.qa.IsOn(); }));
    game->Run(1);
    EXPECT_FALSE(game->app.preferences.Has(pairedKey) || game->Seen("sign"));
    long asked = Asked("/v1/qa/");
    Play(*game);
    EXPECT_EQ(Asked("/v1/qa/"), asked);
}

TEST_F(QaTest, OnlyAClearNoEndsAPairing) {
    auto game = Start();
    // The orders in this test name the method, so that making a pairing and asking about it, which
    // share a path, can be answered differently.
    servers.Obey("POST/v1/qa/pairing brief");
    Pair(*game);
    std::string said;
    // Keeps the latest line alone, so that each wait below is ended by a new message and not by
    // one from the round before.
    game->app.qa.said.Add([&](const std::string& line) { said = line; });
    for (const char* order : {"empty", "says null", "204", "503", "says <html>"}) {
        SCOPED_TRACE(order);
        servers.Obey(std::string("GET/v1/qa/pairing ") + order);
        game->app.qa.CheckPairing();
        EXPECT_TRUE(game->Until([&] { return said.find("failed, retrying in 10s") != said.npos; })) << said;
        EXPECT_TRUE(game->app.qa.IsOn());
        // CheckPairing isn't called again: the game has to come back by itself after the 10
        // seconds it has announced, and find the pairing intact.
        servers.Obey("GET/v1/qa/pairing well");
        EXPECT_TRUE(game->Until([&] { return said.find("paired=True") != said.npos; })) << said;
    }
    game.reset();
    // Without a readable id the servers couldn't be asked about this device in a way that means
    // anything. The next run must stay paired and not ask, rather than take an unknown device for
    // a no.
    ReplaceFile(folder / "home/user.dat", "{");              // it had the device's id
    long asked = Asked("GET /v1/qa/pairing");
    game = Start();
    game->Run(15);
    EXPECT_TRUE(game->app.qa.IsOn());
    EXPECT_EQ(Asked("GET /v1/qa/pairing"), asked);
}

// Each line comes, whatever the servers do meanwhile, and none twice.
TEST_F(QaTest, LinesWaitForTheServers) {
    auto game = StartPaired();
    game->Run(2);
    for (const char* trouble : {"503", "brief", "late 0.3"}) {
        SCOPED_TRACE(trouble);
        // Counted before the line is added, so the wait below ends after at least one request made
        // under the trouble. The servers recover after that, and the line has to arrive without
        // being added again.
        long asked = Asked("/v1/qa/logs");
        servers.Obey(std::string("/v1/qa/logs ") + trouble);
        game->app.qa.Add({"TEST_LOG", "SDK", "info", trouble});
        EXPECT_TRUE(game->Until([&] { return Asked("/v1/qa/logs") > asked; }));
        servers.Obey("/v1/qa/logs well");
        EXPECT_TRUE(game->Until([&] { return Events().find(std::string("TEST_LOG ") + trouble) != std::string::npos; }));
    }
    // The insertion fails for an id that is there already, so a line that was sent again and kept
    // twice would be noticed.
    std::set<std::string> ids;
    for (Json& line : Lines()) EXPECT_TRUE(ids.insert(line["id"]).second) << line;
}

TEST_F(QaTest, ManyLinesWaitForASession) {
    servers.Obey("/v1/eventlog/session 500");
    auto game = Start();
    game->app.qa.Pair("123456", "my phone");
    EXPECT_TRUE(game->Until([&] { return game->app.qa.IsOn(); }));
    // More than the test wants back: it asks for at least 2000 lines once there is a session, and
    // for no more than 100 in a request, which makes 20 requests or more.
    for (int i = 0; i < 2500; i++) game->app.qa.Add({"TEST_LOG", "SDK", "info", std::to_string(i)});
    game->Run(5);
    EXPECT_EQ(Asked("/v1/qa/logs"), 0);
    servers.Obey("/v1/eventlog/session well");
    EXPECT_TRUE(game->Until([&] { return Lines().size() >= 2000; }));
    for (Json& lines : Read("/v1/qa/logs")) EXPECT_LE(lines.size(), 100u);
}

// Whoever has one of them is the player.
TEST_F(QaTest, TheLogTellsNoSecrets) {
    // Begins before the game does, so that signing in and pairing are searched for secrets too.
    testing::internal::CaptureStderr();
    auto game = StartPaired();
    std::string copied;
    game->app.outside.copy = [&](const std::string& text) { copied = text; };
    for (const char* page : {"GameDebugOptions", "KorvoDebugOptions", "CashLinkDebugOptions", "QaPairingDebugOptions"}) {
        Scene& scene = game->app.OpenPopup(page);
        game->Run(1);
        for (Node* entry : scene.root.Get<Script>()->Named("entry")) {
            // An entry may close its own page when clicked, and the others aren't to be touched
            // after that.
            if (!game->app.layers.IsOpen(scene)) break;
            if (entry->IsShown()) entry->Need<Button>().clicked();
            // Gives what the click has begun time to end and to write its log lines.
            game->Run(7);
        }
    }
    std::string log = testing::internal::GetCapturedStderr();
    const Account& account = game->app.backend.GetAccount();
    std::string device = TextOf(account.user["deviceId"]);
    // The player may copy the device's id on request; it must be missing from the log all the
    // same, like the two tokens. The line about unpairing shows that the clicks have come as far
    // as ending the pairing.
    EXPECT_NE(copied.find(device), copied.npos);
    for (const std::string& secret : {device, account.accessToken, account.refreshToken}) EXPECT_EQ(log.find(secret), log.npos) << log;
    EXPECT_NE(log.find("[DevConsole] Unpaired."), log.npos) << log;
    EXPECT_EQ(log.find(" failed"), log.npos) << log;
}

TEST(QaMessageTest, TestersReadWhatTheyKnow) {
    using namespace AdSources;
    // The position of a unit among several gives its level: "b" is the second of three and is told
    // as "medium". A supply with a single unit gets no level. The 2 comes back as adIndex when an
    // advertisement is blocked.
    const AdSupply dear{waterfall, {"a", "b", "c"}}, spare{backfillRewarded, {"d"}, 2};
    struct { QaMessage message; const char* expected; } cases[] = {
        {QaMessages::ServiceStarted("facebook", "it has failed"),
         R"(SDK_INIT SDK error: facebook init failed: it has failed {"sdk":"facebook","success":"false","errorMessage":"it has failed"})"},
        {QaMessages::StepEnded({"CmpAtt", StartResult::Completed, 0, 1.25}),
         R"(STARTUP_STEP startup info: CmpAtt completed in 1250ms {"step":"CmpAtt","state":"Completed","durationMs":1250,"errorMessage":null})"},
        {QaMessages::Consented({"form_error", "no form", 2, ConsentService::Status::Required}, false),
         R"(CONSENT_RESULT consent warning: Consent flow form_error: ump=Required gdpr=None canRequestAds=False error=no form )"
         R"({"outcome":"form_error","umpStatus":"Required","gdprType":"None","canRequestAds":false,"durationMs":2000,"errorMessage":"no form"})"},
        {QaMessages::EventLogged("c_start", {{"level", "0007"}, {"bulb", int64_t(50)}}, false),
         R"(ANALYTICS_EVENT analytics warning: c_start {"level":"0007","bulb":50,"firebaseReady":false})"},
        {QaMessages::AdTold({"LOADED", dear, "b", 0.5, {}, {.well = true, .payer = "A", .placement = "Home"}}),
         R"(AD_LOADED ads info: max interstitial loaded from A {"interstitialLevel":"medium"} )"
         R"({"type":"LOADED","mediation":"max","adType":"interstitial","adUnit":"b","latencyMs":500,"network":"A","placement":"Home"})"},
        {QaMessages::AdTold({"LOAD_FAILED", spare, "d", 0.5, {}, {.well = false, .errorCode = "3", .errorMessage = "no fill"}}),
         R"(AD_LOAD_FAILED ads warning: admob-backfill rewarded load_failed: no fill {} )"
         R"({"type":"LOAD_FAILED","mediation":"admob-backfill","adType":"rewarded","adUnit":"d","errorCode":"3","errorMessage":"no fill"})"},
        {QaMessages::AdTold({"REVENUE", spare, "d", 0, {{AdFormat::Rewarded, "d"}, 0.0015, "EUR", "A"}}),
         R"(AD_REVENUE ads info: admob-backfill rewarded revenue 0.0015 EUR from A {"revenuePrecision":"Estimated"} )"
         R"({"type":"REVENUE","mediation":"admob-backfill","adType":"rewarded","adUnit":"d","network":"A","revenue":0.0015,"currency":"EUR"})"},
        {QaMessages::AdBlocked(spare, "rewarded", {"Fox", 900}, true, true),
         R"(AD_BLOCKED adblock warning: admob rewarded blocked on this device (device_model+ram): model=Fox ram=900MB )"
         R"({"network":"admob","adType":"rewarded","adIndex":2,"reason":"device_model+ram","deviceModel":"Fox","ramMb":900})"},
    };
    for (auto& [message, expected] : cases) {
        // Puts the whole message into one text, so a missing, additional or reordered field fails
        // the comparison. Times go in as seconds and come out as milliseconds, 1.25 as 1250. The
        // part about the advertisement follows where there is one.
        std::string text = fmt::format("{} {} {}: {} {}", message.event, message.category, message.severity, message.description, message.details.dump());
        EXPECT_EQ(message.ad.is_null() ? text : text + ' ' + message.ad.dump(), expected);
    }
}

TEST(QaMessageTest, IdsSortByTime) {
    WallTime epoch{};
    EXPECT_EQ(MakeUlid(epoch).substr(0, 10), "0000000000");
    // The first ten characters are the time in milliseconds, in base 32: 33 is 1 * 32 + 1, hence
    // the "11" at the end. Later ids therefore sort after earlier ones, and the characters that
    // follow keep two ids of one moment apart.
    EXPECT_EQ(MakeUlid(epoch + std::chrono::milliseconds(33)).substr(0, 10), "0000000011");
    EXPECT_NE(MakeUlid(epoch), MakeUlid(epoch));
}
