#pragma once
#include "services/ConsentService.h"

// What others may learn of the player. As long as she hasn't been asked that is nothing.
struct Consent {
    std::optional<bool> gdprApplies;             // the European law; nothing: no answer yet
    std::string purposes, vendors, additional;   // a digit for each purpose and vendor; the ids of further ones
    std::optional<bool> usOptOut;                // by a law of a US state
    bool doNotSell = false;
    bool canRequestAds = false;                  // she has answered, or needn't: to know the law isn't enough

    bool operator==(const Consent&) const = default;

    bool AnalyticsAllowed() const { return Allows({1}, false); }
    bool AdStorageAllowed() const { return Allows({1}, true); }
    bool AdUserDataAllowed() const { return Allows({1, 7}, true); }
    bool AdPersonalizationAllowed() const { return Allows({3, 4}, true); }
    std::optional<bool> MediationHasUserConsent() const;         // nothing: it needn't be told
    std::string Text() const;                    // for support

private:
    bool Allows(std::initializer_list<int> needed, bool byVendor) const;
};

// The one place that knows the player's answer, and tells each change to all who must keep to it.
class ConsentState {
public:
    ConsentState(Preferences& preferences, ConsentService& service);

    const Consent& Current() const { return current; }
    bool IsKnown() const { return isKnown; }
    std::string Summary() const;                 // how this run has begun, for support
    void Publish();                              // what is stored now, if it is an answer and another one than before

    // Now, if she has answered already, and at every new answer.
    void WhenKnown(std::function<void(const Consent&)> listener);
    Signal<const Consent&> known;                // every new answer

private:
    Consent Read();

    Preferences& preferences;
    const ConsentService& service;
    Consent current;
    bool isKnown = false;
};
