#pragma once
#include "engine/base/Archive.h"
#include "engine/net/Http.h"

#include <map>
#include <set>

// Scenes of levels that aren't packed with the game. A folder or a web address takes the content server's place.
// What arrives is data: it becomes a level only if it can be read like every other and its script is one of the game's.
// What has come from the web is kept, for days without a connection.
class RemoteLevels {
public:
    enum class Answer { Here, Missing, NoConnection };
    using Done = std::function<void(Answer)>;
    using Check = std::function<void(const std::string& scene)>;         // throws for what can't be played

    RemoteLevels(std::string source, std::filesystem::path kept, Archive& scenes, Http& http, MainLoop& loop, Check check)
        : source(std::move(source)), kept(std::move(kept)), scenes(scenes), http(http), loop(loop), check(std::move(check)) {}

    void Fetch(const std::string& scene, Done done);                     // one download at a time for each
    void FetchAhead(const std::vector<int>& order, int index);           // that level was started

private:
    void ReadFrom(const std::filesystem::path& folder, const std::string& scene, Answer otherwise);
    void Arrived(const std::string& scene, Answer answer, const std::string& text);
    bool Accept(const std::string& scene, const std::string& text);

    const std::string source;
    const std::filesystem::path kept;            // a folder; none: only for this run
    Archive& scenes;
    Http& http;
    MainLoop& loop;
    const Check check;
    std::set<std::string> ahead;                 // those that were fetched before they were played
    std::map<std::string, std::vector<Done>> running;                    // who waits for each download
};
