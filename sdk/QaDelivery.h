#pragma once
#include "backend/BackendServices.h"
#include "engine/base/ErrorEar.h"
#include "sdk/QaMessage.h"

#include <set>

// Brings to our servers what a tester wants to read. It lives only as long as one reads, and keeps nothing.
class QaDelivery : public RoutineOwner {
public:
    QaDelivery(Sdk& sdk, Ads& ads, Backend& backend, BackendServices& services, const std::function<bool()>& isOnline);
    ~QaDelivery() { sdk.waits.End(this); }

    void Add(const QaMessage&);
    void AddOnce(const QaMessage&);              // nothing, if it was added before
    void ValuesFetched(bool well);               // the operator's

    Routine Begin(std::string deviceAlias);      // what has been added waits for it
    Signal<> refused;                            // our servers take no more of it

private:
    Routine Beat();
    Routine WatchStart();
    Routine SendAfter(float seconds);
    void Send();
    Routine Deliver(OperationName operation, Json body);
    Json Values() const;

    Sdk& sdk;
    Ads& ads;
    Backend& backend;
    BackendServices& services;
    const std::function<bool()>& isOnline;
    ErrorEar errors;
    std::vector<Json> batches, snapshots;        // of lines; of the operator's values
    Json values;                                 // before the next fetch
    int fetches = 0;
    std::set<std::string> known;
    std::string alias, session;                  // empty until lines can go
    bool hasBegun = false, isDue = false;
};
