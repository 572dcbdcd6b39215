#pragma once
#include "services/StandIns.h"
#include "services/TellTale.h"

// The network on which players tell their friends of the game, and on which it is advertised.
class Social {
public:
    virtual ~Social() = default;
    virtual void Start(std::function<void(bool well)> done) = 0;
    virtual void Activate() = 0;                                 // tells it that the game is played
    virtual void SetDataCollection(bool) = 0;                    // of the player's events and her advertiser id
    virtual void SetLimitedUse(bool) = 0;                        // what it has mustn't be sold
};

class LocalSocial : public Social {
public:
    LocalSocial(const StandIns& standIns, TellTale& tellTale) : standIns(standIns), tellTale(tellTale) {}
    void Start(std::function<void(bool well)> done) override { standIns.Answer("social", std::move(done)); }
    void Activate() override { tellTale.Write("the social network knows that the game is played"); }
    void SetDataCollection(bool on) override { tellTale.Write(fmt::format("the social network may collect data: {}", on)); }
    void SetLimitedUse(bool on) override { tellTale.Write(fmt::format("the social network may not sell them: {}", on)); }

private:
    const StandIns& standIns;
    TellTale& tellTale;
};
