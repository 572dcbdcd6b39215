#pragma once
#include <concepts>
#include <coroutine>
#include <exception>
#include <memory>
#include <vector>

// A sleeping routine. It wakes at most once, and not at all when its owner has ended it meanwhile.
class Sleeper {
public:
    template <class Promise> Sleeper(std::coroutine_handle<Promise> handle) : handle(handle), life(handle.promise().life) {}
    void Wake() const;
    void End() const;

private:
    std::coroutine_handle<> handle;
    std::weak_ptr<void> life;
};

// Whoever has routines. They end with it.
class RoutineOwner {
public:
    RoutineOwner() = default;
    RoutineOwner(const RoutineOwner&) {}
    virtual void RoutineFailed(std::exception_ptr);          // logs it
    void EndRoutines();

protected:
    ~RoutineOwner() { EndRoutines(); }

private:
    friend class RoutinePromise;
    std::vector<std::coroutine_handle<>> routines;
};

// The end of a routine, and who waits for it.
struct RoutineEnd {
    bool done = false;
    std::vector<Sleeper> sleepers;
    void Wake();
};

// What routines with and without a result have in common.
class RoutinePromise {
public:
    // A lambda's captures would die before the routine ends, so it can't be one.
    template <class Owner> RoutinePromise(Owner& owner, std::coroutine_handle<> handle) : owner(owner), handle(handle) {
        static_assert(std::derived_from<std::remove_cvref_t<Owner>, RoutineOwner>,
                      "a routine is a member function of its owner, not a lambda");
        Begin();
    }
    RoutinePromise(const RoutinePromise&) = delete;
    ~RoutinePromise();

    std::suspend_never initial_suspend() { return {}; }
    std::suspend_never final_suspend() noexcept { return {}; }

    const std::shared_ptr<void> life = std::make_shared<char>();

protected:
    RoutineOwner& owner;
    std::shared_ptr<RoutineEnd> end;

private:
    void Begin();
    const std::coroutine_handle<> handle;
};

// Something that goes on over time: a member function of its owner with co_await in it. It runs on the main thread, up to
// its first wait at the end of the statement that calls it, unless somebody takes it over, to begin it later or never.
// Another routine can await its end; one that ends with a value is a Result, and runs at once.
class Routine {
public:
    struct promise_type;

    Routine() = default;             // has ended already
    Routine(Routine&&) = default;
    ~Routine() { Begin(); }
    void Begin();
    void Drop();                     // it never happens

    bool await_ready() { Begin(); return !end || end->done; }
    template <class Promise> void await_suspend(std::coroutine_handle<Promise> handle) const { end->sleepers.emplace_back(handle); }
    void await_resume() const {}

private:
    Routine(Sleeper beginning, std::shared_ptr<RoutineEnd> end) : beginning(new Sleeper(beginning)), end(std::move(end)) {}
    std::unique_ptr<Sleeper> beginning;
    std::shared_ptr<RoutineEnd> end;
};

struct Routine::promise_type : RoutinePromise {
    template <class Owner, class... Args> promise_type(Owner& owner, Args&...)
        : RoutinePromise(owner, std::coroutine_handle<promise_type>::from_promise(*this)) {}

    std::suspend_always initial_suspend() { return {}; }
    Routine get_return_object() {
        end = std::make_shared<RoutineEnd>();
        return {std::coroutine_handle<promise_type>::from_promise(*this), end};
    }
    void return_void() { end->done = true; }
    void unhandled_exception() { owner.RoutineFailed(std::current_exception()); }
};
