#pragma once
#include "services/AdNetwork.h"
#include "services/StandIns.h"
#include "services/TellTale.h"

// Stands in for the network: has cards of the house, with a short countdown.
class LocalAdNetwork : public AdNetwork {
public:
    LocalAdNetwork(const StandIns& standIns, TellTale& tellTale) : AdNetwork(standIns.waits), standIns(standIns), tellTale(tellTale) {}

    void Show(const AdUnit&, std::shared_ptr<AdShow>) override;
    bool IsOpen() const override { return isOpen; }
    void SetBanner(std::optional<AdUnit>) override;
    void Fill(Node& frame, const AdUnit&) override;              // its picture stands there already
    void SetUserConsent(bool on) override { tellTale.Write(fmt::format("advertisements may suit the player: {}", on)); }
    void SetExtra(const std::string& name, const std::string& value, const std::string& unit) override {
        if (unit.empty()) tellTale.Write(fmt::format("the mediation learns {}={}", name, value));
    }
    void SetDoNotSell(bool on) override { tellTale.Write(fmt::format("the mediation may not sell what it knows of her: {}", on)); }

    void Click() { clicked(format); }            // on the card that is open

    // How the game shows them. It tells when the countdown has ended, and when the card is closed.
    std::function<void(Action watched, Action closed)> showCard;
    std::function<void(bool)> showBanner = [](bool) {};

private:
    void Begin(const std::string&, std::function<void(bool well)> done) override { standIns.Answer("ads", std::move(done)); }
    void Ask(const AdUnit&, Loaded done) override;
    void Pay(const AdUnit&);

    const StandIns& standIns;
    TellTale& tellTale;
    bool isOpen = false, hasBanner = false;
    AdFormat format{};
};
