#include "game/commands/Commands.h"

#include <fmt/format.h>
#include <gtest/gtest.h>

// fontconfig keeps its own memory until the end.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libfontconfig";
}
extern "C" const char* __lsan_default_options() {
    return "print_suppressions=0";
}
// What is freed is watched for a while. More of it would fill the memory of every process that plays levels.
extern "C" const char* __asan_default_options() {
    return "quarantine_size_mb=16";
}

static Words EveryThirtiethLevel() {
    Words levels;
    for (int level = 19; level < 1050; level += 30) levels.push_back(fmt::format("Level{}", level));
    return levels;
}

// All tests, then every level: with fingers, and with nobody touching it. Some are played wildly, too.
// With arguments for the test runner, only the tests that they choose.
int main(int count, char** arguments) {
    bool all = count == 1;
    testing::InitGoogleTest(&count, arguments);
    int failed = RUN_ALL_TESTS();
    if (!all) return failed;
    std::filesystem::path packs = std::filesystem::canonical("/proc/self/exe").parent_path();
    Score levels;
    for (const Score& score : {PlayLists(packs, {}, false), LookOn(packs, {}), PlayWildly(packs, EveryThirtiethLevel(), 1)}) {
        levels.passed += score.passed;
        levels.failed += score.failed;
    }
    const testing::UnitTest& tests = *testing::UnitTest::GetInstance();
    fmt::print("{} passed, {} failed\n", tests.successful_test_count() + levels.passed, tests.failed_test_count() + levels.failed);
    return failed || levels.failed;
}
