#pragma once
#include "backend/Backend.h"
#include "engine/base/ErrorEar.h"
#include "sdk/Sdk.h"
#include "services/CrashReporter.h"

#include <set>

// Tells the makers of errors that nobody has caught, as soon as analytics has started and as long as the player allows it.
class CrashReports : public RoutineOwner {
public:
    CrashReports(Sdk& sdk, const Backend& backend, CrashReporter& reporter);
    ~CrashReports() { sdk.waits.End(this); }

    void Report(std::string error);              // each once

private:
    Routine Listen();
    void RoutineFailed(std::exception_ptr) override;

    Sdk& sdk;
    const Backend& backend;
    CrashReporter& reporter;
    std::set<std::string> known;
};
