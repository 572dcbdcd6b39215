#include "engine/base/Log.h"

#include <atomic>
#include <cstdio>

static std::atomic<int> errors = 0;

int LoggedErrors() {
    return errors;
}

void WriteLog(std::string_view level, const std::string& text) {
    std::string line = fmt::format("{}: {}\n", level, text);
    if (level == "error") errors++;
    std::fwrite(line.data(), 1, line.size(), stderr);
}
