#pragma once
#include "engine/draw/Picture.h"

#include <filesystem>

// A film without its sound, over and over. Another program reads it; where there is none, no film can be shown.
class Film {
public:
    static bool CanPlay();

    Film(const std::filesystem::path& file, Vec2 size);
    ~Film();
    Film(const Film&) = delete;

    PicturePtr Next();                           // as soon as it is due; none until then

private:
    const int width, height;
    int reader = -1, pipe = -1;
    std::vector<unsigned char> image;            // as far as it has come
    size_t received = 0;
};
