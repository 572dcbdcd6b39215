#pragma once
#include "backend/AccountFiles.h"
#include "backend/Operations.h"
#include "engine/base/Clock.h"
#include "engine/base/Result.h"
#include "engine/base/Waits.h"
#include "engine/net/Http.h"

#include <map>

struct Caller;

// What a server has answered, or why it hasn't.
struct ApiResponse {
    int statusCode = 0;                          // its own; 400 also for a wrong call, 500 for what can't be read; 0: no answer
    Json data = {};                              // the operation's result
    std::string errorText = {};                  // empty: all went well. It tells no secrets
    Http::Headers headers = {};
    std::string rawContent = {};
};

// What our servers learn about this device. Its id comes from the attribution service and is as good as a password.
struct DeviceInfo {
    std::string id, name, model, processor, osVersion;
    bool areAdIdsAllowed = false;                // by the player's consent
    std::string vendorAdId;
    std::string network = "KorvoUnknownNetwork", campaign = "KorvoUnknownCampaign", channel = "KorvoUnknownTrackerName";
};

// Our own servers, and the player's account there. The game waits for neither: without an address, a network or an
// account each call fails, and that is all.
//
//     Json arguments = {{"key", "zn1_progress_v1"}};
//     ApiResponse answer = co_await backend.Call("Game.WalletRestControllerApi.GetValue", arguments);
//     if (answer.statusCode == 404) ...
class Backend : public RoutineOwner {
public:
    struct Options {
        std::string address;                     // of all our servers; none: there are none
        std::filesystem::path home;              // where the account is kept, and servers.json
    };
    static const std::string gameId;

    Backend(Options options, Http& http, const Clock& clock, Waits& waits);
    ~Backend() { waits.End(this); }

    // Asks for the account of this device until it is there, the more seldom the longer it takes.
    Routine Start();
    bool HasAddress() const { return !AddressOf("AuthServer").empty(); }
    // A server may have one of its own, told in servers.json: {"Profile": "https://profiles.example.com"}.
    std::string AddressOf(const std::string& server) const;
    bool IsAuthenticated() const { return isAuthenticated; }
    Signal<> authenticated;                      // once a run

    // As this player. Operations.h lists what there is. Arguments stand under their names, what is sent under "body".
    Result<ApiResponse> Call(OperationName name, Json arguments);
    Result<ApiResponse> Call(OperationName name) { return Call(name, Json::object()); }
    Result<ApiResponse> CallAs(const Account& player, OperationName name, const Json& arguments) {
        return Send(name.operation, arguments, player.accessToken);
    }
    // Who asks for the games' settings has a build key, who saves external events a password.
    Result<ApiResponse> CallWith(const Caller& proof, OperationName name, const Json& arguments);

    const Account& GetAccount() const { return account; }
    // Whose account that sign-in leads to; without an id: nobody's. She is this device's player once she enters.
    Result<Account> LinkSocialUser(std::string provider, std::string token);
    bool Enter(const Account& player) { return Replace(account.accessToken, player); }
    bool Restore();                              // who was here before the last sign-in; false: nobody knows
    // Where a browser signs her in, with "google", "facebook" ... or with whom she chooses there. It comes back by that scheme.
    std::string SignInPage(const std::string& userId, const std::string& scheme, const std::string& provider = "") const;

    DeviceInfo device;

private:
    Result<ApiResponse> Send(const Operation& operation, const Json& arguments, const std::string& token);
    Result<ApiResponse> Send(const Operation& operation, const Json& arguments, Caller caller);
    Result<bool> Register();
    Result<bool> Renew();
    Result<bool> RenewOnce();
    bool Replace(const std::string& session, const Account& fresh);
    Routine Keep();

    const std::string address;
    const std::map<std::string, std::string> addresses;          // of their own
    Http& http;
    const Clock& clock;
    Waits& waits;
    const AccountFiles files;
    Account account;
    bool isAuthenticated = false;
    std::optional<Result<bool>> renewal;       // shared by all who wait for it
};
