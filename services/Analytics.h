#pragma once
#include "services/Service.h"
#include "services/StandIns.h"
#include "services/TellTale.h"

#include <variant>

// What the operator learns about how the game is played.
class Analytics {
public:
    using Value = std::variant<int64_t, double, std::string>;
    using Parameters = std::vector<std::pair<std::string, Value>>;

    static std::string LineOf(const std::string& name, const Parameters& parameters);     // "c_start_level level=0007 bulb=50"

    virtual ~Analytics() = default;
    virtual void LogEvent(const std::string& name, const Parameters& parameters = {}) = 0;
    virtual void SetUserProperty(const std::string& name, const std::string& value) = 0;
};

// The service that gathers it. It begins with the player's consent.
class AnalyticsService : public Analytics, public Service {
public:
    struct Consent {
        bool analyticsStorage = false, adStorage = false, adUserData = false, adPersonalization = false;
    };
    void Start(std::function<void(bool well)> done) { Begin(EvenLate(std::move(done), 30, false)); }
    virtual void SetConsent(const Consent&) = 0;

protected:
    using Service::Service;
    virtual void Begin(std::function<void(bool well)> done) = 0;
};

// Stands in for it, with a line for each event.
class LocalAnalytics : public AnalyticsService {
public:
    LocalAnalytics(const StandIns& standIns, TellTale& tellTale)
        : AnalyticsService(standIns.waits), standIns(standIns), tellTale(tellTale) {}
    void SetConsent(const Consent&) override;
    void LogEvent(const std::string& name, const Parameters& parameters) override;
    void SetUserProperty(const std::string& name, const std::string& value) override;

private:
    void Begin(std::function<void(bool well)> done) override { standIns.Answer("analytics", std::move(done)); }

    const StandIns& standIns;
    TellTale& tellTale;
    bool isAllowed = false;
};
