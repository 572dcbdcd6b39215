#pragma once
#include "services/TellTale.h"

// Learns what has gone wrong in the game, so that it can be mended.
class CrashReporter {
public:
    virtual ~CrashReporter() = default;
    virtual void ReportFatal(const std::string& error) = 0;
};

// Stands in for it with a file that the player can read.
class LocalCrashReporter : public CrashReporter {
public:
    LocalCrashReporter(const Clock& clock, std::filesystem::path file) : file(clock, std::move(file)) {}
    void ReportFatal(const std::string& error) override { file.Write(error); }

private:
    TellTale file;
};
