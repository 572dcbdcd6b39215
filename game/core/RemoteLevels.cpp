/*
 * Gets level scenes from a folder or a web address and admits them to the shared archive. Fetch
 * gathers those who wait for a scene in running and starts one request for them; the result goes
 * through Arrived, where Accept tests the text, and on to each of them. A failed download falls
 * back on the kept copy, except after a 404.
 */
#include "game/core/RemoteLevels.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"

using Answer = RemoteLevels::Answer;

void RemoteLevels::Fetch(const std::string& scene, Done done) {
    if (source.empty()) return loop.Post([done = std::move(done)] { done(Answer::Missing); });
    auto [waiting, isNew] = running.try_emplace(scene);
    waiting->second.push_back(std::move(done));
    if (!isNew) return;
    if (source.find("://") == source.npos) return loop.Post([this, scene] { ReadFrom(source, scene, Answer::Missing); });
    http.Send({.address = source + '/' + scene + ".json"}, [this, scene](const Http::Answer& answer) {
        if (answer.status == 200) return Arrived(scene, Answer::Here, answer.body);
        LogWarning("{} can't be fetched: {}", scene, answer.status ? std::to_string(answer.status) : answer.problem);
        if (answer.status == 404) Arrived(scene, Answer::Missing, "");
        else if (kept.empty()) Arrived(scene, Answer::NoConnection, "");
        else ReadFrom(kept, scene, Answer::NoConnection);
    });
}

void RemoteLevels::ReadFrom(const std::filesystem::path& folder, const std::string& scene, Answer otherwise) {
    std::string text;
    try {
        text = ReadFile(folder / (scene + ".json"));
    } catch (const std::exception& error) {
        LogWarning("{}", error.what());
    }
    Arrived(scene, text.empty() ? otherwise : Answer::Here, text);
}

void RemoteLevels::Arrived(const std::string& scene, Answer answer, const std::string& text) {
    // Taken out before the callbacks run, so that one of them can fetch the same scene anew.
    auto waiting = running.extract(scene);
    if (answer == Answer::Here && !Accept(scene, text)) answer = Answer::Missing;
    for (const Done& done : waiting.mapped()) done(answer);
}

bool RemoteLevels::Accept(const std::string& scene, const std::string& text) {
    // The check gets only the name, so the text has to be in the archive before it, and is removed
    // again when it throws.
    scenes.Add(scene, source + '/' + scene + ".json\n" + text);
    try {
        check(scene);
        bool isFromWeb = source.find("://") != source.npos;
        if (isFromWeb && !kept.empty()) ReplaceFile(kept / (scene + ".json"), text);
        return true;
    } catch (const std::exception& error) {
        LogWarning("{}", error.what());
        scenes.Remove(scene);
        return false;
    }
}

// From a hundred levels before the first one that isn't packed, each start of a level fetches the next five.
void RemoteLevels::FetchAhead(const std::vector<int>& order, int index) {
    constexpr int lead = 100, most = 5;
    int first = -1, begun = 0;
    for (int i = 1; i + 1 < int(order.size()) && begun < most; i++) {
        std::string scene = "Level" + std::to_string(order[size_t(i)]);
        // Scenes fetched ahead don't count as packed, so first stays at the same level while they
        // arrive.
        if (scenes.Has(scene) && !ahead.contains(scene)) continue;
        if (first < 0) first = i;
        // With first at 300, starting level 199 fetches nothing, and 200 begins the first five.
        if (index < first - lead) return;
        // Each scene is tried here once, even if its download failed; those tried before don't
        // count towards the five.
        if (!ahead.insert(scene).second) continue;
        Fetch(scene, [](Answer) {});
        begun++;
    }
}
