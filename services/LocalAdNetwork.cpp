/*
 * Plays an advertisement network with a card drawn by the game. Show moves the AdShow along as the
 * card opens and is watched, and whatever is shown is reported as paid through Pay.
 */
#include "services/LocalAdNetwork.h"

#include "engine/base/Random.h"
#include "engine/scene/Node.h"

static constexpr double price = 0.01;            // dollars, if they were real
static constexpr const char* payer = "The House";

void LocalAdNetwork::Ask(const AdUnit&, Loaded done) {
    standIns.Answer("ads", [done = std::move(done)](bool well) {
        done(well ? AdReport{.well = true, .payer = payer, .placement = "Home"} : AdReport{.well = false, .errorCode = "204", .errorMessage = "no fill"});
    });
}

void LocalAdNetwork::Pay(const AdUnit& unit) {
    paid({unit, price, "USD", payer, "Estimated", MakeId()});
}

void LocalAdNetwork::SetBanner(std::optional<AdUnit> unit) {
    // Only a change between some banner and none counts, so repeating a call doesn't pay twice.
    if (unit.has_value() == hasBanner) return;
    hasBanner = unit.has_value();
    showBanner(hasBanner);
    if (hasBanner) Pay(*unit);
}

void LocalAdNetwork::Fill(Node& frame, const AdUnit& unit) {
    frame.Show();
    Pay(unit);
}

void LocalAdNetwork::Show(const AdUnit& unit, std::shared_ptr<AdShow> show) {
    standIns.Answer("ad-shows", [this, unit, show](bool well) {
        if (!well) return show->Fail("-1", "the card is torn");
        // Also stops a second answer, as the first has already opened it.
        if (!show->IsWanted()) return;
        isOpen = true;
        format = unit.format;
        show->Open();
        auto earn = [show](bool earned) { if (earned) show->Earn(); };
        // The reward may be answered after the card has closed; the callback keeps the AdShow
        // alive until then.
        showCard([this, earn] { standIns.Answer("ad-rewards", earn); }, [this] { isOpen = false; });
        Pay(unit);
    });
}
