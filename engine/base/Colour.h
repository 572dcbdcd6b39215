#pragma once
#include <string_view>

struct Colour {
    float r = 1, g = 1, b = 1, a = 1;
    bool operator==(const Colour&) const = default;
};

// "#rgb", "#rrggbb" or "#rrggbbaa"; throws for anything else.
Colour ParseColour(std::string_view text);
