/*
 * Runs whole clients against a local StandIn server and checks that a player keeps her account
 * through failures, restarts, sign-ins on other devices and sudden kills. Obey tells the server
 * how to answer the paths that begin with a given text, and the tests then look at three things:
 * the client's answers, the requests the server heard and the files in the player's home. Building
 * another Guest on the same home plays the part of the next start. Many tests arrange the servers'
 * behaviour just before a step, so the order of their lines is part of the test.
 */
#include "backend/Request.h"
#include "backend/Tokens.h"
#include "engine/base/ErrorEar.h"
#include "engine/base/Files.h"
#include "tests/BackendGuest.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>

using namespace std::chrono_literals;

static const OperationName getValue = "Game.WalletRestControllerApi.GetValue", updateData = "Game.WalletRestControllerApi.UpdateData";
// The two belong together: progress stores a value under the name "progress", and key reads that
// one back.
static const Json key = {{"key", "progress"}}, progress = {{"body", {{"progress", {{"coins", 7}}}}}};

TEST_F(BackendTest, WhateverTheServersAnswerIsToldAsItIs) {
    Guest player(home, servers.Address());
    ASSERT_TRUE(player.Arrives());
    // A new player has stored nothing yet, so 404 is the right answer and not a failure of the
    // connection.
    EXPECT_EQ(player.Answer(getValue, key).statusCode, 404);
    EXPECT_EQ(player.Answer(updateData, progress).errorText, "");
    EXPECT_EQ(player.Answer(getValue, key).data.dump(), R"({"coins":7})");

    struct Case {
        const char* order;
        int status;
        const char* error;
    };
    // An answer outside the 200s gives its status and text, with line breaks turned into spaces
    // and anything shaped like a token replaced by "...". A 200 that can't be read is reported as
    // 500. Empty answers and null are successes without data.
    const Case cases[] = {
        {"/v1/wallet 302", 302, "Error calling GetValue: 302"},
        {"/v1/wallet 500", 500, "Error calling GetValue: 500"},
        {"/v1/wallet 503 at\r\nrest", 503, "Error calling GetValue: 503 at rest"},
        {"/v1/wallet 403 \"eyJhbGciOi.eyJzdWIiOiI3.c2VhbA\" isn't known", 403, "Error calling GetValue: 403 \"...\" isn't known"},
        {"/v1/wallet says <html>", 500, "Error calling GetValue: the answer can't be read"},
        {"/v1/wallet empty", 200, ""},
        {"/v1/wallet 204", 204, ""},
        {"/v1/wallet says null", 200, ""},
        {"/v1/wallet well", 200, ""},
    };
    for (const Case& c : cases) {
        servers.Obey(c.order);
        ApiResponse answer = player.Answer(getValue, key);
        EXPECT_EQ(answer.statusCode, c.status) << c.order;
        EXPECT_EQ(answer.errorText, c.error);
        // Only the last order brings data. The std::string makes this a comparison of texts, as
        // two char pointers would be compared by address.
        EXPECT_EQ(answer.data.is_null(), c.order != std::string("/v1/wallet well"));
    }
    // The 302 is passed on as an answer, and the client must not go where it points.
    EXPECT_EQ(Heard("GET /elsewhere"), 0);
    servers.Obey("/v1/wallet says \"" + std::string(2 << 20, 'x') + '"');
    // An answer of 2097152 letters has to arrive complete. The two added characters are the quotes
    // of the dumped text.
    EXPECT_EQ(player.Answer(getValue, key).data.dump().size(), (2u << 20) + 2);
}

// Testers read errors, and nothing else that goes wrong.
TEST_F(BackendTest, WhatFailsIsAnErrorThatSaysWhat) {
    servers.Obey("/v 503 resting");
    // Accounts are still given out, so the player arrives and each later service fails on its own.
    servers.Obey("/v1/users well");
    Guest player(home, servers.Address());
    ErrorEar ear;
    ASSERT_TRUE(player.Arrives());
    player.services.SendLevelCompleteEvent(7);
    // A set, because a service that tries again may report the same error more than once. The wait
    // ends at four different texts.
    std::set<std::string> errors;
    EXPECT_TRUE(player.Until([&] {
        for (auto& error : ear.Take()) errors.insert(error.text);
        return errors.size() == 4;
    }));
    EXPECT_EQ(errors, (std::set<std::string>{
        "No session: Error calling CreateWithoutAdIds: 503 resting", "ProfileService: Error calling Get: 503 resting",
        "UserTagService: Error calling Get: 503 resting",
        "[KorvoAPI] ProgressLog send failed (type=TYPE1, value=7): Error calling SubmitProgressWithoutAdIds: 503 resting"}));
}

