#include "backend/StandIn.h"
#include "engine/base/Random.h"
#include "engine/net/Http.h"

#include <gtest/gtest.h>

TEST(HttpTest, WhatCannotBeHadIsToldWithoutTheAddress) {
    std::filesystem::path folder = testing::TempDir() + MakeId();
    {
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
        MainLoop loop;
        Http http(loop);
        size_t answered = 0;
        for (const Case& c : cases) {
            http.Send(c.request, [&](const Http::Answer& answer) {
                EXPECT_EQ(answer.problem, c.problem) << c.request.address;
                EXPECT_EQ(answer.status, answer.problem.empty() ? 404 : 0);
                answered++;
            });
        }
        EXPECT_EQ(answered, 0u);                 // none comes inside the call
        for (int i = 0; i < 5000 && answered < std::size(cases); i++) {
            loop.Run();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        EXPECT_EQ(answered, std::size(cases));
    }
    std::filesystem::remove_all(folder);
}
