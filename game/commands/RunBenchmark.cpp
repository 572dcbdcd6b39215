#include "game/commands/Commands.h"

int RunBenchmark(const std::filesystem::path&) {
    return 1;
}
