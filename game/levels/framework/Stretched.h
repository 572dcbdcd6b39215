#pragma once
#include "game/levels/framework/LevelBase.h"

// "Go*al!" with so many more of the letter before the star. Each language has its own.
inline std::string Stretched(const std::string& text, size_t more) {
    std::string stretched, last;
    for (const std::string& letter : Characters(text)) {
        if (letter != "*") stretched += last = letter;
        else for (size_t i = 0; i < more; i++) stretched += last;
    }
    return stretched;
}
