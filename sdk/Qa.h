#pragma once
#include "sdk/QaDelivery.h"

// Lets a tester read along what the game does. Only on a device that was paired with that tester by hand; on all others
// nothing is asked, kept or sent.
class Qa : public RoutineOwner {
public:
    Qa(Sdk& sdk, Ads& ads, Backend& backend, BackendServices& services, std::function<bool()> isOnline);
    ~Qa();

    void Start(const std::string& code);         // goes on as the last run has ended, or pairs with that code
    bool IsOn() const { return delivery != nullptr; }
    Signal<bool> switched;

    Routine Pair(std::string code, std::string deviceAlias);     // with the code that the tester has given
    Routine CheckPairing();                      // the tester can end it, too
    void Unpair();

    // Tells the tester each time what make() returns. It isn't called while nobody reads.
    template <class... Args, class Make> void Hear(Signal<Args...>& signal, Make make) {
        signal.Add([this, make](Args... args) { if (delivery) delivery->Add(make(args...)); });
    }
    void Add(const QaMessage& message) { if (delivery) delivery->Add(message); }
    void AddOnce(const QaMessage& message) { if (delivery) delivery->AddOnce(message); }

    // What is said to whoever holds the device, also in the log.
    void Say(const std::string& line);
    Signal<const std::string&> said;
    std::map<std::string, std::string> typed;    // what she has typed in this run, by its name
    std::string session;                         // with our servers, as she knows it

private:
    bool IsPaired() const;
    void Take(const Json& pairing);
    void Switch(bool on);
    void Refused();

    Sdk& sdk;
    Ads& ads;
    Backend& backend;
    BackendServices& services;
    const std::function<bool()> isOnline;
    std::unique_ptr<QaDelivery> delivery;
    std::string alias;
    bool isChecking = false;
    double lastRefusal = -INFINITY;
};
