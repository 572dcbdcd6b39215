#pragma once
#include "engine/base/Log.h"

#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

using Action = std::function<void()>;

// A script that fails is logged, and the game goes on.
template <class Call> void Guarded(const Call& call) {
    try {
        call();
    } catch (const std::exception& error) {
        LogError("a script failed: {}", error.what());
    }
}

// Listeners, called in the order they were added. They may add others (first called next time), remove any
// (called no more) and raise the signal again. One that throws is logged, and the next still runs.
// A copy starts without listeners.
template <class... Args> class Signal {
public:
    using Listener = std::function<void(Args...)>;
    using Connection = std::weak_ptr<void>;

    Signal() = default;
    Signal(const Signal&) {}
    Signal& operator=(const Signal&) = delete;

    Connection Add(Listener listener) {
        listeners.push_back(std::make_shared<Entry>(Entry{std::move(listener)}));
        return listeners.back();
    }

    void Remove(const Connection& connection) {
        auto entry = std::static_pointer_cast<Entry>(connection.lock());
        if (!entry) return;
        entry->live = false;
        std::erase(listeners, entry);
    }

    bool Empty() const { return listeners.empty(); }

    void operator()(Args... args) const {
        for (auto& entry : std::vector(listeners))
            if (entry->live) Guarded([&] { entry->call(args...); });
    }

private:
    struct Entry {
        Listener call;
        bool live = true;
    };
    std::vector<std::shared_ptr<Entry>> listeners;
};
