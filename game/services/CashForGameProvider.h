#pragma once
#include "backend/IpCheck.h"
#include "backend/Offers.h"
#include "game/core/CashLinkConfig.h"

// Cash rewards that the player claims on a page of our own servers, for an offer that the operator's document names.
class CashForGameProvider : public RoutineOwner {
public:
    static constexpr const char* id = "cashforgame";         // there

    CashForGameProvider(const Backend& backend, Offers& offers, IpCheck& ipCheck, std::function<void(const std::string& link)> open)
        : backend(backend), offers(offers), ipCheck(ipCheck), open(std::move(open)) {}

    // A link counts within this: the next campaign, or else the next offer, asks for another one.
    const std::string& CompletionScope() const { return campaign.empty() ? offer : campaign; }

    Result<bool> IsAvailable(CashLinkConfig config);
    Result<std::string> OpenLink(CashLinkConfig config);     // why the page didn't open; empty: it did
    Result<bool> CheckCompleted(CashLinkConfig config);      // one of her claims was redeemed

private:
    bool Take(const CashLinkConfig& config);                 // false: it names no offer

    const Backend& backend;
    Offers& offers;
    IpCheck& ipCheck;
    const std::function<void(const std::string& link)> open;
    std::string offer, campaign;                             // that were named last
};
