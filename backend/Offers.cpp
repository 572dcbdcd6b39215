/*
 * Checks ids and the player before asking the offers server, and builds two addresses for others
 * to open. A refused request comes back as an answer with status 400, so callers handle it like
 * one from the server. ClaimPage has no answer to carry an error and throws instead. Claims are
 * asked for the account the backend holds at the call, so the player must be authenticated first.
 */
#include "backend/Offers.h"

static Result<ApiResponse> Refuse(const std::string& why) {
    Result<ApiResponse> refused;
    refused.Give({.statusCode = 400, .errorText = why});
    return refused;
}

static std::string DeviceOf(const Account& player) {
    return Http::Escaped(TextOf(player.user.value("deviceId", Json())));
}

Result<ApiResponse> Offers::PartnerOfferExists(std::string gameId) {
    // A blank id stands for this game's own. ReadUuid gives an empty text for what is no uuid, so
    // the check below stops it before it becomes part of a path.
    std::string id = ReadUuid(Trimmed(gameId).empty() ? Backend::gameId : gameId);
    if (id.empty()) return Refuse('\'' + Trimmed(gameId) + "' is not a valid game id.");
    return Get("/offer-specs/partner-offer-spec-exist/" + id, "bool");
}

Result<ApiResponse> Offers::ClaimSummary(std::string offerSpecId) {
    std::string id = ReadUuid(offerSpecId), player = backend.GetAccount().Id();
    if (id.empty()) return Refuse('\'' + offerSpecId + "' is not a valid offer spec id.");
    if (player.empty()) return Refuse("Authentication failed. Please authenticate before requesting an offer claim summary.");
    return Get("/offer-claims/summary/" + id + "?partnerUserId=" + Http::Escaped(player), "[OfferClaimSummary]");
}

Result<ApiResponse> Offers::ClaimSummary() {
    const Account& player = backend.GetAccount();
    if (player.Id().empty()) return Refuse("Authentication failed. Please authenticate before requesting an offer claim summary.");
    return Get("/offer-claims/summary/by-app/" + Backend::gameId + "?deviceId=" + DeviceOf(player) + "&partnerUserId=" +
                   Http::Escaped(player.Id()), "[OfferClaimSummary]");
}

Result<ApiResponse> Offers::OfferId(std::string appId, std::string deviceId) {
    std::string id = ReadUuid(appId);
    if (id.empty()) co_return co_await Refuse('\'' + appId + "' is not a valid app id.");
    if (Trimmed(deviceId).empty()) co_return co_await Refuse("A device id is required.");
    ApiResponse answer = co_await Get("/offers/by-app-and-device-id?app=" + id + "&deviceId=" + Http::Escaped(deviceId), "text");
    // Data that is no text becomes an empty id here, and then null. Only the data is replaced, so
    // the status and error of a failed request still reach the caller.
    std::string offer = ReadUuid(TextOf(answer.data));
    answer.data = offer.empty() ? Json() : Json(offer);
    co_return answer;
}

std::string Offers::ClaimPage() const {
    const Account& player = backend.GetAccount();
    if (player.Id().empty()) throw std::runtime_error("Authentication failed. Please authenticate before making a claim.");
    return backend.AddressOf("Offers") + "/offer-claims/create/" + Backend::gameId + "?deviceId=" + DeviceOf(player) + "&partnerUserId=" +
           Http::Escaped(player.Id());
}

std::string Offers::TournamentChannel() const {
    std::string address = backend.AddressOf("TournamentChannel");
    return "ws" + address.substr(address.find_first_of("s:")) + "/v1.0.11/ws?token=" + Http::Escaped(backend.GetAccount().accessToken) +
           "&gameId=" + Backend::gameId;
}
