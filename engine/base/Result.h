#pragma once
#include "engine/base/Routine.h"

#include <optional>

// What a routine threw, on its way to whoever awaits its result.
struct RoutineFailure {
    ~RoutineFailure();                           // logs what nobody has heard
    [[noreturn]] void Throw();

    std::exception_ptr exception;
    bool heard = false;
};

// A value that comes once: sooner, later or never. A routine that ends with a value returns one:
//
//     Result<int> Shop::AskPrice() {
//         Reply reply = co_await client.Get("price");      // a Result<Reply>
//         co_return reply.price;
//     }
//
// One made by hand takes an answer from outside. The callback may be called at once, late, twice or never, and on any
// thread: the first answer counts, and comes through the MainLoop. A limit of time is just one more answer.
//
//     Result<bool> watched;
//     network.Show(loop.Into(watched));
//     waits.Add(this, 30, [watched] { watched.Give(false); });
//     bool earned = co_await watched;
//
// Copies speak of the same value, and any number of routines can await it, also after it has come; one whose owner has
// gone isn't woken. What a routine throws is thrown again where its result is awaited, and logged if nobody hears it.
// When a routine's owner goes first, its result never comes.
template <class T> class [[nodiscard]] Result {
public:
    struct promise_type;

    void Give(T value) const {                   // on the main thread
        if (state->done) return;
        state->value = std::move(value);
        state->done = true;
        state->Wake();
    }

    bool await_ready() const { return state->done; }
    template <class Promise> void await_suspend(std::coroutine_handle<Promise> handle) const { state->sleepers.emplace_back(handle); }
    T await_resume() const {
        if (!state->value) state->failure.Throw();
        return *state->value;
    }

private:
    struct State : RoutineEnd {
        std::optional<T> value;
        RoutineFailure failure;
    };
    std::shared_ptr<State> state = std::make_shared<State>();
};

template <class T> struct Result<T>::promise_type : RoutinePromise {
    template <class Owner, class... Args> promise_type(Owner& owner, Args&...)
        : RoutinePromise(owner, std::coroutine_handle<promise_type>::from_promise(*this)) {}

    Result get_return_object() {
        end = result.state;
        return result;
    }
    void return_value(T value) {
        if (!end->done) result.state->value = std::move(value);
        end->done = true;
    }
    void unhandled_exception() {
        result.state->failure.exception = std::current_exception();
        end->done = true;
    }

    Result result;
};
