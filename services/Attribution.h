#pragma once
#include "services/Service.h"
#include "services/StandIns.h"
#include "services/TellTale.h"

// Where an installation came from.
struct AttributionRecord {
    std::string trackerToken = {}, trackerName = {}, network = {}, campaign = {}, adgroup = {}, creative = {}, clickLabel = {};
    std::string costType = {}, costAmount = {}, costCurrency = {}, fbInstallReferrer = {};
};

// Knows which advertisement has brought the player, and what she is worth to those who have shown it.
class Attribution : public Service {
public:
    using Done = std::function<void(bool well)>;
    using Answer = std::function<void(const std::optional<AttributionRecord>&)>;
    using Parameters = std::vector<std::pair<std::string, std::string>>;

    // What partners may learn.
    struct Sharing {
        bool enabled = false, eea = true, adPersonalization = false, adUserData = false;
    };

    void Start(Done done) { Begin(EvenLate(std::move(done), 30, false)); }
    void RequestAttribution(float seconds, Answer done) { Ask(Once(std::move(done), seconds, {})); }     // it may take so long
    virtual void ShareData(const Sharing&) = 0;
    virtual std::string AdvertisingId() const = 0;               // by which advertisers know the device
    virtual void EndFirstSessionDelay() = 0;                     // until then it tells nobody anything
    virtual void TrackEvent(const std::string& token, const Parameters& parameters = {}) = 0;
    virtual void ReportAdRevenue(const std::string& source, double amount, const std::string& currency) = 0;
    Signal<const AttributionRecord&> changed;

protected:
    using Service::Service;
    virtual void Begin(Done done) = 0;
    virtual void Ask(Answer done) = 0;
};

// Stands in for the service: nobody has advertised this game, so its players came by themselves.
class LocalAttribution : public Attribution {
public:
    LocalAttribution(const StandIns& standIns, TellTale& tellTale) : Attribution(standIns.waits), standIns(standIns), tellTale(tellTale) {}

    void ShareData(const Sharing&) override;
    std::string AdvertisingId() const override { return "00000000-0000-0000-0000-000000000000"; }        // a PC has none
    void EndFirstSessionDelay() override;
    void TrackEvent(const std::string& token, const Parameters& parameters) override;
    void ReportAdRevenue(const std::string& source, double amount, const std::string& currency) override;

private:
    void Begin(Done done) override { standIns.Answer("attribution", std::move(done)); }
    void Ask(Answer done) override;

    const StandIns& standIns;
    TellTale& tellTale;
};
