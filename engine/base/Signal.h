#pragma once
#include <functional>
#include <memory>
#include <vector>

using Action = std::function<void()>;

// A script that fails is logged, and the game goes on.
void LogFailure(const std::exception&);
template <class Call> void Guarded(const Call& call) {
    try {
        call();
    } catch (const std::exception& error) {
        LogFailure(error);
    }
}

// Listeners, called in the order they were added. They may add others (first called next time), remove any
// (called no more) and raise the signal again. One that throws is logged, and the next still runs.
// A copy starts without listeners.
template <class... Args> class Signal {
public:
    using Listener = std::function<void(Args...)>;
    using Connection = std::weak_ptr<void>;

    Signal();
    Signal(const Signal&);
    ~Signal();
    Signal& operator=(const Signal&) = delete;

    Connection Add(Listener);
    void Remove(const Connection&);
    bool Empty() const { return listeners.empty(); }
    void operator()(Args...) const;

private:
    struct Entry {
        Listener call;
        bool live = true;
    };
    std::vector<std::shared_ptr<Entry>> listeners;
};

template <class... Args> Signal<Args...>::Signal() {}
template <class... Args> Signal<Args...>::Signal(const Signal&) {}
template <class... Args> Signal<Args...>::~Signal() {}

template <class... Args> typename Signal<Args...>::Connection Signal<Args...>::Add(Listener listener) {
    listeners.push_back(std::make_shared<Entry>(Entry{std::move(listener)}));
    return listeners.back();
}

template <class... Args> void Signal<Args...>::Remove(const Connection& connection) {
    auto entry = std::static_pointer_cast<Entry>(connection.lock());
    if (!entry) return;
    entry->live = false;
    std::erase(listeners, entry);
}

template <class... Args> void Signal<Args...>::operator()(Args... args) const {
    for (auto& entry : std::vector(listeners))
        if (entry->live) Guarded([&] { entry->call(args...); });
}

extern template class Signal<>;      // nearly all are, so they are compiled once
