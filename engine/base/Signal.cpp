#include "engine/base/Signal.h"

#include "engine/base/Log.h"

template class Signal<>;

void LogFailure(const std::exception& error) {
    LogError("a script failed: {}", error.what());
}
