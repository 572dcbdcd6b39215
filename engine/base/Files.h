#pragma once
#include <filesystem>
#include <string>
#include <string_view>

std::string ReadFile(const std::filesystem::path& file);      // throws when it can't be read

// Writes a new file and puts it in the old one's place, so a kill, a power cut or a full disk leaves the old one whole.
// Only the user who runs the game can read it. False, with a log line, when that failed.
bool ReplaceFile(const std::filesystem::path& file, std::string_view text);
