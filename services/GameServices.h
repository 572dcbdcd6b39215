#pragma once
#include "services/Analytics.h"
#include "services/Service.h"
#include "services/StandIns.h"

// The platform's own service for games: it keeps a player's achievements, and learns how games are played.
class GameServices : public Service {
public:
    struct Event {
        std::string name;
        Analytics::Parameters properties;
    };

    void SignIn(std::function<void(bool well)> done) { Ask(EvenLate(std::move(done), 30, false)); }
    virtual bool IsSignedIn() const = 0;
    virtual void Unlock(const std::string& achievement) = 0;
    virtual void SetSteps(const std::string& achievement, int atLeast) = 0;
    virtual void Record(const Event&) = 0;

protected:
    using Service::Service;
    virtual void Ask(std::function<void(bool well)> done) = 0;
};

// Stands in for the service, with a line for each event and for each achievement that the player didn't have.
class LocalGameServices : public GameServices {
public:
    LocalGameServices(const StandIns& standIns, TellTale& tellTale) : GameServices(standIns.waits), standIns(standIns), tellTale(tellTale) {}

    bool IsSignedIn() const override { return signedIn; }
    void Unlock(const std::string& achievement) override { SetSteps(achievement, 1); }
    void SetSteps(const std::string& achievement, int atLeast) override;
    void Record(const Event&) override;

private:
    void Ask(std::function<void(bool well)> done) override;

    const StandIns& standIns;
    TellTale& tellTale;
    bool signedIn = false;
    std::map<std::string, int> steps;
};
