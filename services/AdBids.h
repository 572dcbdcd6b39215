#pragma once
#include "services/AdNetwork.h"
#include "services/StandIns.h"

// Another firm that bids for the places of a mediation before they are loaded.
class AdBids : public Service {
public:
    struct Bid {
        std::string payload = {};                // only the two understand it
        std::string errorCode = {}, errorMessage = {};       // or why there is none
    };
    using Answer = std::function<void(const Bid&)>;

    virtual void Start(const std::string& game) = 0;
    virtual bool IsReady() const = 0;
    void Request(AdFormat format, const std::string& slot, Answer done) {
        Ask(format, slot, EvenLate(std::move(done), 30, {.errorCode = "NO_ANSWER", .errorMessage = "no answer"}));
    }

protected:
    using Service::Service;
    virtual void Ask(AdFormat, const std::string& slot, Answer done) = 0;
};

// Stands in for it: every place is worth the same.
class LocalAdBids : public AdBids {
public:
    explicit LocalAdBids(const StandIns& standIns) : AdBids(standIns.waits), standIns(standIns) {}
    void Start(const std::string&) override { standIns.Answer("bids", [this](bool) { isReady = true; }); }
    bool IsReady() const override { return isReady; }

private:
    void Ask(AdFormat, const std::string& slot, Answer done) override {
        standIns.Answer("bids", [slot, done = std::move(done)](bool well) {
            done(well ? Bid{.payload = slot + ": 0.01 USD"} : Bid{.errorCode = "NO_FILL", .errorMessage = "nobody bids"});
        });
    }

    const StandIns& standIns;
    bool isReady = false;
};
