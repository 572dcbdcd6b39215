/*
 * Runs a sign-in from the provider's token to the player's progress. SignIn guards against a
 * second attempt and sets the time limit, AskProvider turns a callback into an awaitable result,
 * and Link saves the old progress, links, fetches the new and only then enters the account. Each
 * attempt has a number, by which a routine that wakes up late knows whether it still counts.
 */
#include "game/services/SocialLoginService.h"

#include "backend/Backend.h"
#include "game/core/GameValues.h"
#include "game/services/ProgressSyncService.h"
#include "services/Analytics.h"
#include "services/SocialSignIn.h"

#include <algorithm>

SocialLoginService::~SocialLoginService() { waits.End(this); }

const std::string& SocialLoginService::LinkedProvider() const {
    return backend.GetAccount().provider;
}

bool SocialLoginService::IsEnabled(const std::string& provider) const {
    const SocialLogin& config = values.socialLogin;
    // Whatever isn't "GOOGLE" goes by the Facebook switch.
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
    constexpr float longest = 120;
    const int attempt = ++attempts;
    busy = true;
    noConnection = false;
    Log("c_social_login_initiated", provider);
    // Running out of time frees the service for another attempt but doesn't stop this routine,
    // which may still succeed.
    waits.Add(this, longest, [this, provider, done] {
        End(provider, false);
        done(false);
    });
    std::string token = co_await AskProvider(provider);
    // With an empty token the provider gave nothing to link, so the connection isn't blamed.
    noConnection = !token.empty();               // unless it goes well
    bool well = false;
    if (noConnection) well = co_await Link(attempt, provider, token);
    // Silent if a newer attempt has begun, or if the time limit has already told of the failure. A
    // success after 130 s passes: done(false) came at 120 s, and done(true) follows, but End isn't
    // called again.
    if (attempt != attempts || (!busy && !well)) co_return;
    if (busy) End(provider, well);
    done(well);
}

void SocialLoginService::End(const std::string& provider, bool well) {
    waits.End(this);
    busy = false;
    Log(well ? "c_social_login_success" : "c_social_login_failed", provider);
}

Result<std::string> SocialLoginService::AskProvider(const std::string& provider) {
    Result<std::string> token;
    // The callback has its own copy of the result, as the local one is gone when a late answer
    // comes.
    socialSignIn.SignIn(provider, [token](const std::string& answer) { token.Give(answer); });
    return token;
}

// Nobody leaves an account before her progress is safe there, or enters one whose progress can't be had.
Result<bool> SocialLoginService::Link(int attempt, std::string provider, std::string token) {
    bool saved = co_await progressSync.Save();
    if (!saved) co_return false;
    // Taken before Enter, since afterwards the former Id can't be had from the backend.
    std::string before = backend.GetAccount().Id();
    Json arguments = {{"body", {{"provider", provider}, {"token", token}}}};
    ApiResponse known = co_await backend.Call("AuthServer.SocialLoginRestControllerApi.SocialUserLinked", arguments);
    if (attempt != attempts) co_return false;    // by now she may be somebody else
    Account linked = co_await backend.LinkSocialUser(provider, token);
    if (linked.Id().empty()) co_return false;
    bool fetched = co_await progressSync.Fetch(linked);
    // Enter comes last, so any failure up to here leaves her in the account she had.
    if (!fetched || attempt != attempts || !backend.Enter(linked)) co_return false;
    if (known.data == false) analytics.LogEvent("c_social_login");
    if (backend.GetAccount().Id() != before) Log("c_social_login_account_switched", provider);
    co_await progressSync.SyncAfterSignIn(); // it goes on by itself if that fails
    co_return true;
}
