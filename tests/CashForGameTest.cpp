/*
 * Checks a provider of cash links against local servers that are told by Obey how to answer. The
 * first test goes through what may keep the page shut, the second through what counts as a
 * completed link. An order stays in force until another one replaces it, and the second test needs
 * that at its end.
 */
#include "game/services/CashForGameProvider.h"
#include "tests/BackendGuest.h"

class CashForGameTest : public BackendTest {
protected:
    static constexpr const char *offer = "7a1d3c52-6c0e-4b7f-9a64-2f1e8d5b0c93", *other = "00000000-0000-4000-8000-000000000001";
    static CashLinkConfig Config(const std::string& offer, const std::string& campaign = "") {
        CashLinkConfig config;
        // The doubled braces are how fmt writes single ones.
        ReadRemote(fmt::format(R"({{"freecash": {{}}, "cashforgame": {{"link_reward": 75, "offer_spec_id": "{}", "campaign_key": "{}"}}}})", offer, campaign),
                   config, CashForGameProvider::id);
        EXPECT_EQ(config.linkReward, 75);
        return config;
    }

    Guest player{home, servers.Address()};
    Offers offers{player.http, player.backend};
    std::string opened;
    const std::function<void(const std::string&)> open = [this](const std::string& link) { opened = link; };
};

TEST_F(CashForGameTest, ThePageOpensOnlyForWhomItIs) {
    // Each row gets past the problem of the one before. The malformed id is refused although the
    // guest has not arrived either, so it is looked at first. In the fourth row the servers deny
    // the offer: IsAvailable says no, yet OpenLink opens the page.
    struct { const char *address, *partner, *offer, *problem; bool isAvailable; } cases[] = {
        {"well", "well", "seven", "invalid-offer-spec-id", false},
        {"well", "well", offer, "unauthenticated", false},
        {R"(says {"status": "ok", "detections": {"vpn": true}})", "well", offer, "ip-not-legitimate", false},
        {"well", "says false", offer, "", false},
        {"well", "well", offer, "", true}};
    for (auto& [address, partner, offer, problem, isAvailable] : cases) {
        SCOPED_TRACE(fmt::format("{} {} {}", address, partner, problem));
        servers.Obey(std::string("/v3 ") + address);
        servers.Obey(std::string("/offer-specs ") + partner);
        opened.clear();
        IpCheck ipCheck(player.http, player.clock, servers.Address());
        CashForGameProvider provider(player.backend, offers, ipCheck, open);
        EXPECT_EQ(player.Get(provider.IsAvailable(Config(offer))), isAvailable);
        EXPECT_EQ(player.Get(provider.OpenLink(Config(offer))), problem);
        EXPECT_EQ(opened.starts_with(servers.Address() + "/offer-claims/create/"), !*problem) << opened;
        EXPECT_EQ(player.Get(provider.OpenLink({})), "no-config");
        // From here on the guest is known, so the rows below can fail for other reasons.
        if (problem == std::string("unauthenticated")) { ASSERT_TRUE(player.Arrives()); }
    }
}

TEST_F(CashForGameTest, AnyRedeemedClaimForItsOfferCompletesALink) {
    ASSERT_TRUE(player.Arrives());
    IpCheck ipCheck(player.http, player.clock, servers.Address());
    CashForGameProvider provider(player.backend, offers, ipCheck, open);
    ASSERT_EQ(player.Get(provider.OpenLink(Config(offer))), "");
    EXPECT_EQ(provider.CompletionScope(), offer);
    // A failed request counts as not completed, and one redeemed claim among several is enough.
    // The last two rows have a redeemed claim too, but ask for another offer than the one opened,
    // or for none.
    struct { const char *claims, *offer; bool isCompleted; } cases[] = {
        {"says []", offer, false}, {"503", offer, false}, {R"(says [{"redeemed": false}])", offer, false},
        {R"(says [{"redeemed": false}, {"redeemed": true}])", offer, true}, {R"(says [{"redeemed": true}])", other, false},
        {R"(says [{"redeemed": true}])", "", false}};
    for (auto& [claims, offer, isCompleted] : cases) {
        servers.Obey(std::string("/offer-claims/summary ") + claims);
        EXPECT_EQ(player.Get(provider.CheckCompleted(Config(offer))), isCompleted) << claims << offer;
    }
    // The servers still tell of a redeemed claim, for which the other offer got false above. Once
    // IsAvailable has seen the new configuration it gets true, and the campaign key is the scope
    // in place of the offer's id.
    player.Get(provider.IsAvailable(Config(other, "autumn")));           // the operator has changed it
    EXPECT_EQ(provider.CompletionScope(), "autumn");
    EXPECT_TRUE(player.Get(provider.CheckCompleted(Config(other))));
}
