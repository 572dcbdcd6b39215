/*
 * Writes lines to the error stream, and counts the errors and hands them to every living ErrorEar.
 * The mutex guards both the list of ears and what each has heard, as any thread may log while
 * another takes.
 */
#include "engine/base/Log.h"

#include "engine/base/ErrorEar.h"

#include <atomic>
#include <cstdio>
#include <ctime>
#include <fmt/chrono.h>
#include <mutex>
#include <utility>

static std::atomic<int> errors = 0;
// Points to the caller's string, which must live as long as its LogAbout. Nested ones restore the
// name before, so they must end in reverse order.
static thread_local const std::string* about = nullptr;

LogAbout::LogAbout(const std::string& name) : before(std::exchange(about, &name)) {}

LogAbout::~LogAbout() {
    about = before;
}

int LoggedErrors() {
    return errors;
}

static std::mutex hearing;
static std::vector<ErrorEar*> ears;

ErrorEar::ErrorEar() {
    std::lock_guard lock(hearing);
    ears.push_back(this);
}

ErrorEar::~ErrorEar() {
    std::lock_guard lock(hearing);
    std::erase(ears, this);
}

std::vector<ErrorEar::Error> ErrorEar::Take() {
    std::lock_guard lock(hearing);
    return std::exchange(heard, {});
}

void Write(std::string_view level, const std::string& text, bool isFault) {
    std::string told = about ? fmt::format("{}: {}", *about, text) : text;
    std::string line = fmt::format("{:%T} {}: {}\n", fmt::localtime(std::time(nullptr)), level, told);
    // The line goes out in one call, so lines of several threads don't mix.
    std::fwrite(line.data(), 1, line.size(), stderr);
    if (level != "error") return;
    errors++;
    std::lock_guard lock(hearing);
    for (ErrorEar* ear : ears) ear->heard.push_back({told, isFault});
}

void WriteLog(std::string_view level, const std::string& text) {
    Write(level, text, false);
}

void LogFault(const std::string& text) {
    Write("error", text, true);
}
