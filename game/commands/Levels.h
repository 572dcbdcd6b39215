#pragma once
#include "engine/scene/SceneReader.h"
#include "game/App.h"

class LevelBase;

// What commands ask of the levels.
std::vector<std::string> AllLevels(const Archive& scenes);
std::string MainLanguage(const SceneReader::Json& level);                // English where it is told in that
LevelBase& LevelIn(const Scene&);                                        // throws when it is none
Scene& OpenAlone(App&, const std::string& level);                        // without the bars

// Throws when one of these scenes, or its script, has changed since the last build that succeeded; none: of all scenes.
void RefuseStale(const std::filesystem::path& packs, const std::vector<std::string>& scenes);

std::vector<std::vector<std::string>> ListsOf(const SceneReader::Json& level, const std::string& end);      // "won" or "lost"

// "won" and "lost" are the first of the level's own lists; others are written with commas.
std::vector<std::string> StepsOf(const Engine&, const std::string& level, const std::string& wish);
