#include "engine/base/Files.h"

#include "engine/base/Log.h"

#include <fstream>
#include <sstream>

std::string ReadFile(const std::filesystem::path& file) {
    std::ifstream in(file, std::ios::binary);
    std::ostringstream text;
    if (!in || !(text << in.rdbuf() || in.peek() == EOF)) throw std::runtime_error("can't read " + file.string());
    return std::move(text).str();
}

bool ReplaceFile(const std::filesystem::path& file, std::string_view text) {
    std::filesystem::path fresh = file;
    fresh += ".new";
    std::error_code error;
    if (file.has_parent_path()) std::filesystem::create_directories(file.parent_path(), error);
    std::ofstream out(fresh, std::ios::binary);
    out.write(text.data(), std::streamsize(text.size()));
    out.close();
    if (out) std::filesystem::rename(fresh, file, error);
    if (out && !error) return true;
    LogError("can't write {}: {}", file.string(), error ? error.message() : "the disk may be full");
    std::filesystem::remove(fresh, error);
    return false;
}
