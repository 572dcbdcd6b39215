#pragma once
#include "services/StandIns.h"
#include "services/TellTale.h"

// Where an installation came from.
struct AttributionRecord {
    std::string trackerToken = {}, trackerName = {}, network = {}, campaign = {}, adgroup = {}, creative = {}, clickLabel = {};
    std::string costType = {}, costAmount = {}, costCurrency = {}, fbInstallReferrer = {};
};

// Knows which advertisement has brought the player, and what she is worth to those who have shown it.
class Attribution {
public:
    using Parameters = std::vector<std::pair<std::string, std::string>>;

    // What partners may learn.
    struct Sharing {
        bool enabled = false, eea = true, adPersonalization = false, adUserData = false;
    };

    virtual ~Attribution() = default;
    virtual void Start(std::function<void(bool well)> done) = 0;
    virtual void ShareData(const Sharing&) = 0;
    virtual void EndFirstSessionDelay() = 0;                     // until then it tells nobody anything
    virtual void RequestAttribution(std::function<void(const std::optional<AttributionRecord>&)> done) = 0;
    virtual void TrackEvent(const std::string& token, const Parameters& parameters = {}) = 0;
    virtual void ReportAdRevenue(const std::string& source, double amount, const std::string& currency) = 0;
    Signal<const AttributionRecord&> changed;
};

// Stands in for the service: nobody has advertised this game, so its players came by themselves.
class LocalAttribution : public Attribution {
public:
    LocalAttribution(const StandIns& standIns, TellTale& tellTale) : standIns(standIns), tellTale(tellTale) {}

    void Start(std::function<void(bool well)> done) override;
    void ShareData(const Sharing&) override;
    void EndFirstSessionDelay() override;
    void RequestAttribution(std::function<void(const std::optional<AttributionRecord>&)> done) override;
    void TrackEvent(const std::string& token, const Parameters& parameters) override;
    void ReportAdRevenue(const std::string& source, double amount, const std::string& currency) override;

private:
    const StandIns& standIns;
    TellTale& tellTale;
};
