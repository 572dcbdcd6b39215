/*
 * Holds the player's account in memory and on disk and sends her calls with its token. Start
 * registers the device or renews the tokens until an attempt succeeds, then fires authenticated.
 * Call goes through Send, where Judge turns the raw answer into an ApiResponse, and after a 401 it
 * may wait for RenewOnce and try once more. Register and Renew put their answers through Replace,
 * which checks that the account hasn't changed while they waited. The coroutines share account, so
 * what must outlast a co_await is copied before it.
 */
#include "backend/Backend.h"

#include "backend/Request.h"
#include "backend/Tokens.h"
#include "engine/base/Development.h"
#include "engine/base/DeviceKind.h"
#include "engine/base/Files.h"

#include <regex>
#include <sys/utsname.h>

const std::string Backend::gameId = "7a1d3c52-6c0e-4b7f-9a64-2f1e8d5b0c93";

// A missing, broken or wrongly shaped servers.json gives an empty map, and AddressOf then answers
// with the common address for all servers.
static std::map<std::string, std::string> ReadAddresses(const std::filesystem::path& folder) {
    const std::filesystem::path file = folder / "servers.json";
    try {
        if (!folder.empty() && std::filesystem::exists(file)) return Json::parse(ReadFile(file)).get<std::map<std::string, std::string>>();
    } catch (const std::exception& error) {
        LogWarning("{} can't be read: {}", file.string(), error.what());
    }
    return {};
}

// Members are set up in the order of their declaration, so files has to stand before account,
// which is read through it. The device's id, its vendorAdId and the consent are not filled in
// here; Register sends them as they stand when it runs.
Backend::Backend(Options options, Http& http, const Clock& clock, Waits& waits)
    : address(std::move(options.address)), addresses(ReadAddresses(options.home)), http(http), clock(clock), waits(waits),
      files(options.home), account(files.Read()) {
    utsname system{};
    uname(&system);
    device.name = system.nodename;
    device.model = DeviceKind::Here().model;
    device.processor = DeviceKind::Here().processor;
    device.osVersion = fmt::format("{} {}", system.sysname, system.release);
}

// What a server writes when it refuses, for the log. Its long words may be tokens, or ids that open an account.
static std::string WithoutSecrets(const std::string& refusal) {
    static const std::regex secrets(R"([\w.~%+=-]{24,})"), blanks(R"([\s[:cntrl:]]+)");
    constexpr size_t most = 200;
    // Long words go before the cut to 200, for a token cut short there could fall under 24
    // characters and no longer match.
    std::string told = std::regex_replace(refusal.substr(0, 5 * most), secrets, "...");
    return Trimmed(std::regex_replace(told, blanks, " ").substr(0, most));
}

// A status outside 200 to 299 is an error with the server's text behind it: 404 with the body "no
// key" ends as "Error calling ...: 404 no key". Status 0 keeps the problem that came with the
// answer. The result is read only where there is no error, and if that fails the status becomes
// 500, whatever the server sent.
static ApiResponse Judge(const Operation& operation, const Http::Answer& answer) {
    ApiResponse response{answer.status, nullptr, answer.problem, answer.headers, Http::Text(answer)};
    if (answer.status && answer.status / 100 != 2)
        response.errorText = Trimmed(fmt::format("{} {}", answer.status, WithoutSecrets(response.rawContent)));
    try {
        if (response.errorText.empty()) response.data = ReadResult(operation, response.rawContent);
    } catch (const std::exception&) {            // its text might quote the answer
        response.statusCode = 500;
        response.errorText = "the answer can't be read";
    }
    if (!response.errorText.empty()) response.errorText = fmt::format("Error calling {}: {}", operation.name, response.errorText);
    return response;
}

std::string Backend::AddressOf(const std::string& server) const {
    auto own = addresses.find(server);
    return own == addresses.end() ? address : own->second;
}

Result<ApiResponse> Backend::Send(const Operation& operation, const Json& arguments, const std::string& token) {
    return Send(operation, arguments, Caller{.token = token});
}

Result<ApiResponse> Backend::Send(const Operation& operation, const Json& arguments, Caller caller) {
    Result<ApiResponse> result;
    const std::string to = AddressOf(std::string(operation.api->server.name));
    if (to.empty()) {
        result.Give({.errorText = "no server is known"});
        return result;
    }
    caller.gameId = gameId;
    try {
        http.Send(MakeRequest(to, operation, arguments, caller),
                  [result, operation](const Http::Answer& answer) { result.Give(Judge(operation, answer)); });
    } catch (const std::exception& error) {
        result.Give({.statusCode = 400, .errorText = error.what()});
    }
    return result;
}

Result<ApiResponse> Backend::Call(OperationName name, Json arguments) {
    // Kept from before the wait, since account may be another one afterwards. If token A was sent
    // and B is there now, the call goes out again without a renewal, but only if the id is still
    // the same. A second 401 is returned as it is.
    std::string token = account.accessToken, player = account.Id();
    ApiResponse answer = co_await Send(name.operation, arguments, token);
    if (answer.statusCode != 401 || name.operation.api->proof != Proof::Player || token.empty()) co_return answer;
    bool renewed = token != account.accessToken;             // meanwhile, for somebody else
    if (!renewed) renewed = co_await RenewOnce();
    bool isHers = account.Id() == player;        // what one player sends never reaches another's account
    if (renewed && isHers) answer = co_await Send(name.operation, arguments, account.accessToken);
    co_return answer;
}

Result<ApiResponse> Backend::CallWith(const Caller& proof, OperationName name, const Json& arguments) {
    return Send(name.operation, arguments, proof);
}

