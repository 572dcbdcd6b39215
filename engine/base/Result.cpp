/*
 * An exception that was never thrown on goes to Guarded when its holder dies.
 */
#include "engine/base/Result.h"

#include "engine/base/Signal.h"

RoutineFailure::~RoutineFailure() {
    if (exception && !heard) Guarded([this] { std::rethrow_exception(exception); });
}

void RoutineFailure::Throw() {
    heard = true;
    std::rethrow_exception(exception);
}
