#pragma once
#include "engine/base/Waits.h"

#include <map>
#include <string>

// How a local stand-in answers: as it should, or as badly as the real service can.
enum class Manner { Well, Late, Wrong, Silent, Twice };

// All local stand-ins of outside services answer through this one, so each of them can be made to fail by a test
// (`app.standIns.manners["consent"] = Manner::Silent`) or from outside (`./play --services "consent=silent ads=late"`).
class StandIns {
public:
    static constexpr float lateness = 7;         // seconds
    float late = lateness;

    explicit StandIns(Waits& waits, const std::string& manners = "");

    // Tells the answer as that service's manner is, never inside the call that asked. Not well: it has failed.
    void Answer(const std::string& service, std::function<void(bool well)> tell) const;

    std::map<std::string, Manner> manners = {        // of each service that has a stand-in
        {"ads", Manner::Well}, {"ad-shows", Manner::Well}, {"ad-rewards", Manner::Well}, {"analytics", Manner::Well},
        {"attribution", Manner::Well}, {"consent", Manner::Well}, {"remote-values", Manner::Well}, {"social", Manner::Well},
        {"games", Manner::Well}, {"sign-in", Manner::Well}, {"cash-rewards", Manner::Well},
        {"messages", Manner::Well}, {"optimiser", Manner::Well}, {"bids", Manner::Well}};

    Waits& waits;
};
