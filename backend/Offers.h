#pragma once
#include "backend/RestClient.h"

// What players of partners' games are offered here, and the channel on which tournaments speak.
class Offers : public RoutineOwner {
public:
    Offers(Http& http, const Backend& backend) : client(http, {backend.AddressOf("Offers"), "", Backend::gameId, true}), backend(backend) {}

    // Ids are taken in any usual form. A wrong one is an answer with an error, and nothing is sent.
    Result<ApiResponse> PartnerOfferExists(std::string gameId = Backend::gameId);
    Result<ApiResponse> ClaimSummary(std::string offerSpecId);
    Result<ApiResponse> ClaimSummary();          // of all of this game
    Result<ApiResponse> OfferId(std::string appId, std::string deviceId);        // null: there is none

    std::string ClaimPage() const;               // throws while nobody knows the player
    void OpenClaimPage(const std::function<void(const std::string& link)>& open) const { open(ClaimPage()); }

    // It holds the player's token: neither for a log nor for a browser.
    std::string TournamentChannel() const;

private:
    Result<ApiResponse> Get(const std::string& path, const std::string& type) { return client.Call("GET", path, type); }

    RestClient client;
    const Backend& backend;
};
