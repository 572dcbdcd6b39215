#pragma once
#include <fmt/format.h>

// One line each on the error stream; any thread may write.
void WriteLog(std::string_view level, const std::string& text);
int LoggedErrors();          // since the start: a check fails on new ones

template <class... Args> void LogInfo(fmt::format_string<Args...> text, Args&&... args) {
    WriteLog("info", fmt::format(text, std::forward<Args>(args)...));
}
template <class... Args> void LogWarning(fmt::format_string<Args...> text, Args&&... args) {
    WriteLog("warning", fmt::format(text, std::forward<Args>(args)...));
}
template <class... Args> void LogError(fmt::format_string<Args...> text, Args&&... args) {
    WriteLog("error", fmt::format(text, std::forward<Args>(args)...));
}
