#include "engine/base/Waits.h"

void Waits::Step(float seconds) {
    now += seconds;
    frame++;
    constexpr double rounding = 1e-4;
    std::vector<Wait> over;
    std::erase_if(waits, [&](Wait& wait) {
        if (wait.until > now + rounding || wait.begun == frame) return false;
        over.push_back(std::move(wait));
        return true;
    });
    for (Wait& wait : over) {
        if (wait.sleeper) wait.sleeper->Wake();
        else Guarded(wait.action);
    }
}

void Waits::End(const void* host) {
    std::vector<Wait> ended;
    std::erase_if(waits, [&](Wait& wait) {
        if (wait.host != host) return false;
        ended.push_back(std::move(wait));
        return true;
    });
    for (Wait& wait : ended)
        if (wait.sleeper) wait.sleeper->End();
}