// What a player has to fear: that the next start finds somebody else.
TEST_F(BackendTest, NoAnswerCostsThePlayerHerAccount) {
    std::string id;
    // The first round creates the account, and each later one starts again from the same home with
    // a different trouble. The final "/token well" shows that the client recovers once the server
    // does.
    for (const char* order : {"/ well", "/token 500", "/token empty", "/token 302", "/token 401", "/token well"}) {
        SCOPED_TRACE(order);
        servers.Obey(order);
        servers.SetTokenLife(0);                 // so each start has to ask for new ones
        Guest player(home, servers.Address());
        player.backend.Start();
        long before = Heard("POST /token/refresh");
        // Waits for success or for at least three attempts to renew the tokens, so that a client
        // which gives up the account after some failures would be caught.
        player.Until([&] { return player.backend.IsAuthenticated() || Heard("POST /token/refresh") > before + 2; });
        std::string now = TextOf(player.backend.GetAccount().user["id"]);
        if (id.empty()) id = now;
        EXPECT_EQ(now, id);
        // The account in memory isn't enough: the next start reads the files.
        EXPECT_EQ(AccountFiles(home).Read().user["id"], id);
    }
}

// Only a server that doesn't know her any more ends a sign-in.
TEST_F(BackendTest, WhoHasSignedInStaysSo) {
    const std::filesystem::path other = folder / "other";
    Guest first(home, servers.Address());
    // This ties the sign-in to the first player's account, so whoever uses it later gets that same
    // account.
    ASSERT_TRUE(first.Arrives() && first.SignsIn("GOOGLE"));
    const std::string id = first.backend.GetAccount().Id();
    {
        // The inner block ends this guest before the cases below change her files, so no running
        // client can write them again.
        Guest second(other, servers.Address(), "other device");
        ASSERT_TRUE(second.Arrives());
        servers.Obey("/v1/wallet 401");          // so the device asks for its own account
        servers.Obey("/token 401");
        // Delays the new device account by half a second, which leaves time for the sign-in to
        // overtake it.
        servers.Obey("/v1/users late 0.5");
        second.Ask(getValue, key);
        // The third request: one came from each guest's arrival, and this one from the refused
        // wallet call.
        ASSERT_TRUE(second.Until([&] { return Heard("POST /v1/users/without-ad-ids") == 3; }));
        servers.SetTokenLife(0);                 // each start asks for new ones
        EXPECT_TRUE(second.SignsIn("GOOGLE"));   // before it comes
        EXPECT_TRUE(second.Until([&] { return second.answers.size() == 1; }));
        // The device's own account arrives late and must not replace the one she signed in to.
        EXPECT_EQ(second.backend.GetAccount().Id(), id);
    }
    // The first three cases are refusals and failures of the server. The others damage a file
    // between two starts: cut off after one brace, emptied, or holding JSON of the wrong form.
    struct { const char *order, *file, *content; } cases[] = {
        {"/token 403", "", ""}, {"/token 503", "", ""}, {"/token 401", "", ""}, {"/token well", "user.dat", "{"},
        {"/token well", "user.dat", ""}, {"/token well", "newAccount.dat", ""}, {"/token well", "newAccount.dat", "[7]"}};
    // A request for a new account now yields nothing, so a client that fell back on one couldn't
    // look as if it had succeeded.
    servers.Obey("/v1/users empty");
    for (auto& [order, file, content] : cases) {
        SCOPED_TRACE(std::string(order) + ' ' + file);
        servers.Obey(order);
        if (*file) ReplaceFile(other / file, content);
        Guest again(other, servers.Address(), "other device");
        long before = Heard("POST /token/refresh");
        again.backend.Start();
        again.Until([&] { return again.backend.IsAuthenticated() || Heard("POST /token/refresh") > before + 2; });
        EXPECT_EQ(again.backend.GetAccount().Id(), id);
        // The provider has to survive as well as the id, since it marks the account as signed in.
        EXPECT_EQ(AccountFiles(other).Read().provider, "GOOGLE");
    }
}

