#pragma once
#include "engine/base/Routine.h"
#include "engine/base/Signal.h"

#include <optional>

// Waits in game time. None ends in the frame that began it.
class Waits {
public:
    void Add(const void* host, float seconds, Action);
    auto Wait(const void* host, float seconds) { return Pause{*this, host, seconds}; }       // for a routine's co_await
    void Step(float seconds);
    void End(const void* host);      // its waits end, and so do the routines that are in them
    double Now() const { return now; }
    float FrameSeconds() const { return frameSeconds; }          // since the last step

private:
    struct Pause {
        Waits& waits;
        const void* host;
        float seconds;
        bool await_ready() const { return false; }
        template <class Promise> void await_suspend(std::coroutine_handle<Promise> handle) const {
            waits.Sleep(host, seconds, Sleeper(handle));
        }
        void await_resume() const {}
    };
    struct Entry {
        const void* host;
        double until;
        long begun;
        std::optional<Sleeper> sleeper;
        Action action;
    };
    void Sleep(const void* host, float seconds, Sleeper);

    std::vector<Entry> waits;
    double now = 0;
    float frameSeconds = 0;
    long frame = 0;
};
