/*
 * Reads and replaces whole files. ReplaceFile writes a second file beside the old one and renames
 * it only when all of it is on the disk, so the old name leads to a whole text at any moment.
 */
#include "engine/base/Files.h"

#include "engine/base/Log.h"

#include <cstring>
#include <fcntl.h>
#include <fstream>
#include <sstream>
#include <unistd.h>

std::string ReadFile(const std::filesystem::path& file) {
    std::ifstream in(file, std::ios::binary);
    std::ostringstream text;
    // Copying from an empty file sets the fail bit although nothing went wrong; the look for EOF
    // lets it through as "".
    if (!in || !(text << in.rdbuf() || in.peek() == EOF)) throw std::runtime_error("can't read " + file.string());
    return std::move(text).str();
}

static bool WriteWhole(const std::filesystem::path& file, std::string_view text) {
    int descriptor = open(file.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, S_IRUSR | S_IWUSR);
    if (descriptor < 0) return false;
    ssize_t written = 1;
    while (!text.empty() && written > 0) {
        written = write(descriptor, text.data(), text.size());
        if (written > 0) text.remove_prefix(size_t(written));
    }
    bool isSafe = text.empty() && fsync(descriptor) == 0;    // before its name is: else a power cut leaves an empty one
    return (close(descriptor) == 0) & isSafe;
}

bool ReplaceFile(const std::filesystem::path& file, std::string_view text) {
    std::filesystem::path fresh = file;
    fresh += ".new";
    std::error_code error;
    if (file.has_parent_path()) std::filesystem::create_directories(file.parent_path(), error);
    // One left by a run that was cut short would make O_EXCL fail.
    std::filesystem::remove(fresh, error);
    if (WriteWhole(fresh, text) && rename(fresh.c_str(), file.c_str()) == 0) return true;
    LogError("can't write {}: {}", file.string(), std::strerror(errno));
    std::filesystem::remove(fresh, error);
    return false;
}