TEST_F(BackendTest, AnAccountComesAsSoonAsThereIsANetwork) {
    servers.Obey("/v1/users 503");
    Guest player(home, servers.Address());
    player.backend.Start();
    // More than two requests show that the client keeps trying by itself. Start isn't called a
    // second time below.
    EXPECT_TRUE(player.Until([&] { return Heard("POST /v1/users/without-ad-ids") > 2; }));
    EXPECT_FALSE(player.backend.IsAuthenticated());
    servers.Obey("/v1/users well");
    EXPECT_TRUE(player.Until([&] { return player.backend.IsAuthenticated(); }));
}

TEST_F(BackendTest, TokensThatEndDuringAnEveningAreRenewedOnceForAll) {
    servers.SetTokenLife(1);
    Guest player(home, servers.Address());
    ASSERT_TRUE(player.Arrives());
    // The tokens end by the real clock, which Until doesn't speed up, so their one second must
    // really pass.
    std::this_thread::sleep_for(1100ms);
    servers.SetTokenLife(3600);
    // All ten start before the loop runs again, so they meet the ended token together.
    for (int i = 0; i < 10; i++) player.Ask(updateData, progress);
    EXPECT_TRUE(player.Until([&] { return player.answers.size() == 10; }));
    for (const ApiResponse& answer : player.answers) EXPECT_EQ(answer.errorText, "");
    EXPECT_EQ(Heard("POST /token/refresh"), 1);
    // Each of the ten was sent twice, first with the old token and then with the new one, while
    // all of them shared a single renewal.
    EXPECT_EQ(Heard("PUT /v1/wallet"), 20);
}

TEST_F(BackendTest, ASignInTakesTheAccountToAnotherDevice) {
    Guest first(home, servers.Address()), second(folder / "other", servers.Address(), "other device");
    ASSERT_TRUE(first.Arrives() && second.Arrives());
    EXPECT_NE(first.backend.GetAccount().user["id"], second.backend.GetAccount().user["id"]);
    // SignsIn uses the same social user for both guests. The first one brings her account along,
    // and the second one receives it.
    EXPECT_TRUE(first.SignsIn("GOOGLE") && second.SignsIn("GOOGLE"));
    EXPECT_EQ(first.backend.GetAccount().user["id"], second.backend.GetAccount().user["id"]);
    EXPECT_EQ(ReadFile(folder / "other/socialProvider.dat"), "GOOGLE");

    // The next session there is hers, too.
    Guest again(folder / "other", servers.Address(), "other device");
    ASSERT_TRUE(again.Arrives() && !again.Get(again.services.SessionId()).empty());
    std::string reports = ReadFile(folder / "reports.txt");
    // Looks from the last session report onward. It must carry the device id stored with the
    // account, although this guest was built with "other device". The closing quotes keep the two
    // from being confused.
    EXPECT_NE(reports.find(R"("deviceId":"device")", reports.rfind("/v1/eventlog/session")), reports.npos) << reports;
}

// Her token has ended, and while she gets a new one somebody else signs in.
TEST_F(BackendTest, WhatOnePlayerSendsNeverReachesTheNext) {
    Guest player(home, servers.Address()), next(folder / "other", servers.Address(), "other device");
    // The other player signs in first, so the account behind this sign-in is hers and not the
    // sender's.
    ASSERT_TRUE(player.Arrives() && next.Arrives() && next.SignsIn("GOOGLE"));
    servers.Obey("/v1/wallet 401");
    // Holds back the renewal so that the account can change while the sender's call is still
    // waiting for its token.
    servers.Obey("/token late 0.5");
    player.Ask(updateData, progress);
    ASSERT_TRUE(player.Until([&] { return Heard("POST /token/refresh") == 1; }));
    // The wallet works again before the account changes. If the waiting call were repeated with
    // the new player's token, it would now succeed and be noticed.
    servers.Obey("/v1/wallet well");
    ASSERT_TRUE(player.SignsIn("GOOGLE"));
    // Proves that the call was still open when the sign-in was complete. Otherwise the test would
    // say nothing about the overlap.
    ASSERT_TRUE(player.answers.empty());
    ASSERT_TRUE(player.Until([&] { return player.answers.size() == 1; }));
    // Nothing may have been stored for the next player, so her wallet still answers 404.
    EXPECT_EQ(next.Answer(getValue, key).statusCode, 404);
}

