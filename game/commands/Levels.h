#pragma once
#include "engine/scene/SceneReader.h"
#include "game/App.h"

// What commands ask of the levels.
std::vector<std::string> AllLevels(const Archive& scenes);
std::string MainLanguage(const SceneReader::Json& level);                // English where it is told in that
Scene& OpenAlone(App&, const std::string& level);                        // without the bars; throws when it is none

// "won" and "lost" are the first of the level's own lists; others are written with commas.
std::vector<std::string> StepsOf(const Engine&, const std::string& level, const std::string& wish);
