/*
 * Reads the resident memory, which the system tells in kB, and sets malloc's limits for giving
 * memory back to 8 MB.
 */
#include "engine/base/Memory.h"

#include <fstream>
#include <malloc.h>
#include <string>

long Megabytes() {
    std::ifstream status("/proc/self/status");
    for (std::string word; status >> word;)
        if (word == "VmRSS:") return status >> word, std::stol(word) / 1024;
    return 0;
}

void KeepFreedMemory() {
    constexpr int most = 8 << 20;
    mallopt(M_MMAP_THRESHOLD, most);
    mallopt(M_TRIM_THRESHOLD, most);
}