TEST_F(BackendTest, WhoWasHereBeforeASignInCanComeBack) {
    Guest player(home, servers.Address()), other(folder / "other", servers.Address(), "other device");
    // Without a backup there is nothing to go back to, and Restore says so.
    EXPECT_FALSE(player.backend.Restore());
    ASSERT_TRUE(player.Arrives() && other.Arrives() && other.SignsIn("GOOGLE"));
    const std::string id = player.backend.GetAccount().Id(), tokens = ReadFile(home / "tokenData.dat"), user = ReadFile(home / "user.dat");
    ASSERT_TRUE(player.SignsIn("GOOGLE"));
    EXPECT_NE(player.backend.GetAccount().Id(), id);
    // The backup holds the old files byte for byte, and so do the restored files further down.
    EXPECT_EQ(ReadFile(home / "backupTokenData.dat") + ReadFile(home / "backupUser.dat"), tokens + user);
    EXPECT_TRUE(player.backend.Restore());
    EXPECT_EQ(player.backend.GetAccount().Id(), id);
    EXPECT_EQ(ReadFile(home / "tokenData.dat") + ReadFile(home / "user.dat"), tokens + user);
}

TEST_F(BackendTest, ABrowserSignsInWithAProviderOrAsksForOne) {
    Guest player(home, "https://example.com");
    EXPECT_EQ(player.backend.SignInPage("a7", "zindle"), "https://example.com/v3/users/social-login/a7?schema=zindle");
    EXPECT_EQ(player.backend.SignInPage("a7", "zindle", "google"), "https://example.com/v3/users/social-login/a7?schema=zindle&kc_idp_hint=google");
}

TEST_F(BackendTest, AServerCanHaveAnAddressOfItsOwn) {
    StandIn profiles(folder / "profiles");
    // Written before the guest is built. Servers that aren't listed keep the common address, as
    // the two calls below show.
    ReplaceFile(home / "servers.json", Json{{"Profile", profiles.Address()}}.dump());
    Guest player(home, servers.Address());
    ASSERT_TRUE(player.Arrives());
    EXPECT_EQ(player.Answer("Profile.ProfileRestControllerApi.Get").statusCode, 401);        // she is unknown there
    EXPECT_EQ(player.Answer("Game.UserTagRestControllerApi.Get").statusCode, 200);
    EXPECT_EQ(Heard("GET /v1/profiles"), 0);
}

TEST_F(BackendTest, KeysOpenWhatNoPlayerMay) {
    Guest player(home, servers.Address());
    const Json event = {{"gameId", Backend::gameId}, {"userId", Backend::gameId}, {"mobilePlatform", "ANDROID"}, {"data", Json::object()}};
    const OperationName configs = "Game.GameSettingsApi.Configs", save = "ExternalEvent.ExternalEventRestControllerApi.Save";
    // Space around a build key is ignored, so the first case is accepted. A key of nothing but
    // space gives 400.
    struct { OperationName name; Caller proof; int status; } cases[] = {
        {configs, {.buildKey = " build key\n"}, 200}, {configs, {.buildKey = "another"}, 401}, {configs, {.buildKey = " "}, 400},
        {save, {.user = "partner", .password = "password"}, 200}, {save, {.user = "partner"}, 401}};
    for (auto& [name, proof, status] : cases) {
        ApiResponse answer = player.Get(player.backend.CallWith(proof, name, {{"external-platform-name", "web"}, {"body", event}}));
        EXPECT_EQ(answer.statusCode, status) << answer.errorText;
    }
    // Five calls but four requests: the blank key is turned down before anything is sent. The
    // guest was never started, so no other traffic disturbs the count.
    EXPECT_EQ(servers.Heard().size(), 4u);
}

TEST_F(BackendTest, ManyCallsAtOnceWhileTheGameCloses) {
    for (int round = 0; round < 5; round++) {
        Guest player(home, servers.Address());
        ASSERT_TRUE(player.Arrives());
        for (int i = 0; i < 200; i++) player.Ask(i % 2 ? getValue : updateData, i % 2 ? key : progress);
        // The guest is destroyed after at least 0, 40, 80, 120 or 160 of 200 answers, so calls are
        // still open in most of the rounds. Taking it apart then must neither crash nor hang.
        player.Until([&] { return player.answers.size() >= size_t(40 * round); });
    }
}

