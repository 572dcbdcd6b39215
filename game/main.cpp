#include "engine/base/Log.h"
#include "game/commands/Commands.h"

int main(int count, char** arguments) {
    try {
        std::filesystem::path packs = std::filesystem::canonical("/proc/self/exe").parent_path();
        Words words(arguments + 1, arguments + count);
        std::string command = words.empty() ? "" : words[0];
        Words rest(words.begin() + !words.empty(), words.end());
        if (command == "check") return CheckLevels(packs, rest);
        if (command == "picture") return DrawScene(packs, rest);
        if (command == "drawings") return DrawSet(packs, rest);
        if (command == "sounds") return ListSounds(packs);
        if (command == "order") return ListOrder(packs);
        if (command == "bench") return RunBenchmark(packs);
        if (command == "backend") return RunBackend(rest);
        return PlayGame(packs, words);
    } catch (const std::exception& error) {
        LogError("{}", error.what());
        return 1;
    }
}
