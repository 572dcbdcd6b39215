#include "game/services/SocialLoginService.h"

#include "backend/Backend.h"
#include "game/core/GameValues.h"
#include "game/services/ProgressSyncService.h"
#include "services/Analytics.h"
#include "services/SocialSignIn.h"

#include <algorithm>

const std::string& SocialLoginService::LinkedProvider() const {
    return backend.GetAccount().provider;
}

bool SocialLoginService::IsEnabled(const std::string& provider) const {
    const SocialLogin& config = values.socialLogin;
    return config.enabled && (provider == "GOOGLE" ? config.google : config.facebook);
}

bool SocialLoginService::IsPossible() const {
    return AnyProviderEnabled() && backend.IsAuthenticated();
}

std::string SocialLoginService::NameInEvents(std::string provider) {
    std::ranges::transform(provider, provider.begin(), [](unsigned char c) { return std::tolower(c); });
    return provider;
}

void SocialLoginService::Log(const char* event, const std::string& provider) const {
    analytics.LogEvent(event, {{"provider", NameInEvents(provider)}});
}

Routine SocialLoginService::SignIn(std::string provider, std::function<void(bool well)> done) {
    if (busy || !backend.IsAuthenticated()) {
        LogWarning("[SocialLogin] {}", busy ? "Social login already in progress." : "Not authenticated yet.");
        done(false);
        co_return;
    }
    busy = true;
    Log("c_social_login_initiated", provider);
    std::string token = co_await AskProvider(provider);
    bool well = false;
    if (!token.empty()) well = co_await Link(provider, token);
    noConnection = !token.empty() && !well;
    busy = false;
    Log(well ? "c_social_login_success" : "c_social_login_failed", provider);
    done(well);
}

Result<std::string> SocialLoginService::AskProvider(const std::string& provider) {
    Result<std::string> token;
    socialSignIn.SignIn(provider, [token](const std::string& answer) { token.Give(answer); });
    return token;
}

// Nobody leaves an account before her progress is safe there, or enters one whose progress can't be had.
Result<bool> SocialLoginService::Link(std::string provider, std::string token) {
    bool saved = co_await progressSync.Save();
    if (!saved) co_return false;
    std::string before = backend.GetAccount().Id();
    Json arguments = {{"body", {{"provider", provider}, {"token", token}}}};
    ApiResponse known = co_await backend.Call("AuthServer.SocialLoginRestControllerApi.SocialUserLinked", arguments);
    Account linked = co_await backend.LinkSocialUser(provider, token);
    if (linked.Id().empty()) co_return false;
    bool fetched = co_await progressSync.Fetch(linked);
    if (!fetched || !backend.Enter(linked)) co_return false;
    if (known.data != true) analytics.LogEvent("c_social_login");
    if (backend.GetAccount().Id() != before) Log("c_social_login_account_switched", provider);
    co_await progressSync.SyncAfterSignIn(); // it goes on by itself if that fails
    co_return true;
}

void SocialLoginService::RoutineFailed(std::exception_ptr failure) {
    busy = false;
    Guarded([&] { std::rethrow_exception(failure); });
}
