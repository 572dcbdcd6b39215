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

// All tests, then every level's lists, with fingers and with a mouse. With arguments for the test runner, only the tests that they choose.
int main(int count, char** arguments) {
    bool all = count == 1;
    testing::InitGoogleTest(&count, arguments);
    int failed = RUN_ALL_TESTS();
    if (!all) return failed;
    std::filesystem::path packs = std::filesystem::canonical("/proc/self/exe").parent_path();
    Score fingers = PlayLists(packs, {}, false), mouse = PlayLists(packs, {}, true);
    const testing::UnitTest& tests = *testing::UnitTest::GetInstance();
    fmt::print("{} passed, {} failed\n", tests.successful_test_count() + fingers.passed + mouse.passed,
               tests.failed_test_count() + fingers.failed + mouse.failed);
    return failed || fingers.failed || mouse.failed;
}
