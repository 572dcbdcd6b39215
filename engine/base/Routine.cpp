/*
 * Starts, resumes and destroys coroutines and keeps each owner's list of handles in step with
 * them: a promise enters itself when constructed and takes itself out when destroyed.
 */
#include "engine/base/Routine.h"

#include "engine/base/Signal.h"

#include <utility>

void Sleeper::Wake() const {
    if (auto alive = life.lock()) handle.resume();
}

void Sleeper::End() const {
    if (!life.expired()) handle.destroy();
}

void RoutineOwner::RoutineFailed(std::exception_ptr failure) {
    Guarded([&] { std::rethrow_exception(failure); });
}

// Destroying a routine runs its promise's destructor, which erases the handle from routines, so
// the list shrinks and the loop ends.
void RoutineOwner::EndRoutines() {
    while (!routines.empty()) routines.back().destroy();
}

void Routine::Begin() {
    if (auto sleeper = std::exchange(beginning, nullptr)) sleeper->Wake();
}

void Routine::Drop() {
    if (auto sleeper = std::exchange(beginning, nullptr)) sleeper->End();
}

void RoutineEnd::Wake() {
    for (const Sleeper& sleeper : std::exchange(sleepers, {})) sleeper.Wake();
}

void RoutinePromise::Begin() {
    owner.routines.push_back(handle);
}

RoutinePromise::~RoutinePromise() {
    std::erase(owner.routines, handle);
    if (end->done) end->Wake();
}
