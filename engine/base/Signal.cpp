/*
 * Instantiates the Signal without arguments once and logs scripts' failures.
 */
#include "engine/base/Signal.h"

#include "engine/base/ErrorEar.h"

#include <fmt/format.h>

template class Signal<>;

void LogFailure(const std::exception& error) {
    LogFault(fmt::format("a script failed: {}", error.what()));
}
