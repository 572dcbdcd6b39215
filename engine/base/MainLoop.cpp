/*
 * Run takes the whole list under the lock but calls the actions without it, so that they can Post
 * themselves.
 */
#include "engine/base/MainLoop.h"

void MainLoop::Post(Action action) {
    std::lock_guard lock(mutex);
    posted.push_back(std::move(action));
}

void MainLoop::Run() {
    std::vector<Action> arrived;
    {
        std::lock_guard lock(mutex);
        arrived.swap(posted);
    }
    for (const Action& action : arrived) Guarded(action);
}
