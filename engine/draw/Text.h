#pragma once
#include "engine/draw/Picture.h"

#include <string>
#include <vector>

enum class Align { Left, Centre, Right };

// A text as it is to look. It is white, to be tinted, but for parts that name a colour of their own:
// <b>, <size=70%> and <color=#rrggbb> are understood, anything else is shown as it stands.
struct TextLook {
    std::string text;
    float font = 48;                  // size of the letters in units; a line is 1.2 times as high
    float width = 0;                  // lines are wrapped there; 0: at the box, or never
    Vec2 box{};                       // where set, the letters shrink until all of it fits
    Align align = Align::Centre;
    bool bold = true;
    std::string language = "en";      // picks the right form of letters that scripts share
    std::vector<float> gaps{};        // how wide the text stays open, at each character "\ufffc" in it
    bool operator==(const TextLook&) const = default;
};

PicturePtr DrawText(const TextLook&);

// Where the gaps of a text are, from its middle, and how much smaller than asked the letters around them are.
struct GapPlaces {
    std::vector<Vec2> middles;
    float shrunk = 1;
};
GapPlaces FindGaps(const TextLook&);
