/*
 * Ends waits as game time advances. Step and End first move the entries concerned out of the list
 * and only then run or end them, since the code this runs may itself add or end waits.
 */
#include "engine/base/Waits.h"

void Waits::Add(const void* host, float seconds, Action action) {
    waits.push_back({host, now + seconds, frame, {}, std::move(action)});
}

void Waits::Sleep(const void* host, float seconds, Sleeper sleeper) {
    waits.push_back({host, now + seconds, frame, sleeper, {}});
}

void Waits::Step(float seconds) {
    now += frameSeconds = seconds;
    frame++;
    // Summed frame times drift, so a wait due at 1 also ends when now is 0.99995.
    constexpr double rounding = 1e-4;
    std::vector<Entry> over;
    std::erase_if(waits, [&](Entry& wait) {
        if (wait.until > now + rounding || wait.begun == frame) return false;
        over.push_back(std::move(wait));
        return true;
    });
    for (Entry& wait : over) {
        if (wait.sleeper) wait.sleeper->Wake();
        else Guarded(wait.action);
    }
}

void Waits::End(const void* host) {
    std::vector<Entry> ended;
    std::erase_if(waits, [&](Entry& wait) {
        if (wait.host != host) return false;
        ended.push_back(std::move(wait));
        return true;
    });
    for (Entry& wait : ended)
        if (wait.sleeper) wait.sleeper->End();
}
