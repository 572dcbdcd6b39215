/*
 * Leads the player to an answer and tries again while ads can't be requested. Ask refreshes the
 * service and shows the form if consent is required; End publishes the state, reports the outcome
 * and sets up the next try. While isBusy is set, neither a retry nor Change begins.
 */
#include "sdk/ConsentFlow.h"

#include "sdk/QaMessage.h"

static constexpr float betweenTries = 30;      // seconds
static constexpr int mostTimedTries = 10;

void ConsentFlow::Ask(const std::string& again, Action ended) {
    isBusy = true;
    lastTry = clock.Seconds();
    // Copied into the callbacks, which may run after Ask has returned.
    auto end = [this, again, ended](const std::string& outcome, const std::string& problem) {
        End(again + outcome, problem);
        if (ended) ended();
    };
    service.Refresh([this, end, again](const std::string& problem) {
        if (!problem.empty()) return end("update_error", problem);
        if (service.GetStatus() != ConsentService::Status::Required) return end(again.empty() ? "previous_consent" : "consent_gathered", "");
        service.ShowForm([this, end, again](const std::string& problem) {
            bool isOpen = again.empty() && !service.CanRequestAds();             // she has closed it without an answer
            end(!problem.empty() ? "form_error" : isOpen ? "cannot_request_ads" : "consent_gathered", problem);
        });
    });
}

void ConsentFlow::End(const std::string& outcome, const std::string& problem) {
    isBusy = false;
    // Comes first, so that those who listen to asked, and TryLater, see the new state.
    state.Publish();
    double seconds = clock.Seconds() - lastTry;
    LogInfo("[KorvoSdkCheck] Consent flow: outcome={} ump={} privacyOptions={} canRequestAds={} durationMs={:.0f}{}", outcome,
            NameOf(service.GetStatus()), NameOf(service.GetPrivacyOptions()), TrueOrFalse(service.CanRequestAds()), seconds * 1000,
            problem.empty() ? "" : " error=" + problem);
    asked({outcome, problem, seconds, service.GetStatus(), CanChange()});
    // A try by ComeBack can leave a timed one waiting; it is ended before TryLater sets up
    // another.
    waits.End(&timedTries);
    TryLater();
}

void ConsentFlow::TryLater() {
    if (!state.Current().canRequestAds && timedTries < mostTimedTries) waits.Add(&timedTries, betweenTries, [this] {
        if (!isOnline()) return TryLater();      // that was no try
        timedTries++;
        AskAgain();
    });
}

void ConsentFlow::AskAgain() {
    if (!isBusy && !state.Current().canRequestAds && isOnline()) Ask("retry_", {});
}

void ConsentFlow::ComeBack() {
    // Before the first Ask lastTry is infinite, so the difference is minus infinity and nothing is
    // asked.
    if (clock.Seconds() - lastTry >= betweenTries) AskAgain();
}

void ConsentFlow::Change() {
    // Returns if a try or a form is under way, and otherwise marks this one in the same step.
    if (std::exchange(isBusy, true)) return;
    service.ShowForm([this](const std::string& problem) {
        isBusy = false;
        if (!problem.empty()) LogWarning("the form for the player's choices doesn't open: {}", problem);
    });
}
