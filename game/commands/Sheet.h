#pragma once
#include "engine/draw/Picture.h"

#include <filesystem>
#include <string>

struct Exhibit {
    std::string caption;
    PicturePtr picture;
};

// All of them side by side, each in a cell of this size or smaller, so that the whole is seen at one look.
PicturePtr MakeSheet(std::vector<Exhibit>, Vec2 cell);

void SavePng(const Picture&, const std::filesystem::path&);
