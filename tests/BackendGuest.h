/*
 * Gives the backend tests a player and the servers she talks to. Guest owns a complete client and
 * drives it by hand: nothing in its main loop moves unless Until runs it, and the other helpers
 * wait through Until. BackendTest supplies a fresh folder and a StandIn server for each test,
 * while several Guests can share a home one after another to act as restarts.
 */
#pragma once
#include "backend/BackendServices.h"
#include "backend/StandIn.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

// A game's side of the talk with our servers: started and ended as often as a test likes.
struct Guest : RoutineOwner {
    explicit Guest(const std::filesystem::path& home, const std::string& address, const std::string& device = "device")
        : backend({address, home}, http, clock, waits) {
        backend.device.id = device;
    }
    // No routine of a guest may end in an exception: failed calls have to arrive as answers.
    void RoutineFailed(std::exception_ptr) override { ADD_FAILURE(); }

    // In real time, but a hundred times as fast for whoever waits.
    template <class Condition> bool Until(Condition condition) {
        // Each round sleeps one real millisecond and moves the waits by a tenth of a second. After
        // 10000 rounds it gives up, and the result is whatever the condition says then.
        for (int i = 0; i < 10000 && !condition(); i++) {
            loop.Run();
            waits.Step(0.1f);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return condition();
    }

    template <class T> T Get(Result<T> result) {
        EXPECT_TRUE(Until([&] { return result.await_ready(); }));
        return result.await_resume();
    }
    Routine Ask(OperationName name, Json arguments) {
        ApiResponse answer = co_await backend.Call(name, arguments);
        answers.push_back(answer);
    }
    ApiResponse Answer(OperationName name, Json arguments = Json::object()) {
        // The answer is recognized by the list growing, so no other Ask should be open at the same
        // time.
        size_t before = answers.size();
        Ask(name, std::move(arguments));
        EXPECT_TRUE(Until([&] { return answers.size() > before; }));
        return answers.back();
    }
    bool Arrives() {
        backend.Start();
        return Until([&] { return backend.IsAuthenticated(); });
    }
    bool SignsIn(const std::string& provider) {
        Result<Account> linked = backend.LinkSocialUser(provider, "me");
        return Until([&] { return linked.await_ready(); }) && backend.Enter(linked.await_resume());
    }

    // The order matters: http uses loop, and backend uses http, clock and waits. They are built
    // before what needs them and destroyed after it.
    Clock clock;
    Waits waits;
    MainLoop loop;
    Http http{loop};
    std::vector<ApiResponse> answers;
    Backend backend;
    BackendServices services{backend, "1.0"};
};

class BackendTest : public testing::Test {
protected:
    BackendTest() { std::filesystem::create_directories(home); }
    // Counts exact matches of method and path, such as "GET /v1/profiles".
    long Heard(const std::string& request) const { return std::ranges::count(servers.Heard(), request); }

    const TestFolder folder;
    const std::filesystem::path home = folder / "home";
    StandIn servers{folder};
};
