#pragma once
#include "engine/base/Routine.h"
#include "engine/base/Signal.h"

#include <optional>

// Waits in game time. None ends in the frame that began it.
class Waits {
public:
    void Add(const void* host, float seconds, Sleeper sleeper) { Add({host, now + seconds, frame, sleeper, {}}); }
    void Add(const void* host, float seconds, Action action) { Add({host, now + seconds, frame, {}, std::move(action)}); }
    void Step(float seconds);
    void End(const void* host);      // its waits end, and so do the routines that are in them
    double Now() const { return now; }

private:
    struct Wait {
        const void* host;
        double until;
        long begun;
        std::optional<Sleeper> sleeper;
        Action action;
    };
    void Add(Wait wait) { waits.push_back(std::move(wait)); }

    std::vector<Wait> waits;
    double now = 0;
    long frame = 0;
};
