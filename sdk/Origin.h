#pragma once
#include "services/Analytics.h"
#include "services/Attribution.h"

class Sdk;

// Where this player came from. The first answer is kept for ever, and the operator learns it once.
class Origin {
public:
    explicit Origin(Sdk& sdk);

    void BeginSession(bool isLate = false);      // as soon as the player has been asked what others may learn

    // Our own servers know the device by it. Whoever has it is the player.
    std::string DeviceId() const { return IdUnder("AdjustAdId"); }

    void SetTest();                              // another one, by which a tester knows her device

    std::string NetworkInfo() const;
    std::string CampaignInfo() const;
    std::string TrackerNameInfo() const;
    std::string OfferIdInfo() const;             // empty: nobody else is paid for this player

private:
    std::string IdUnder(const char* key) const;              // made when it is first needed
    Analytics::Parameters Describe(const AttributionRecord& record) const;
    void Ask(int attempt);
    void Take(int attempt, const std::optional<AttributionRecord>& record);
    void Keep(const AttributionRecord& record);
    void Tell(const AttributionRecord& record);
    void TellChange(const AttributionRecord& record);
    void FetchValuesForHer(size_t attempt);
    bool IsTold() const;

    Sdk& sdk;
    const bool isFirstSession;
    bool hasSession = false;
};
