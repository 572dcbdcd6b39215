#include "engine/base/Log.h"

#include <atomic>
#include <cstdio>
#include <utility>

static std::atomic<int> errors = 0;
static thread_local const std::string* about = nullptr;

LogAbout::LogAbout(const std::string& name) : before(std::exchange(about, &name)) {}

LogAbout::~LogAbout() {
    about = before;
}

int LoggedErrors() {
    return errors;
}

void WriteLog(std::string_view level, const std::string& text) {
    std::string line = about ? fmt::format("{}: {}: {}\n", level, *about, text) : fmt::format("{}: {}\n", level, text);
    if (level == "error") errors++;
    std::fwrite(line.data(), 1, line.size(), stderr);
}
