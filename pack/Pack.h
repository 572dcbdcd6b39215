#pragma once
#include <filesystem>
#include <map>
#include <string>

// Each makes the entries of one archive, and throws with the name of the file that is wrong.
std::map<std::string, std::string> PackPictures(const std::filesystem::path& set, const std::filesystem::path& own);
std::map<std::string, std::string> PackSounds(const std::filesystem::path& recipes);
std::map<std::string, std::string> PackTexts(const std::filesystem::path& content, const std::filesystem::path& game,
                                             const std::filesystem::path& translations);       // a .mo file for each language
