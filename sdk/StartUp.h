#pragma once
#include "engine/base/Clock.h"
#include "engine/base/Signal.h"
#include "engine/base/Waits.h"

#include <string>

// One outside service to start.
struct StartEntry {
    std::string id;
    int priority;                                // of those that can start, the highest first
    std::vector<std::string> after;              // these have ended before, well or badly
    float delay;                                 // seconds until it begins then
    std::function<void(std::function<void(bool well)> done)> begin;      // the first end counts
};

struct StartResult {
    enum State { Pending, Initializing, Completed, Failed };
    std::string id;
    State state = Pending;
    double begun = 0, seconds = 0;
    std::string problem = {};
};

// Starts outside services while the game already runs, side by side where they can. Whatever one of them does, the
// others start, and the end comes.
class StartUp {
public:
    StartUp(const Clock& clock, Waits& waits) : clock(clock), waits(waits) {}

    void Begin(std::vector<StartEntry> services);
    const std::vector<StartResult>& Results() const { return results; }
    std::vector<std::string> Those(StartResult::State from, StartResult::State to) const;        // that stand there now
    bool IsOver() const { return over == entries.size(); }
    double Seconds() const { return clock.Seconds() - results.front().begun; }       // since then
    Signal<const StartResult&> ended;            // one of them
    Signal<> finished;                           // all of them

private:
    bool CanBegin(size_t index) const;
    void BeginNext();
    void Begin(size_t index);
    void End(size_t index, const std::string& problem);

    const Clock& clock;
    Waits& waits;
    std::vector<StartEntry> entries;
    std::vector<StartResult> results;            // in the same order
    size_t over = 0;
};
