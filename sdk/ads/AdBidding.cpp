/*
 * Starts the bidding service, waits until it is ready and then asks for a bid for each slot. What
 * comes back, payload or error, is left with the network under the ad unit's id.
 */
#include "sdk/ads/AdBidding.h"

static constexpr const char* mark = "[KorvoSdkCheck] Amazon APS";

Routine AdBidding::Start(std::string game, std::vector<Slot> slots) {
    if (game.empty() || slots.empty()) co_return;
    bids.Start(game);
    while (!bids.IsReady()) co_await waits.Wait(this, 1);
    LogInfo("{} initialized", mark);
    for (const Slot& slot : slots) Ask(slot);
}

void AdBidding::Ask(const Slot& slot) {
    // Copies, because the answer may come when the routine and its slots are gone.
    std::string name = slot.name, unit = slot.unit.id;
    LogInfo("{} {} bid requested for MAX ad unit {}", mark, name, unit);
    bids.Request(slot.unit.format, name, [this, name, unit](const AdBids::Bid& bid) {
        bool well = bid.errorCode.empty();
        network.SetExtra(well ? "amazon_ad_response" : "amazon_ad_error", well ? bid.payload : bid.errorMessage, unit);
        if (well) LogInfo("{} {} bid attached to MAX ad unit {}, MAX asks APS again on every later load", mark, name, unit);
        else LogInfo("{} {} bid failed ({}: {}), MAX ad unit {} loads without Amazon", mark, name, bid.errorCode, bid.errorMessage, unit);
    });
}
