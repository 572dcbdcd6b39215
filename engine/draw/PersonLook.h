#pragma once
#include <string>

// People are composed: a head of the set without its features, any smiley's face, a pose, clothes and colours.
struct PersonLook {
    std::string who = "man", face = "slightly-smiling-face", pose = "stand";     // "behind" is no face: we see the back
    std::string shirt = "#3f7fe0", trousers = "#3b4a6b";
    std::string wears = "shirt", hat = {}, hair = {};            // a hat is any drawing; without a colour hair is as it grew
    std::string seat = {};                                       // any drawing, for who sits on nothing
    bool hasLegs = true;                                         // or something hides them
    bool headOnly = false;
};
PersonLook LookOf(const std::string& who);       // a cook or a king comes in his clothes, any other head in plain ones