// Whoever reads them is the player.
TEST_F(BackendTest, FilesAreForThePlayersEyesAndForOneAccount) {
    Guest player(home, servers.Address());
    ASSERT_TRUE(player.Arrives());
    const Account& account = player.backend.GetAccount();
    // The exact layout is checked, with two spaces of indentation here and none in user.dat. A
    // changed layout would alter files that players already have.
    EXPECT_EQ(ReadFile(home / "tokenData.dat"), "{\n  \"access_token\": \"" + account.accessToken + "\",\n  \"refresh_token\": \"" +
                                                    account.refreshToken + "\"\n}");
    EXPECT_EQ(ReadFile(home / "user.dat"), R"({"id":")" + TextOf(account.user["id"]) + R"(","username":"player1","deviceId":"device"})");
    for (auto& file : std::filesystem::directory_iterator(home))
        EXPECT_EQ(file.status().permissions(), std::filesystem::perms::owner_read | std::filesystem::perms::owner_write) << file.path();

    // Imitates a stop in the middle of changing accounts: the new contents of all three files are
    // gathered in one, but not yet spread over their own. Read has to complete that and then
    // remove the gathered file.
    Json halfWritten = {{"tokenData.dat", R"({"access_token": "a", "refresh_token": "b"})"}, {"user.dat", R"({"username": "c"})"}, {"socialProvider.dat", "APPLE"}};
    ReplaceFile(home / "newAccount.dat", halfWritten.dump());
    Account finished = AccountFiles(home).Read();
    // "a" is the access token, "c" the user name and "APPLE" the provider, which proves that all
    // three came from the same file.
    EXPECT_EQ(finished.accessToken + TextOf(finished.user["username"]) + finished.provider, "acAPPLE");
    EXPECT_FALSE(std::filesystem::exists(home / "newAccount.dat"));
}

// In a process of its own, started by the next test: signs in as one player and as another by turns, until it is killed.
TEST(BackendChild, SignsInForEver) {
    const char *home = getenv("PLAYER_HOME"), *servers = getenv("PLAYER_SERVERS");
    // In an ordinary run the variables aren't set, and the test passes without doing anything.
    if (!home || !servers) return;
    Guest player(home, servers);
    ASSERT_TRUE(player.Arrives());
    // Each turn replaces the complete account in the same home, so a kill is likely to hit a
    // change.
    while (player.SignsIn("GOOGLE") && player.SignsIn("FACEBOOK")) {}
}

TEST_F(BackendTest, AKillAtAnyMomentLeavesOneWholeAccount) {
    std::map<std::string, std::string> players;              // the providers of each
    for (const char* device : {"first", "second"}) {
        Guest player(folder / device, servers.Address(), device);
        ASSERT_TRUE(player.Arrives());
        // The map is still empty for the first device, so that one gets GOOGLE and the second
        // FACEBOOK.
        std::string provider = players.empty() ? "GOOGLE" : "FACEBOOK";
        ASSERT_TRUE(player.SignsIn(provider));
        players[TextOf(player.backend.GetAccount().user["id"])] = provider;
    }
    setenv("PLAYER_HOME", home.c_str(), 1);
    setenv("PLAYER_SERVERS", servers.Address().c_str(), 1);
    const char* arguments[] = {"tests", "--gtest_filter=BackendChild.*", nullptr};
    posix_spawn_file_actions_t quietly;
    posix_spawn_file_actions_init(&quietly);
    // Sends the child's standard output and error to nowhere, so its report doesn't mix with this
    // one.
    for (int output : {1, 2}) posix_spawn_file_actions_addopen(&quietly, output, "/dev/null", O_WRONLY, 0);
    for (int round = 0; round < 8; round++) {
        pid_t child = 0;
        // Each child is killed after 3 to 6 more sign-in requests. The pause between looks grows
        // with the round, which moves the kill to different points of a change.
        long before = Heard("POST /v1/social/link-user");
        ASSERT_EQ(posix_spawn(&child, "/proc/self/exe", &quietly, nullptr, const_cast<char**>(arguments), environ), 0);
        while (Heard("POST /v1/social/link-user") < before + 3 + round % 4) std::this_thread::sleep_for(100us * round);
        kill(child, SIGKILL);
        // The files may be read only once the child is really gone. This also clears away the
        // ended process.
        waitpid(child, nullptr, 0);
        Account account = AccountFiles(home).Read();
        std::string id = TextOf(account.user["id"]);
        // The user and the provider must belong together. An id that isn't one of the two players
        // finds an empty provider here.
        EXPECT_EQ(account.provider, players[id]);
        // The token must belong to the same user, too. The one made here has a different end time,
        // so only the beginnings can agree.
        EXPECT_TRUE(account.accessToken.starts_with(MakeToken(id, {}, "").substr(0, 60))) << "another player's token";
    }
    posix_spawn_file_actions_destroy(&quietly);
    // One missing variable is enough to make the child's test return at once if it runs later in
    // this process.
    unsetenv("PLAYER_HOME");
}

