/*
 * Begins services once those named in their after lists have ended, and notes how they went. An
 * end leads back to BeginNext until over reaches the number of entries, when finished is raised.
 * The public Begin is meant for one call per object, since results and over aren't cleared.
 */
#include "sdk/StartUp.h"

#include <algorithm>

void StartUp::Begin(std::vector<StartEntry> services) {
    entries = std::move(services);
    for (const StartEntry& entry : entries) results.push_back({entry.id});
    BeginNext();
}

bool StartUp::CanBegin(size_t index) const {
    // An id in after that isn't in the list holds nothing up.
    return results[index].state == StartResult::Pending && std::ranges::all_of(results, [&](const StartResult& other) {
        return other.state >= StartResult::Completed || !std::ranges::count(entries[index].after, other.id);
    });
}

std::vector<std::string> StartUp::Those(StartResult::State from, StartResult::State to) const {
    std::vector<std::string> ids;
    for (const StartResult& result : results)
        if (result.state >= from && result.state <= to) ids.push_back(result.id);
    return ids;
}

void StartUp::BeginNext() {
    while (true) {
        size_t next = entries.size();
        // On a tie the earlier entry stays, as only a higher priority replaces it.
        for (size_t i = 0; i < entries.size(); i++)
            if (CanBegin(i) && (next == entries.size() || entries[i].priority > entries[next].priority)) next = i;
        if (next == entries.size()) return;
        Begin(next);
    }
}

void StartUp::Begin(size_t index) {
    results[index].state = StartResult::Initializing;
    // Taken before the delay, so a delay of 1.5 is part of the seconds reported.
    results[index].begun = clock.Seconds();
    waits.Add(this, entries[index].delay, [this, index] {
        try {
            entries[index].begin([this, index](bool well) { End(index, well ? "" : "it has failed"); });
        } catch (const std::exception& error) {
            End(index, error.what());
        }
    });
}

void StartUp::End(size_t index, const std::string& problem) {
    StartResult& result = results[index];
    // Without this a second done would count one service twice, and finished would come early.
    if (result.state >= StartResult::Completed) return;
    result.state = problem.empty() ? StartResult::Completed : StartResult::Failed;
    result.seconds = clock.Seconds() - result.begun;
    result.problem = problem;
    if (!problem.empty()) LogWarning("{} isn't there in this run: {}", result.id, problem);
    ended(result);
    if (++over == entries.size()) finished();
    else BeginNext();
}
