#pragma once
#include "services/AdNetwork.h"
#include "services/StandIns.h"
#include "services/TellTale.h"

// A vendor that finds out which of a mediation's two units of a format earns more.
class AdOptimiser : public Service {
public:
    using Ready = std::function<void(const std::string& player)>;        // how it calls her; empty: it has failed

    void Start(const std::string& game, Ready ready) { Begin(game, EvenLate(std::move(ready), 30, "")); }
    virtual void SetUserConsent(bool) = 0;
    virtual bool Takes(AdFormat, const std::string& first, const std::string& second) = 0;       // false: it keeps to the first

protected:
    using Service::Service;
    virtual void Begin(const std::string& game, Ready ready) = 0;
};

// Stands in for it, and finds both as good.
class LocalAdOptimiser : public AdOptimiser {
public:
    LocalAdOptimiser(const StandIns& standIns, TellTale& tellTale) : AdOptimiser(standIns.waits), standIns(standIns), tellTale(tellTale) {}
    void SetUserConsent(bool on) override { tellTale.Write(fmt::format("the optimiser may know the player: {}", on)); }
    bool Takes(AdFormat, const std::string& first, const std::string& second) override { return !first.empty() && !second.empty(); }

private:
    void Begin(const std::string&, Ready ready) override {
        standIns.Answer("optimiser", [ready = std::move(ready)](bool well) { ready(well ? "somebody" : ""); });
    }

    const StandIns& standIns;
    TellTale& tellTale;
};