TEST_F(BackendTest, OurServersHearOfEachLevelAndNoMoreThanThePlayerAllows) {
    Guest player(home, servers.Address());
    player.services.SendLevelCompleteEvent(1);               // nobody knows her yet
    servers.Obey("/v1/eventlog/session says <html>");
    ASSERT_TRUE(player.Arrives());
    EXPECT_TRUE(player.Until([&] { return Heard("POST /v1/eventlog/session/without-ad-ids") == 1; }));
    // The unreadable answer leaves the session id empty instead of stopping the services.
    EXPECT_EQ(player.Get(player.services.SessionId()), "");
    servers.Obey("/v1/eventlog/session says {7A1D3C526C0E4B7F9A642F1E8D5B0C93}");
    // The id is known from here on but not allowed yet, so level 2 still goes to the address
    // without ad ids. Level 3 follows the permission and carries it.
    player.backend.device.vendorAdId = "advertising id";
    player.services.SendLevelCompleteEvent(2);
    player.services.IndexEvent("ad-revenue-cfg", {{"revenue", 0.5}, {"placement", nullptr}});
    player.services.IndexEvent("ad-revenue-cfg", {{"revenue", 0.5}});
    player.backend.device.areAdIdsAllowed = true;
    player.services.SendLevelCompleteEvent(3);
    EXPECT_TRUE(player.Until([&] { return servers.Heard().size() == 9 && player.services.userTag.is_object(); }));
    // The failed session was asked for once more when an event needed it.
    EXPECT_EQ(Heard("POST /v1/eventlog/session/without-ad-ids"), 2);
    std::string reports = ReadFile(folder / "reports.txt");
    auto has = [&](const char* text) { return reports.find(text) != reports.npos; };
    EXPECT_TRUE(has(R"(/v2/progress/without-ad-ids {"levelType":"TYPE_1","platform":"ANDROID","level":2,"network":"KorvoUnknownNetwork",)")) << reports;
    // The server's id came in braces, in capitals and without dashes. It is passed on in small
    // letters with dashes, and the null placement stays in the event.
    EXPECT_TRUE(has(R"("level":3)") && has(R"("vendorAdId":"advertising id")") && has(R"({"revenue":0.5,"placement":null,"session_id":"7a1d3c52-6c0e-4b7f-9a64-2f1e8d5b0c93"})"));
    // An event sent before she had an account is dropped and not kept for later.
    EXPECT_FALSE(has(R"("level":1)"));
}

TEST(TokensTest, TellUntilWhenTheyAreGood) {
    // A fixed moment keeps the result independent of the day on which the test runs.
    WallTime now = std::chrono::sys_days(std::chrono::year(2024) / 5 / 1);
    // One second left is still good, while an end exactly now counts as over. The unusual
    // characters in the name must not disturb the reading of the time.
    EXPECT_FALSE(IsExpired(MakeToken("ä?>~", now + 1s, "s"), now));
    EXPECT_TRUE(IsExpired(MakeToken("me", now, "s"), now));
    // A text from which no end time can be read counts as expired and throws nothing, so the
    // caller simply asks for a new token.
    for (const char* odd : {"", "a.b", "a.b.c", "..", "e30.e30.e30", "e30.W10.e30"}) EXPECT_TRUE(IsExpired(odd, now)) << odd;
}
