#pragma once
#include "sdk/ConsentFlow.h"
#include "sdk/Origin.h"
#include "sdk/RemoteFetch.h"
#include "sdk/SharedValues.h"
#include "sdk/StartUp.h"
#include "services/Social.h"

// What the game tells goes on to the service, and a tester can hear it too.
class HeardAnalytics : public Analytics {
public:
    explicit HeardAnalytics(AnalyticsService& service) : service(service) {}
    void LogEvent(const std::string& name, const Parameters& parameters = {}) override {
        service.LogEvent(name, parameters);
        logged(name, parameters);
    }
    void SetUserProperty(const std::string& name, const std::string& value) override {
        service.SetUserProperty(name, value);
        propertySet(name, value);
    }
    Signal<const std::string&, const Parameters&> logged;
    Signal<const std::string&, const std::string&> propertySet;

private:
    AnalyticsService& service;
};

// What all our games share: it starts the outside services, and tells them of the player what she allows.
class Sdk {
public:
    struct Services {
        RemoteConfig& remoteConfig;
        AnalyticsService& analytics;
        Attribution& attribution;
        ConsentService& consent;
        Social& social;
    };
    Sdk(const Clock& clock, Waits& waits, Preferences& preferences, const SharedValues& values, const Services& services);

    std::string session;                         // which game this is, and where it runs: support reads it first
    void Start();
    Action startAds = [] {}, startBackend = [] {};       // each once: as soon as the player's answer allows it

    void WhenAnalyticsStarted(Action action);    // and the player lets it learn of her: until then it would be lost
    void TellFriends(const std::string& event);  // on the social network, if it may know
    bool IsAnalyticsStarted() const { return isAnalyticsStarted; }
    Signal<const std::string&, const std::string&> serviceStarted;       // which, and what went wrong
    Signal<> startedWithoutValues;               // the operator's came too late to be awaited

    const Clock& clock;
    Waits& waits;
    Preferences& preferences;
    const SharedValues& values;
    Attribution& attribution;
    HeardAnalytics analytics;
    RemoteFetch remote;
    ConsentState consent;
    ConsentFlow consentFlow;
    Origin origin;
    StartUp startUp;

private:
    using Done = std::function<void(bool well)>;
    Done Reported(const char* service, Done done);
    void StartAttribution(const Done& done);
    void StartAnalytics(const Done& done);
    void StartSocial(const Done& done);
    void TellSocial();
    void AwaitValues(const Done& done);
    void StartAds(const Done& done);

    AnalyticsService& analyticsService;
    Social& social;
    bool isAnalyticsStarted = false, isSocialStarting = false, isSocialStarted = false, isSocialActive = false, isAdsStarted = false;
    Signal<> analyticsStarted;
};
