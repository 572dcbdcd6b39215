/*
 * Sends backend calls to scripted servers and compares data, error texts and request counts. Obey
 * takes a path and what to answer there, either "says" with a body or a status number; a later
 * order for the same path replaces the earlier one, which the loops over cases rely on. Get
 * finishes a call and hands back its result, and Heard tells a kept answer from one that was asked
 * for again.
 */
#include "backend/IpCheck.h"
#include "backend/Offers.h"
#include "backend/ServerList.h"
#include "tests/BackendGuest.h"

using OffersTest = BackendTest;

TEST_F(OffersTest, OtherServersSpeakInTheirOwnWay) {
    Guest player(home, servers.Address());
    // An empty body gives the default of the wanted type: false, an empty list or null. A body
    // that says null is an error for UserSummary. Fields left out come back as null, so {"id":
    // "7"} gains username and name. On a failure the data is null even for bool, and the text adds
    // the code and the message to the status where the body has them.
    struct { const char *order, *type, *data, *error; } cases[] = {
        {"says ", "bool", "false", ""}, {"says true", "bool", "true", ""}, {"says ", "[UserSummary]", "[]", ""}, {"says ", "UserSummary", "null", ""},
        {R"(says {"id": "7"})", "UserSummary", R"({"id":"7","username":null,"name":null})", ""},
        {"says null", "UserSummary", "null", "Failed to deserialize response of type UserSummary"},
        {R"(404 {"errorCode": "E1", "message": "not found"})", "bool", "null", "404 NotFound [E1]: not found"},
        {R"(400 {"message": "bad"})", "bool", "null", "400 BadRequest: bad"}, {"500 boom", "bool", "null", "500 InternalServerError: boom"},
        {"401", "bool", "null", "401 Unauthorized"}, {"302", "bool", "null", "302 Found"}};
    RestClient client(player.http, {servers.Address()});
    for (auto& [order, type, data, error] : cases) {
        // The order is for / and the call goes to /any, so an order also covers the paths below
        // its own.
        servers.Obey(std::string("/ ") + order);
        ApiResponse answer = player.Get(client.Call("PUT", "/any", type, RestClient::InForm({{"a", "b&c"}})));
        EXPECT_EQ(answer.data.dump(), data) << order;
        EXPECT_EQ(answer.errorText, error) << order;
    }
}

TEST_F(OffersTest, ATokenStaysWithItsServer) {
    Guest player(home, servers.Address());
    ASSERT_TRUE(player.Arrives());
    StandIn stranger(folder / "stranger");
    stranger.Obey("/v1/user-tags 302 " + servers.Address() + "/v1/user-tags");
    servers.Obey("/here 302 /v1/user-tags");
    const std::string token = player.backend.GetAccount().accessToken;
    // Both carry the same token and differ only in the server they start from. The first redirect
    // stays on its server and keeps the token, hence 200; the second leads to another server,
    // where the token must not follow, hence 401.
    RestClient own(player.http, {servers.Address(), token, "", true}), strangers(player.http, {stranger.Address(), token, "", true});
    EXPECT_EQ(player.Get(own.Call("GET", "/here", "any")).statusCode, 200);
    EXPECT_EQ(player.Get(strangers.Call("GET", "/v1/user-tags", "any")).statusCode, 401);
    // The path now leads to itself, so following it has to end somewhere, and the last 302 becomes
    // the answer.
    servers.Obey("/here 302 /here");
    EXPECT_EQ(player.Get(own.Call("GET", "/here", "any")).statusCode, 302);                  // not for ever
}

