#pragma once
#include "services/Service.h"
#include "services/StandIns.h"
#include "services/TellTale.h"

// The network on which players tell their friends of the game, and on which it is advertised.
class Social : public Service {
public:
    void Start(std::function<void(bool well)> done) { Begin(EvenLate(std::move(done), 30, false)); }
    virtual void Activate() = 0;                                 // tells it that the game is played
    virtual void LogEvent(const std::string& name, double value) = 0;        // what the player has done
    virtual void SetDataCollection(bool) = 0;                    // of the player's events and her advertiser id
    virtual void SetLimitedUse(bool) = 0;                        // what it has mustn't be sold

protected:
    using Service::Service;
    virtual void Begin(std::function<void(bool well)> done) = 0;
};

class LocalSocial : public Social {
public:
    LocalSocial(const StandIns& standIns, TellTale& tellTale) : Social(standIns.waits), standIns(standIns), tellTale(tellTale) {}
    void Activate() override { tellTale.Write("the social network knows that the game is played"); }
    void LogEvent(const std::string& name, double value) override {
        tellTale.Write(fmt::format("the social network learns of {}: {}", name, value));
    }
    void SetDataCollection(bool on) override { tellTale.Write(fmt::format("the social network may collect data: {}", on)); }
    void SetLimitedUse(bool on) override { tellTale.Write(fmt::format("the social network may not sell them: {}", on)); }

private:
    void Begin(std::function<void(bool well)> done) override { standIns.Answer("social", std::move(done)); }

    const StandIns& standIns;
    TellTale& tellTale;
};
