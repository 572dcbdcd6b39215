/*
 * Starts either one of the tools or the game, by the first word of the command line. A word that
 * matches a name in the table runs that entry's function with the remaining words. Help prints the
 * same table, and anything else goes to PlayGame with all its words. Exceptions from any of these
 * end up in the log and give exit code 1.
 */
#include "engine/base/Log.h"
#include "engine/base/Memory.h"
#include "game/commands/Commands.h"

#include <algorithm>

// A new command needs only a line in this table: main finds it by name, and the help prints its
// words and what it does.
static const struct Command {
    const char *name, *words, *does;
    int (*run)(const std::filesystem::path& packs, Words words);
} commands[] = {
    {"tries", "Level112 ...", "what comes of every move that a player can make", TryLevels},
    {"check", "[Level112 ...]", "plays the levels' own lists", CheckLevels},
    {"picture", "Level112 ... out.png", "draws levels and screens, also while they are played", DrawScene},
    {"drawings", "bucket cat ... out.png", "draws what the set has for these words", DrawSet},
    {"sounds", "", "names all sounds", ListSounds},
    {"order", "", "the levels in the order of play", ListOrder},
    {"texts", "FOLDER", "writes what translators need there", ListTexts},
    {"fit", "pl [Level112 ...]", "which texts are too long in a language", FitTexts},
    {"bench", "[Level112 ...]", "speed and memory", RunBenchmark},
    {"backend", "", "stands in for our servers", RunBackend}};

static int PrintCommands() {
    fmt::print("zindle {:32} plays the game, perhaps at that level\n", "[Level112]");
    for (const Command& command : commands)
        fmt::print("zindle {:32} {}\n", std::string(command.name) + ' ' + command.words, command.does);
    fmt::print("Level112 is a level's name. The player sees its place in the order of play; \"zindle order\" tells both.\n"
               "The README tells of the options.\n");
    return 0;
}

int main(int count, char** arguments) {
    KeepFreedMemory();
    try {
        // The packs are looked for beside the executable, whatever the working directory is. The
        // path is specific to Linux, and canonical throws if it can't be resolved, so this stands
        // inside the try.
        std::filesystem::path packs = std::filesystem::canonical("/proc/self/exe").parent_path();
        Words words(arguments + 1, arguments + count);
        std::string first = words.empty() ? "" : words[0];
        // No command has an empty name, so a start without words falls through to the game.
        auto command = std::ranges::find(commands, first, &Command::name);
        // "check Level112" calls CheckLevels with "Level112" alone.
        if (command != std::end(commands)) return command->run(packs, {words.begin() + 1, words.end()});
        if (first == "--help" || first == "-h") return PrintCommands();
        return PlayGame(packs, words);
    } catch (const std::exception& error) {
        LogError("{}", error.what());
        return 1;
    }
}
