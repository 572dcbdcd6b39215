#pragma once
#include "engine/base/Routine.h"
#include "services/AdBids.h"

// Asks once for a bid for each place, and hands it to the mediation for the next load there, which never waits for it.
class AdBidding : public RoutineOwner {
public:
    struct Slot {
        AdUnit unit;
        std::string name;                        // by which the bidders know the place
    };
    AdBidding(AdBids& bids, AdNetwork& network, Waits& waits) : bids(bids), network(network), waits(waits) {}
    ~AdBidding() { waits.End(this); }

    Routine Start(std::string game, std::vector<Slot> slots);

private:
    void Ask(const Slot&);

    AdBids& bids;
    AdNetwork& network;
    Waits& waits;
};
