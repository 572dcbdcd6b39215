#pragma once
#include "engine/base/Signal.h"

#include <mutex>

template <class T> class Result;

// Brings answers from other threads to the main one, in the order in which they came.
class MainLoop {
public:
    void Post(Action);               // from any thread
    template <class T> std::function<void(T)> Into(Result<T> answer) {           // the callback for a question outside
        return [this, answer](T value) { Post([answer, value = std::move(value)] { answer.Give(value); }); };
    }
    void Run();                      // each frame, in its place: what is posted meanwhile comes in the next

private:
    std::mutex mutex;
    std::vector<Action> posted;
};
