/*
 * The command line tool that writes one kind of content into an archive. The first word picks the
 * packer, the following ones are its sources, and the last is the file to write. Exceptions thrown
 * on the way are logged and give exit code 1.
 */
#include "pack/Pack.h"

#include "engine/base/Archive.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"

#include <functional>

// Every scene by its name, led by the file's own path for error messages.
static std::map<std::string, std::string> PackScenes(const std::filesystem::path& folder) {
    std::map<std::string, std::string> scenes;
    for (auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        if (entry.path().extension() != ".json") continue;
        // Folders don't count in the name, so a/Level1.json and b/Level1.json collide.
        auto [place, added] = scenes.try_emplace(entry.path().stem(), entry.path().string() + '\n' + ReadFile(entry.path()));
        if (!added) throw std::runtime_error("two scenes have the name " + place->first);
    }
    return scenes;
}

int main(int count, char** words) {
    try {
        // Without the min, a call with no words would begin beyond the end; with count 1 both ends
        // are words + 1, and the list is empty.
        std::vector<std::filesystem::path> paths(words + std::min(count, 2), words + count);
        std::string what = count > 1 ? words[1] : "";
        if (what == "pictures" && paths.size() == 3) Archive::Write(paths[2], PackPictures(paths[0], paths[1]));
        else if (what == "sounds" && paths.size() == 2) Archive::Write(paths[1], PackSounds(paths[0]));
        else if (what == "scenes" && paths.size() == 2) Archive::Write(paths[1], PackScenes(paths[0]));
        else if (what == "texts" && paths.size() == 4) Archive::Write(paths[3], PackTexts(paths[0], paths[1], paths[2]));
        else throw std::runtime_error("pack pictures SET.json FOLDER OUT | sounds FOLDER OUT | scenes FOLDER OUT | texts CONTENT GAME MO OUT");
        return 0;
    } catch (const std::exception& error) {
        LogError("pack: {}", error.what());
        return 1;
    }
}
