#pragma once
#include "engine/base/Signal.h"
#include "services/Service.h"

#include <optional>
#include <string>

class Node;

enum class AdFormat { Banner, Interstitial, Rewarded, AppOpen, Display };

// What a network calls one source of its advertisements.
struct AdUnit {
    AdFormat format;
    std::string id;
};

// What one that was seen has earned.
struct AdPayment {
    AdUnit unit;
    double amount;                               // in whole units of the currency
    std::string currency = "USD", payer = "Unknown", precision = "Estimated";
    std::string id = {};                         // by which its network knows the advertisement
};

// What its network tells of an advertisement that was loaded or shown, or why there is none.
struct AdReport {
    bool well;
    std::string payer = {}, placement = {};      // who fills it, and how its place is called there
    std::string errorCode = {}, errorMessage = {};
};

// One advertisement on its way to the player. What its network says again changes nothing.
class AdShow {
public:
    AdShow(AdReport loaded, Action opened, Action earned, Action kept)
        : report(std::move(loaded)), opened(std::move(opened)), earned(std::move(earned)), kept(std::move(kept)) {}

    // For the network.
    bool IsWanted();               // just before it would cover the game. False: nobody waits for it now, so it stays loaded
    void Open();                   // it covers the game; then it counts, whoever still waits for it
    void Earn();                   // it was watched to its end, however late that is told
    void Fail(const std::string& errorCode, const std::string& errorMessage);

    // For who has asked for it.
    bool IsAwaited() const { return state == State::Awaited; }
    bool HasOpened() const { return state == State::Opened; }
    bool HasFailed() const { return state == State::Failed; }
    bool HasEarned() const { return !earned; }
    bool IsMissing() const { return state == State::GivenUp; }   // its network has said nothing of it so far
    void GiveUp();                 // unless it has opened
    const AdReport& Report() const { return report; }

private:
    enum class State { Awaited, Opened, Failed, GivenUp } state = State::Awaited;
    AdReport report;
    Action opened, earned, kept;
};

// Outside networks of advertisements. What they are asked before they have started waits there.
class AdNetwork : public Service {
public:
    using Loaded = std::function<void(const AdReport&)>;

    void Start(const std::string& seller, std::function<void(bool well)> done) { Begin(seller, EvenLate(std::move(done), 30, false)); }
    void Load(const AdUnit& unit, Loaded done) { Ask(unit, Once(std::move(done), 60, {.well = false, .errorMessage = "no answer"})); }   // one more
    virtual void Show(const AdUnit&, std::shared_ptr<AdShow>) = 0;                   // one that is loaded
    virtual bool IsOpen() const = 0;                                                 // one covers the game
    virtual void SetBanner(std::optional<AdUnit>) = 0;                               // below the game, or none
    virtual void Fill(Node& frame, const AdUnit&) = 0;                               // a piece of a scene, with one that is loaded
    virtual void SetUserConsent(bool) = 0;       // to advertisements that suit her, where the law asks for it
    virtual void SetDoNotSell(bool) = 0;         // what it knows of her
    Signal<const AdPayment&> paid;
    virtual void SetExtra(const std::string& name, const std::string& value, const std::string& unit = "") = 0;      // for the mediation
    Signal<AdFormat> clicked;                    // the player follows one

protected:
    using Service::Service;
    virtual void Begin(const std::string& seller, std::function<void(bool well)> done) = 0;
    virtual void Ask(const AdUnit&, Loaded done) = 0;
};
