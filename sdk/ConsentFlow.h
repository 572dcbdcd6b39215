#pragma once
#include "engine/base/Clock.h"
#include "sdk/Consent.h"

#include <cmath>

// How the asking went, in the words that support knows.
struct ConsentResult {
    std::string outcome, problem;
    double seconds;
    ConsentService::Status status;
    bool canChange = false;
};

// Has the player asked at the start, and again later if that came to nothing.
class ConsentFlow {
public:
    ConsentFlow(const Clock& clock, Waits& waits, ConsentService& service, ConsentState& state)
        : clock(clock), waits(waits), service(service), state(state) {}

    void Start(Action ended) { Ask("", std::move(ended)); }      // also without an answer
    void ComeBack();                             // to the game, perhaps with a better connection

    // The way to another answer, for which the settings have a button.
    bool CanChange() const {
        return service.GetStatus() == ConsentService::Status::Obtained || service.GetPrivacyOptions() == ConsentService::Status::Required;
    }
    void Change();

    Signal<const ConsentResult&> asked;
    std::function<bool()> isOnline = [] { return true; };

private:
    void Ask(const std::string& again, Action ended);
    void End(const std::string& outcome, const std::string& problem);
    void TryLater();
    void AskAgain();

    const Clock& clock;
    Waits& waits;
    ConsentService& service;
    ConsentState& state;
    bool isBusy = false;
    double lastTry = INFINITY;
    int timedTries = 0;
};
