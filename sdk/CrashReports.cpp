/*
 * Waits for analytics to start, then keeps looking at the errors that ErrorEar has gathered and
 * sends the faults among them on as fatal reports, with the player's tokens and device ids masked.
 */
#include "sdk/CrashReports.h"

static constexpr size_t mostKnown = 100;

CrashReports::CrashReports(Sdk& sdk, const Backend& backend, CrashReporter& reporter) : sdk(sdk), backend(backend), reporter(reporter) {
    sdk.WhenAnalyticsStarted([this] { Listen(); });
}

Routine CrashReports::Listen() {
    ErrorEar errors;
    while (true) {
        co_await sdk.waits.Wait(this, 0);
        for (const ErrorEar::Error& error : errors.Take())
            if (error.isFault) Report(error.text);
    }
}

// Whoever has a token or the device's id is the player.
void CrashReports::Report(std::string error) {
    if (!sdk.IsAnalyticsStarted() || !sdk.consent.Current().AnalyticsAllowed()) return;
    const Account& account = backend.GetAccount();
    // The test for empty comes first: find matches an empty text everywhere, so the loop would not
    // end.
    for (const std::string& secret : {account.accessToken, account.refreshToken, account.DeviceId(), sdk.origin.DeviceId()})
        for (size_t at; !secret.empty() && (at = error.find(secret)) != error.npos;) error.replace(at, secret.size(), "...");
    // Size is tested first, so after 100 different texts nothing more is kept or reported. Masking
    // comes before the comparison: two errors that differ in a token alone count as one.
    if (known.size() < mostKnown && known.insert(error).second) reporter.ReportFatal(error);
}

void CrashReports::RoutineFailed(std::exception_ptr) {}          // who would be told?
