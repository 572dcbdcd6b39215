#pragma once
#include "engine/base/Clock.h"
#include "engine/base/Signal.h"

#include <filesystem>

// Writes down what the game tells others about its player, a line each, where the player can read it.
class TellTale {
public:
    TellTale(const Clock& clock, std::filesystem::path file) : clock(clock), file(std::move(file)) {}    // an empty path: nowhere

    void Write(const std::string& line);
    Signal<const std::string&> told;

private:
    const Clock& clock;
    const std::filesystem::path file;
};
