#pragma once
#include "engine/base/Log.h"

#ifdef NDEBUG
inline constexpr bool isDevelopmentBuild = false;
#else
inline constexpr bool isDevelopmentBuild = true;
#endif

// For developers: a release keeps it to itself.
template <class... Args> void LogDetail(fmt::format_string<Args...> text, Args&&... args) {
    if (isDevelopmentBuild) LogInfo(text, std::forward<Args>(args)...);
}
