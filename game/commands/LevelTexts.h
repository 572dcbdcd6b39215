#pragma once
#include "engine/scene/Label.h"
#include "game/App.h"

// A text of a level that players read, with what a translator must know of it.
struct LevelText {
    std::string english;
    std::string context;                 // by which its translation is found
    std::string where;                   // question, hint, end, sign, or who says it
    std::vector<std::string> causes;     // what the player does to hear it, and who says it then if it is somebody else
    TextLook look;                       // how it is set there
    float room = 0;                      // how wide it may be, for a sign that is as large as its text
};

// All that a level can say or show.
struct LevelTexts {
    std::vector<LevelText> all;
    std::string trick, won, asks;        // whoever says "I" in the question
    bool Have(const std::string& shown) const;                   // also with values in its places
};
LevelTexts TextsOf(App&, const std::string& level);

Rect PlaceOf(const Label&);              // the button or panel on which it stands, or the canvas: that is whole in every window
