/*
 * Tells each line to the listeners and then, if there is a path, appends it to the file with the
 * time.
 */
#include "services/TellTale.h"

#include <fmt/chrono.h>
#include <fstream>

void TellTale::Write(const std::string& line) {
    told(line);
    if (file.empty()) return;
    bool fresh = !std::filesystem::exists(file);
    std::ofstream out(file, std::ios::app);
    out << fmt::format("{:%F %T} ", std::chrono::floor<std::chrono::seconds>(clock.Now())) << line << '\n';
    using std::filesystem::perms;
    // Only a new file is narrowed to its owner; one that was there keeps its permissions.
    if (fresh && out) std::filesystem::permissions(file, perms::owner_read | perms::owner_write);
}
