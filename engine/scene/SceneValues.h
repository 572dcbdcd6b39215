#pragma once
#include "engine/draw/Picture.h"

#include <map>
#include <nlohmann/json.hpp>
#include <string>

// What a scene's file holds for its scripts, besides the pieces.
struct SceneValues {
    std::map<std::string, PicturePtr> pictures;
    nlohmann::ordered_json values;
};
