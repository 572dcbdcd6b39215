#pragma once
#include <string>

// People are composed: a head of the set without its features, any smiley's face, a pose and colours.
struct PersonLook {
    std::string who = "man", face = "slightly-smiling-face", pose = "stand";
    std::string shirt = "#3f7fe0", trousers = "#3b4a6b";
    bool headOnly = false;
};