TEST_F(OffersTest, OnlyRightIdsAreAskedFor) {
    Guest player(home, servers.Address());
    Offers offers(player.http, player.backend);
    EXPECT_EQ(player.Get(offers.ClaimSummary()).errorText, "Authentication failed. Please authenticate before requesting an offer claim summary.");
    EXPECT_THROW(offers.ClaimPage(), std::runtime_error);
    ASSERT_TRUE(player.Arrives());
    const std::string id = player.backend.GetAccount().Id(), odd = "{7A1D3C526C0E4B7F9A642F1E8D5B0C93}";
    EXPECT_EQ(player.Get(offers.PartnerOfferExists(odd)).data, true);
    EXPECT_EQ(player.Get(offers.PartnerOfferExists("")).data, true);
    // Both calls are counted at this one path: the id in braces is brought into the form of
    // Backend::gameId, and an empty id stands for it.
    EXPECT_EQ(Heard("GET /offer-specs/partner-offer-spec-exist/" + Backend::gameId), 2);
    EXPECT_EQ(player.Get(offers.PartnerOfferExists("../x")).errorText, "'../x' is not a valid game id.");
    EXPECT_EQ(player.Get(offers.ClaimSummary()).data[0]["partnerUserId"], id);
    EXPECT_EQ(player.Get(offers.ClaimSummary(odd)).data[0]["partnerUserId"], id);
    EXPECT_TRUE(player.Get(offers.OfferId(odd, "a&b")).data.is_string());
    EXPECT_EQ(player.Get(offers.OfferId(odd, " ")).errorText, "A device id is required.");
    offers.OpenClaimPage([&](const std::string& link) {
        EXPECT_EQ(link, servers.Address() + "/offer-claims/create/" + Backend::gameId + "?deviceId=device&partnerUserId=" + id);
    });
    EXPECT_TRUE(offers.TournamentChannel().starts_with("ws://127.0.0.1:"));
}

TEST_F(OffersTest, AnAddressIsJudgedByTheFirstSign) {
    Guest player(home, servers.Address());
    IpCheck check(player.http, player.clock, servers.Address(), " key ");
    // The second round is answered from what the first one kept, hence the count of 1 below.
    for (int round = 0; round < 2; round++) {
        IpKind own = player.Get(check.Check());
        EXPECT_EQ(own.address + ' ' + own.type, "203.0.113.7 Residential");
        EXPECT_TRUE(own.IsLegitimate());
    }
    EXPECT_EQ(Heard("GET /v3/203.0.113.7"), 1);
    // A readable body decides even under status 500; without one the status goes into the error
    // text.
    struct { const char *order, *type, *error; } cases[] = {
        {"503", "Unknown", "The service answered 503 with no readable body."}, {R"(says {"status": "error", "message": "x"})", "Unknown", "x"},
        {R"(500 {"status": "OK", "network": {"type": "wireless"}})", "Wireless", ""}};
    int last = 1;
    for (auto& [order, type, error] : cases) {
        servers.Obey(std::string("/v3 ") + order);
        IpKind kind = player.Get(check.Check("10.0.0." + std::to_string(last++)));
        EXPECT_EQ(kind.type, type);
        EXPECT_EQ(kind.error, error);
    }
    servers.Obey(R"(/v3 says {"status": "warning", "detections": {"vpn": true, "proxy": true, "risk": 70}})");
    EXPECT_EQ(player.Get(check.Check(" 10.0.0.1 ")).type, "Proxy");              // a failure isn't kept
    EXPECT_EQ(player.Get(check.Check("abc")).error, "'abc' is not a valid IP address.");
}

TEST(ServerListTest, PlaceholdersAreFilled) {
    const Json servers = Json::parse(R"([{"url": "https://{region}.example.com/{region}/{more}",
        "variables": {"region": {"default_value": "eu", "enum_values": ["eu", "us"]}, "more": {"default_value": ""}}}, {"url": "https://{x}"}])");
    EXPECT_EQ(ServerAddress(servers, 0), "https://eu.example.com/eu/");
    // Both places of region are filled. A value for x is passed over, since neither server
    // declares it, and so {x} stays as it stands below.
    EXPECT_EQ(ServerAddress(servers, 0, {{"region", "us"}, {"more", "a"}, {"x", "b"}}), "https://us.example.com/us/a");
    EXPECT_EQ(ServerAddress(servers, 1, {{"x", "b"}}), "https://{x}");
    // Without a list the index doesn't matter; with this one it has to be 0 or 1.
    EXPECT_EQ(ServerAddress(Json(), 7), "");
    for (int wrong : {-1, 2}) EXPECT_THROW(ServerAddress(servers, wrong), std::runtime_error);
    EXPECT_THROW(ServerAddress(servers, 0, {{"region", "US"}}), std::runtime_error);
}
