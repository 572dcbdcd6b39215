#pragma once
#include "backend/RestClient.h"

// What kind of network an address belongs to.
struct IpKind {
    std::string address, type = "Unknown";       // "Residential", "Business", "Wireless"; "Hosting", "Vpn", "Proxy" ...
    bool isComplete = false;                     // the service has answered
    std::string provider = {}, networkType = {}, countryCode = {}, error = {};
    int risk = 100, confidence = 0;

    bool IsLegitimate() const { return type == "Residential" || type == "Business" || type == "Wireless"; }
};

// Asks a service that knows. It learns the player's address, so it is only asked once she has agreed.
class IpCheck : public RoutineOwner {
public:
    IpCheck(Http& http, const Clock& clock, std::string service, std::string key = "", std::chrono::minutes validity = std::chrono::minutes(60))
        : client(http, {std::move(service)}), clock(clock), key(Trimmed(key)), validity(validity) {}

    Result<IpKind> Check(std::string address = "");              // none: the player's own
    Result<std::string> PublicAddress();         // empty: it can't be found out

private:
    Result<IpKind> Ask(std::string address);

    RestClient client;
    const Clock& clock;
    const std::string key;
    const std::chrono::minutes validity;
    std::map<std::string, std::pair<WallTime, IpKind>> known;    // until when
};
