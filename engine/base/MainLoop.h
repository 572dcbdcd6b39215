#pragma once
#include "engine/base/Signal.h"

#include <mutex>

// Brings answers from other threads to the main one, in the order in which they came.
class MainLoop {
public:
    void Post(Action);               // from any thread
    void Run();                      // each frame, in its place: what is posted meanwhile comes in the next

private:
    std::mutex mutex;
    std::vector<Action> posted;
};
