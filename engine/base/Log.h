#pragma once
#include <fmt/format.h>

// One line each on the error stream; any thread may write.
void WriteLog(std::string_view level, const std::string& text);
int LoggedErrors();          // since the start: a check fails on new ones

// While it lives, this thread's lines begin with that name: those of a script with its scene's.
class LogAbout {
public:
    explicit LogAbout(const std::string& name);
    ~LogAbout();
    LogAbout(const LogAbout&) = delete;

private:
    const std::string* before;
};

template <class... Args> void LogInfo(fmt::format_string<Args...> text, Args&&... args) {
    WriteLog("info", fmt::format(text, std::forward<Args>(args)...));
}
template <class... Args> void LogWarning(fmt::format_string<Args...> text, Args&&... args) {
    WriteLog("warning", fmt::format(text, std::forward<Args>(args)...));
}
template <class... Args> void LogError(fmt::format_string<Args...> text, Args&&... args) {
    WriteLog("error", fmt::format(text, std::forward<Args>(args)...));
}
