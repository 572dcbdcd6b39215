/*
 * Sends real requests to servers on this machine and checks limits, repeats, cookies, failures and
 * text encodings. StandIn serves where paths and told behaviour are enough; Door hands the bare
 * socket to a function where the test must decide about each byte or the closing. Wire runs the
 * main loop until the answers are in and keeps each as its service name and status, in the order
 * they ended, with 0 for a request that failed.
 */
#include "backend/StandIn.h"
#include "engine/net/Http.h"
#include "tests/TestFolder.h"

#include <algorithm>
#include <gtest/gtest.h>
#include <netinet/in.h>
#include <sys/socket.h>

struct Wire {
    // Answers are handed over inside loop.Run, so a test that merely slept would never see one. It
    // gives up after 5000 rounds of at least a millisecond, and the result then is false.
    template <class Condition> bool Until(Condition condition) {
        for (int i = 0; i < 5000 && !condition(); i++) {
            loop.Run();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return condition();
    }
    void Send(const Http::Request& request) {
        // The service name is copied, because the request is often a temporary that is gone when
        // the answer comes.
        http.Send(request, [this, service = request.service](const Http::Answer& answer) { ended.push_back(service + std::to_string(answer.status)); });
    }
    MainLoop loop;
    Http http{loop};
    std::vector<std::string> ended;
};

// Nine at once are more than go to one service. Who waits for a place has all of its time left, and is sent.
TEST(HttpTest, ASlowServiceHoldsUpNoOther) {
    const TestFolder folder;
    StandIn server(folder);
    server.Obey("/slow silent");
    Wire wire;
    for (int i = 0; i < 9; i++) {
        wire.Send({.address = server.Address() + "/slow", .seconds = 2, .service = "slow"});
        std::this_thread::sleep_for(std::chrono::milliseconds(20));              // few can wait at the server's door
    }
    // Sent last, yet it must end first: the slow ones need their full two seconds to fail.
    wire.Send({.address = server.Address() + "/cross/android/games.txt", .method = "HEAD", .service = "other"});
    EXPECT_TRUE(wire.Until([&] { return wire.ended.size() == 10; }));
    EXPECT_EQ(wire.ended[0], "other200");
    // All nine reached the server, so the one that had to wait for a place didn't run out of time
    // in the queue.
    EXPECT_EQ(std::ranges::count(server.Heard(), "GET /slow"), 9);
}

// Takes its guests one by one, and closes the connection when the host has done with them.
struct Door {
    explicit Door(std::function<void(int guest)> host) : host(std::move(host)) {
        sockaddr_in place{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
        socklen_t size = sizeof place;
        // Port 0 lets the system choose a free one, which getsockname then reads back for the
        // address.
        bind(door, reinterpret_cast<sockaddr*>(&place), size);
        listen(door, 8);
        getsockname(door, reinterpret_cast<sockaddr*>(&place), &size);
        address = "http://127.0.0.1:" + std::to_string(ntohs(place.sin_port));
        // Four threads accept side by side, so a host function may run several times at once and
        // needs atomics for what it counts. The guest is closed as soon as the host returns.
        for (int i = 0; i < 4; i++) threads.emplace_back([this] { for (int guest; (guest = accept(door, nullptr, nullptr)) >= 0; close(guest)) this->host(guest); });
    }
    // Makes the waiting accept calls fail, which ends the threads' loops. The threads are declared
    // last and so are joined before the other members go.
    ~Door() { shutdown(door, SHUT_RDWR); }
    // Without MSG_NOSIGNAL, writing to a guest that has already left would kill the test with
    // SIGPIPE.
    static void Say(int guest, std::string_view text) { send(guest, text.data(), text.size(), MSG_NOSIGNAL); }

    const std::function<void(int guest)> host;
    const int door = socket(AF_INET, SOCK_STREAM, 0);
    std::string address;
    std::vector<std::jthread> threads;
};

TEST(HttpTest, AnOrderGoesOnce) {
    std::atomic<int> orders = 0;
    Door server([&](int guest) {                 // reads an order and closes the connection
        // The answer stands in the loop's step, so GET is answered and its connection kept, while
        // POST returns before that and closes it unanswered.
        for (char text[4096]; recv(guest, text, sizeof text, 0) > 0; Door::Say(guest, "HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n"))
            if (text[0] == 'P' && ++orders) return;
    });
    Wire wire;
    // GET must be answered first, so that there is an open connection for POST to take. Losing it
    // may tempt a client to send again, which for an order would mean two.
    for (const char* method : {"GET", "POST"}) {
        wire.Send({.address = server.address, .method = method, .service = method});
        EXPECT_TRUE(wire.Until([&] { return wire.ended.size() == (*method == 'G' ? 1u : 2u); }));
    }
    EXPECT_EQ(wire.ended, (std::vector<std::string>{"GET200", "POST0"}));
    EXPECT_EQ(orders, 1);
}

TEST(HttpTest, OnlyWhoWantsCookiesSendsThemBack) {
    std::atomic<int> known = 0;
    Door server([&](int guest) {
        char text[4096] = {};
        // Counts the requests that bring the cookie. The first has none yet, the second doesn't
        // want any and the third sends it back, which makes 1.
        if (recv(guest, text, sizeof text - 1, 0) > 0) known += std::string_view(text).find("Cookie: seat=7") != std::string_view::npos;
        Door::Say(guest, "HTTP/1.1 200 OK\r\nContent-Length: 0\r\nSet-Cookie: seat=7\r\nConnection: close\r\n\r\n");
    });
    Wire wire;
    for (bool wanted : {true, false, true}) {
        size_t before = wire.ended.size();
        wire.Send({.address = server.address, .hasCookies = wanted});
        EXPECT_TRUE(wire.Until([&] { return wire.ended.size() > before; }));
    }
    EXPECT_EQ(known, 1);
}

// A film on a slow line.
TEST(HttpTest, WhatIsLongMayComeSlowlyButNotFallSilent) {
    Door server([](int guest) {
        char text[4096];
        recv(guest, text, sizeof text, 0);
        Door::Say(guest, "HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\n");
        // In "GET /silent" the character at index 5 is the s; for the bare address it is a space.
        if (text[5] == 's') recv(guest, text, sizeof text, 0);                       // until the other side has had enough
        else for (int i = 0; i < 5; i++) {
            // Five bytes at 300 milliseconds each take 1.5 seconds, too long for the short request
            // with its one second.
            std::this_thread::sleep_for(std::chrono::milliseconds(300));
            Door::Say(guest, "x");
        }
    });
    Wire wire;
    for (bool isLong : {false, true}) wire.Send({.address = server.address, .seconds = isLong ? 2 : 1, .isLong = isLong, .service = isLong ? "long" : "short"});
    wire.Send({.address = server.address + "/silent", .seconds = 2, .isLong = true, .service = "silent"});
    EXPECT_TRUE(wire.Until([&] { return wire.ended.size() == 3; }));
    // Only the outcomes matter here, not which request ended first.
    std::ranges::sort(wire.ended);
    EXPECT_EQ(wire.ended, (std::vector<std::string>{"long200", "short0", "silent0"}));
}

TEST(HttpTest, WhatCannotBeHadIsToldWithoutTheAddress) {
    const TestFolder folder;
    StandIn server(folder);
    server.Obey("/silent silent");
    server.Obey("/late late 1.5");
    struct Case {
        Http::Request request;
        const char* problem;
    };
    const std::string here = server.Address();
    const Case cases[] = {
        {{.address = "http://example.com/?secret"}, "only https is safe"},
        {{.address = "http://127.0.0.1:80@example.com/?secret"}, "only https is safe"},
        {{.address = "file:///etc/passwd"}, "only https is safe"},
        {{.address = here, .headers = {{"Authorization", "a\r\nX-More: b"}}}, "a header has a line break or the like"},
        {{.address = here + "/silent?secret", .seconds = 1}, "Timeout was reached"},
        {{.address = here + "/late?secret", .seconds = 1}, "Timeout was reached"},
        {{.address = here + "/none?secret", .largest = 20}, "the answer is too long"},
        {{.address = "http://127.0.0.1:1/?secret"}, "Couldn't connect to server"},
        {{.address = here + "/none"}, ""},
    };
    Wire wire;
    size_t answered = 0;
    for (const Case& c : cases) {
        wire.http.Send(c.request, [&](const Http::Answer& answer) {
            EXPECT_EQ(answer.problem, c.problem) << c.request.address;
            EXPECT_EQ(answer.status, answer.problem.empty() ? 404 : 0);
            answered++;
        });
    }
    EXPECT_EQ(answered, 0u);                 // none comes inside the call
    EXPECT_TRUE(wire.Until([&] { return answered == std::size(cases); }));
}

TEST(HttpTest, ATextIsReadAsItsServerWritesIt) {
    // The charset may be quoted and followed by other parameters. Without a type the leading bytes
    // FF FE mark UTF-16, and that body needs its length given because it contains a zero. An
    // unknown charset leaves the text as it is.
    struct { std::string type, body, text; } cases[] = {
        {"text/plain", "é", "é"}, {"text/plain; charset=UTF-8", "é", "é"}, {"text/plain; charset=\"ISO-8859-1\"; a=b", "\xe9", "é"},
        {"", std::string("\xff\xfe\xe9\0", 4), "é"}, {"text/plain; charset=unheard-of", "a", "a"}};
    for (auto& [type, body, text] : cases) EXPECT_EQ(Http::Text({.headers = {{"content-type", type}}, .body = body}), text) << type;
}
