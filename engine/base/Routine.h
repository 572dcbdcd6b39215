#pragma once
#include <concepts>
#include <coroutine>
#include <memory>
#include <vector>

// A sleeping routine. It wakes at most once, and not at all when its owner has ended it meanwhile.
class Sleeper {
public:
    template <class Promise> Sleeper(std::coroutine_handle<Promise> handle) : handle(handle), life(handle.promise().life) {}
    void Wake() const {
        if (auto alive = life.lock()) handle.resume();
    }
    void End() const {
        if (!life.expired()) handle.destroy();
    }

private:
    std::coroutine_handle<> handle;
    std::weak_ptr<void> life;
};

// Whoever has routines. They end with it.
class RoutineOwner {
public:
    RoutineOwner() = default;
    RoutineOwner(const RoutineOwner&) {}
    virtual void RoutineFailed(std::exception_ptr) = 0;
    void EndRoutines() {
        while (!routines.empty()) routines.back().destroy();
    }

protected:
    ~RoutineOwner() { EndRoutines(); }

private:
    friend struct Routine;
    std::vector<std::coroutine_handle<>> routines;
};

// Something that goes on over time: a member function of its owner with co_await in it. It runs on the main thread,
// at once up to its first wait. Another routine can await its end.
struct Routine {
    struct promise_type;

    bool await_ready() const { return !waiting || waiting->done; }
    template <class Promise> void await_suspend(std::coroutine_handle<Promise> handle) const { waiting->sleepers.emplace_back(handle); }
    void await_resume() const {}

private:
    struct Waiting {
        bool done = false;
        std::vector<Sleeper> sleepers;
    };
    explicit Routine(std::shared_ptr<Waiting> waiting) : waiting(std::move(waiting)) {}
    std::shared_ptr<Waiting> waiting;
};

struct Routine::promise_type {
    // Made from the owner and the routine's arguments. A lambda's captures would die before it ends, so it can't be one.
    template <class Owner, class... Args> promise_type(Owner& owner, Args&...) : owner(owner) {
        static_assert(std::derived_from<std::remove_cvref_t<Owner>, RoutineOwner>,
                      "a routine is a member function of its owner, not a lambda");
        handle = std::coroutine_handle<promise_type>::from_promise(*this);
        owner.routines.push_back(handle);
    }
    promise_type(const promise_type&) = delete;
    ~promise_type() {
        std::erase(owner.routines, handle);
        if (!waiting->done) return;
        for (const Sleeper& sleeper : std::vector(std::move(waiting->sleepers))) sleeper.Wake();
    }

    Routine get_return_object() { return Routine(waiting); }
    std::suspend_never initial_suspend() { return {}; }
    std::suspend_never final_suspend() noexcept { return {}; }
    void return_void() { waiting->done = true; }
    void unhandled_exception() { owner.RoutineFailed(std::current_exception()); }

    RoutineOwner& owner;
    std::coroutine_handle<> handle;
    std::shared_ptr<void> life = std::make_shared<char>();
    std::shared_ptr<Waiting> waiting = std::make_shared<Waiting>();
};
