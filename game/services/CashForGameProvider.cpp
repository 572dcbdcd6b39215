/*
 * Checks whether a claim page can be offered, opens it and finds out whether a claim was redeemed.
 * All three ways in read the offer from the configuration and pass it through Take, which
 * remembers the last offer and campaign for CompletionScope.
 */
#include "game/services/CashForGameProvider.h"

#include <algorithm>

static std::string TextIn(const CashLinkConfig& config, const char* name) {
    auto found = config.texts.find(name);
    return found == config.texts.end() ? "" : found->second;
}

static std::string OfferIn(const CashLinkConfig& config) { return ReadUuid(TextIn(config, "offer_spec_id")); }

// Empty texts don't erase what was remembered, and a campaign is kept even if the offer is
// missing. The answer is about this configuration, not about the offer remembered.
bool CashForGameProvider::Take(const CashLinkConfig& config) {
    std::string newOffer = OfferIn(config), newCampaign = TextIn(config, "campaign_key");
    if (!newOffer.empty()) offer = newOffer;
    if (!newCampaign.empty()) campaign = newCampaign;
    return !newOffer.empty();
}

// The configuration is taken by value because the routine may still need it after a wait, when the
// caller's own may be gone.
Result<bool> CashForGameProvider::IsAvailable(CashLinkConfig config) {
    if (!Take(config) || !backend.IsAuthenticated()) co_return false;
    IpKind address = co_await ipCheck.Check();
    if (!address.IsLegitimate()) co_return false;
    ApiResponse exists = co_await offers.PartnerOfferExists();
    co_return exists.data == true;
}

Result<std::string> CashForGameProvider::OpenLink(CashLinkConfig config) {
    if (!config.isSet) co_return "no-config";
    if (!Take(config)) co_return "invalid-offer-spec-id";
    if (!backend.IsAuthenticated()) co_return "unauthenticated";
    IpKind address = co_await ipCheck.Check();
    if (!address.IsLegitimate()) co_return "ip-not-legitimate";
    // The problem is named before each step that can throw, so the catch needn't know which one
    // did: a failure in ClaimPage leaves "url-build-failed", one in open leaves "open-failed".
    std::string problem = "url-build-failed";
    try {
        std::string page = offers.ClaimPage();
        problem = "open-failed";
        open(page);
        problem = "";
    } catch (const std::exception& error) {
        LogWarning("the claim page doesn't open: {}", error.what());
    }
    co_return problem;
}

// Claims for another offer than the one she was sent to say nothing of it.
Result<bool> CashForGameProvider::CheckCompleted(CashLinkConfig config) {
    std::string asked = OfferIn(config);
    if (asked.empty() || (!offer.empty() && asked != offer)) co_return false;
    // Only after the comparison, since Take would make the remembered offer equal to the one asked
    // about.
    Take(config);
    ApiResponse claims = co_await offers.ClaimSummary(asked);
    co_return std::ranges::any_of(claims.data, [](const Json& claim) { return claim["redeemed"] == true; });
}
