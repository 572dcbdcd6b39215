/*
 * Fetches three levels from a running server and then again without it, and checks that a good
 * level received once can still be had, while a broken or unknown one can't. The files in one
 * folder carry over from the first round to the second.
 */
#include "backend/StandIn.h"
#include "engine/base/Files.h"
#include "game/core/RemoteLevels.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

TEST(RemoteLevelsTest, WhatHasComeOnceCanBePlayedWithoutAConnection) {
    using Answer = RemoteLevels::Answer;
    const TestFolder folder;
    auto servers = std::make_unique<StandIn>(folder);
    const std::string address = servers->Address() + "/cross";
    ReplaceFile(folder / "cross/Level7.json", "{}");
    ReplaceFile(folder / "cross/Level8.json", "bad");
    Archive::Write(folder / "scenes.pack", {});
    struct { const char* level; Answer online, offline; } cases[] = {
        {"Level7", Answer::Here, Answer::Here}, {"Level8", Answer::Missing, Answer::NoConnection}, {"Level9", Answer::Missing, Answer::NoConnection}};
    for (bool isOnline : {true, false}) {
        if (!isOnline) servers.reset();
        for (auto& [level, online, offline] : cases) {
            // Made anew for each case, so a level found offline must come from the kept files, not
            // from memory.
            Archive scenes(folder / "scenes.pack");
            MainLoop loop;
            Http http(loop);
            // Refuses a level by throwing. Level8 arrives but is refused, so it counts as missing
            // and isn't kept: offline the answer is NoConnection.
            RemoteLevels levels(address, folder / "kept", scenes, http, loop, [&](const std::string& scene) {
                if (scenes.Get(scene).ends_with("bad")) throw std::runtime_error("bad");
            });
            std::optional<Answer> answer;
            levels.Fetch(level, [&](Answer now) { answer = now; });
            // The answer arrives through the loop, which has to be run meanwhile. After 5000
            // rounds, 5 seconds or more, the empty answer fails the comparison.
            for (int i = 0; i < 5000 && !answer; i++) {
                loop.Run();
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
            }
            EXPECT_EQ(answer, isOnline ? online : offline) << level;
            EXPECT_EQ(scenes.Has(level), answer == Answer::Here);
        }
    }
}
