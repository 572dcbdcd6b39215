#include "backend/Backend.h"

#include "backend/Request.h"
#include "backend/Tokens.h"

#include <sys/utsname.h>

static const std::string gameId = "7a1d3c52-6c0e-4b7f-9a64-2f1e8d5b0c93";

Backend::Backend(Options options, Http& http, const Clock& clock, Waits& waits)
    : address(std::move(options.address)), http(http), clock(clock), waits(waits), files(options.home), account(files.Read()) {
    utsname system{};
    uname(&system);
    device.name = system.nodename;
    device.model = system.machine;
    device.osVersion = fmt::format("{} {}", system.sysname, system.release);
}

static ApiResponse Judge(const Operation& operation, const Http::Answer& answer) {
    ApiResponse response{answer.status, nullptr, answer.problem, answer.headers, answer.body};
    if (answer.status && answer.status / 100 != 2) response.errorText = std::to_string(answer.status);
    try {
        if (response.errorText.empty()) response.data = ReadResult(operation, answer.body);
    } catch (const std::exception&) {            // its text might quote the answer
        response.statusCode = 500;
        response.errorText = "the answer can't be read";
    }
    if (!response.errorText.empty()) response.errorText = fmt::format("Error calling {}: {}", operation.name, response.errorText);
    return response;
}

Result<ApiResponse> Backend::Send(const Operation& operation, const Json& arguments, const std::string& token) {
    Result<ApiResponse> result;
    if (address.empty()) {
        result.Give({.errorText = "no server is known"});
        return result;
    }
    try {
        http.Send(MakeRequest(address, operation, arguments, {.gameId = gameId, .token = token}),
                  [result, operation](const Http::Answer& answer) { result.Give(Judge(operation, answer)); });
    } catch (const std::exception& error) {
        result.Give({.statusCode = 400, .errorText = error.what()});
    }
    return result;
}

Result<ApiResponse> Backend::Call(OperationName name, Json arguments) {
    std::string token = account.accessToken;
    ApiResponse answer = co_await Send(name.operation, arguments, token);
    if (answer.statusCode != 401 || name.operation.api->proof != Proof::Player || token.empty()) co_return answer;
    bool renewed = token != account.accessToken;             // meanwhile, for somebody else
    if (!renewed) renewed = co_await RenewOnce();
    if (renewed) answer = co_await Send(name.operation, arguments, account.accessToken);
    co_return answer;
}

Routine Backend::Start() {
    if (address.empty()) {
        LogInfo("no server is known, so nothing is asked of any");
        co_return;
    }
    constexpr float longest = 300;
    for (float pause = 1; !isAuthenticated; pause = std::min(2 * pause, longest)) {
        if (account.accessToken.empty()) isAuthenticated = co_await Register();
        else if (!IsExpired(account.accessToken, clock.Now())) isAuthenticated = true;
        else isAuthenticated = co_await RenewOnce();
        if (!isAuthenticated) co_await waits.Wait(this, pause);
    }
    LogInfo("Authenticated : True");
    authenticated();
}

Result<bool> Backend::Register() {
    LogInfo("[KorvoSdkCheck] Backend request: name=registration adIds={}", device.areAdIdsAllowed ? "included" : "excluded");
    OperationName name = device.areAdIdsAllowed ? OperationName("AuthServer.UserRestControllerApi.CreateByDeviceId")
                                                : "AuthServer.UserRestControllerApi.CreateByDeviceIdWithoutAdIds";
    Json request = {{"platform", "ANDROID"}, {"brand", device.model}, {"model", device.model}, {"osVersion", device.osVersion},
                    {"deviceId", device.id}, {"vendorAdId", device.vendorAdId}, {"idfv", ""}};
    Json arguments = {{"body", request}};
    ApiResponse answer = co_await Send(name.operation, arguments, "");
    bool isSame = answer.errorText.empty() && answer.data["user"]["id"] == account.Id();
    std::string provider = isSame ? account.provider : "";       // she stays signed in
    if (answer.errorText.empty() && Take(answer.data, provider)) co_return true;
    LogWarning("Anonymous Login Error: {}", answer.errorText.empty() ? "the answer names no player" : answer.errorText);
    co_return false;
}

// One renewal for all who wait.
Result<bool> Backend::RenewOnce() {
    if (!renewal || renewal->await_ready()) renewal = Renew();
    return *renewal;
}

// Only a server that refuses the token ends an account's session. The device then asks for its own one, which mostly is
// the same.
Result<bool> Backend::Renew() {
    std::string before = account.refreshToken;
    Json arguments = {{"refreshToken", before}};
    OperationName refresh = "AuthServer.TokenControllerApi.GrantTokenByRefreshToken";
    ApiResponse answer = co_await Send(refresh.operation, arguments, "");
    if (account.refreshToken != before) co_return true;      // she has signed in meanwhile
    if (answer.statusCode == 400 || answer.statusCode == 401 || answer.statusCode == 403) {
        bool registered = co_await Register();
        co_return registered;
    }
    Json welcome = {{"user", account.user}, {"token", answer.data}};
    if (answer.errorText.empty() && Take(welcome, account.provider)) co_return true;
    LogWarning("Failed to refresh tokens: {}", answer.errorText.empty() ? "the answer has none" : answer.errorText);
    co_return false;
}

bool Backend::Take(const Json& welcome, const std::string& provider) {
    const Json &user = welcome["user"], &token = welcome["token"];
    if (!user.is_object() || !token.is_object()) return false;
    Account fresh{TextOf(token["access_token"]), TextOf(token["refresh_token"]), user, provider};
    if (fresh.accessToken.empty() || fresh.refreshToken.empty()) return false;
    bool isOther = fresh.Id() != account.Id();
    account = fresh;
    files.Write(account);
    if (isOther) userChanged();
    return true;
}

Result<ApiResponse> Backend::LinkSocialUser(std::string provider, std::string token) {
    Json arguments = {{"body", {{"provider", provider}, {"token", token}}}};
    ApiResponse answer = co_await Call("AuthServer.SocialLoginRestControllerApi.LinkUser", arguments);
    if (answer.errorText.empty() && !Take(answer.data, provider)) answer.errorText = "the answer names no player";
    co_return answer;
}

void Backend::RoutineFailed(std::exception_ptr failure) {
    Guarded([&] { std::rethrow_exception(failure); });
}
