#pragma once
#include "engine/base/Archive.h"
#include "engine/base/MainLoop.h"

#include <set>
#include <thread>

// Scenes of levels that aren't packed with the game. A folder or a web address takes the content server's place.
// What arrives is data: it becomes a level only if it can be read like every other and its script is one of the game's.
class RemoteLevels {
public:
    enum class Answer { Here, Missing, NoConnection };
    using Done = std::function<void(Answer)>;
    using Check = std::function<void(const std::string& scene)>;         // throws for what can't be played

    RemoteLevels(std::string source, Archive& scenes, MainLoop& loop, Check check)
        : source(std::move(source)), scenes(scenes), loop(loop), check(std::move(check)) {}

    void Fetch(const std::string& scene, Done done);                     // one download at a time for each
    void FetchAhead(const std::vector<int>& order, int index);           // that level was started

private:
    struct Download {
        std::vector<Done> waiting;
        std::jthread worker;
    };
    void Arrived(const std::string& scene, Answer answer, const std::string& text);
    bool Accept(const std::string& scene, const std::string& text);

    const std::string source;
    Archive& scenes;
    MainLoop& loop;
    const Check check;
    std::set<std::string> ahead;                 // those that were fetched before they were played
    std::map<std::string, Download> running;     // last: the workers end first
};