Routine Backend::Start() {
    if (!HasAddress()) {
        LogInfo("no server is known, so nothing is asked of any");
        co_return;
    }
    constexpr float longest = 300;
    // The pauses run 1, 2, 4 up to 256 and then stay at 300. The account is looked at afresh in
    // each round, so a sign-in during a pause ends the loop without a request if its token hasn't
    // expired.
    for (float pause = 1; !isAuthenticated; pause = std::min(2 * pause, longest)) {
        if (account.Id().empty()) isAuthenticated = co_await Register();
        else if (!IsExpired(account.accessToken, clock.Now())) isAuthenticated = true;
        else isAuthenticated = co_await RenewOnce();
        if (!isAuthenticated) co_await waits.Wait(this, pause);
    }
    LogInfo("Authenticated : True");
    authenticated();
}

static Account ReadWelcome(const Json& answer, const std::string& provider) {
    // Working on a copy lets a missing "user" or "token" turn up as null. Both have to be objects;
    // otherwise the account comes back empty, and Replace refuses it.
    Json welcome = answer.is_object() ? answer : Json::object(), user = welcome["user"], token = welcome["token"];
    if (!user.is_object() || !token.is_object()) return {};
    return {TextOf(token["access_token"]), TextOf(token["refresh_token"]), user, provider};
}

Result<bool> Backend::Register() {
    LogDetail("[KorvoSdkCheck] Backend request: name=registration adIds={}", device.areAdIdsAllowed ? "included" : "excluded");
    OperationName name = device.areAdIdsAllowed ? OperationName("AuthServer.UserRestControllerApi.CreateByDeviceId")
                                                : "AuthServer.UserRestControllerApi.CreateByDeviceIdWithoutAdIds";
    Json request = {{"platform", "ANDROID"}, {"brand", device.model}, {"model", device.model}, {"osVersion", device.osVersion},
                    {"deviceId", device.id}, {"vendorAdId", device.vendorAdId}, {"idfv", ""}};
    Json arguments = {{"body", request}};
    std::string session = account.accessToken;
    ApiResponse answer = co_await Send(name.operation, arguments, "");
    Account own = ReadWelcome(answer.data, "");
    if (own.Id() == account.Id()) own.provider = account.provider;           // she stays signed in
    if (Replace(session, own)) co_return true;
    LogError("Anonymous Login Error: {}", answer.errorText.empty() ? "the answer names no player" : answer.errorText);
    co_return false;
}

// One renewal for all who wait.
Result<bool> Backend::RenewOnce() {
    // A renewal that has ended isn't handed out again, so a later 401 starts a new one.
    if (!renewal || renewal->await_ready()) renewal = Renew();
    return *renewal;
}

// Only a server that doesn't know the token any more ends an account's session; a firewall on the way forbids it. The
// device then asks for its own one, which mostly is the same.
Result<bool> Backend::Renew() {
    const Account before = account;
    Json arguments = {{"refreshToken", before.refreshToken}};
    OperationName refresh = "AuthServer.TokenControllerApi.GrantTokenByRefreshToken";
    ApiResponse answer = co_await Send(refresh.operation, arguments, "");
    // This comes before the look at the status: a refusal was meant for the old refresh token and
    // mustn't replace who is here now.
    if (account.accessToken != before.accessToken) co_return true;           // she has signed in meanwhile
    if (answer.statusCode == 400 || answer.statusCode == 401 || answer.statusCode == 404) {
        bool registered = co_await Register();
        co_return registered;
    }
    // The user from before is put beside the new tokens, so that both can be read like a welcome.
    // If the answer brought no tokens, accessToken stays empty and Replace returns false.
    Account renewed = ReadWelcome({{"user", before.user}, {"token", answer.data}}, before.provider);
    if (renewed.refreshToken.empty()) renewed.refreshToken = before.refreshToken;        // it stays good
    if (Replace(before.accessToken, renewed)) co_return true;
    LogError("Failed to refresh tokens: {}", answer.errorText.empty() ? "the answer has none" : answer.errorText);
    co_return false;
}

// The only way to another account. An answer speaks for the session in which it was asked for, so one that comes after a
// sign-in changes nothing; neither does one that names no player.
bool Backend::Replace(const std::string& session, const Account& fresh) {
    if (session != account.accessToken || fresh.accessToken.empty() || fresh.Id().empty()) return false;
    account = fresh;
    Keep();
    return true;
}

// Reads account anew at each attempt, so after a failed write the newest one is stored, even if it
// changed during the pause.
Routine Backend::Keep() {
    constexpr float pause = 10;
    while (!files.Write(account)) co_await waits.Wait(this, pause);
}

Result<Account> Backend::LinkSocialUser(std::string provider, std::string token) {
    // The copy is made before the server is asked. Its answer is handed back without being put
    // into account; Enter does that.
    files.BackUp();
    Json arguments = {{"body", {{"provider", provider}, {"token", token}}}};
    ApiResponse answer = co_await Call("AuthServer.SocialLoginRestControllerApi.LinkUser", arguments);
    Account linked = ReadWelcome(answer.data, provider);
    if (linked.Id().empty())
        LogError("[SocialLogin] Link failed: {}", answer.errorText.empty() ? "the answer names no player" : answer.errorText);
    co_return linked;
}

bool Backend::Restore() {
    if (!files.Restore()) return false;
    account = files.Read();
    return true;
}

// With user "u1", scheme "game" and provider "google" the address ends in
// /v3/users/social-login/u1?schema=game&kc_idp_hint=google.
std::string Backend::SignInPage(const std::string& userId, const std::string& scheme, const std::string& provider) const {
    return AddressOf("AuthServer") + "/v3/users/social-login/" + Http::Escaped(userId) + "?schema=" + Http::Escaped(scheme) +
           (provider.empty() ? "" : "&kc_idp_hint=" + Http::Escaped(provider));
}
