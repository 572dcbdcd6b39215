#include "engine/base/Memory.h"

#include <fstream>
#include <string>

long Megabytes() {
    std::ifstream status("/proc/self/status");
    for (std::string word; status >> word;)
        if (word == "VmRSS:") return status >> word, std::stol(word) / 1024;
    return 0;
}
