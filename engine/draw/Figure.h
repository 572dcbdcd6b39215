#pragma once
#include "engine/draw/PersonLook.h"

#include <utility>
#include <vector>

// A person's body in its pose and clothes, as SVG shapes around the neck.
struct Figure {
    std::string below, above;            // what is drawn before the head and what after it
    float tilt;                          // of the head, in degrees
};
Figure MakeFigure(const PersonLook&);        // throws for an unknown pose or garment

std::vector<std::pair<std::string, PersonLook>> SamplesOfPeople();       // of all that a scene can ask for, with its name
std::vector<std::string> AllPoses();
std::vector<std::string> AllClothes();

static constexpr const char *skin = "#ffc83d", *ears = "#fdbb11";
std::string Darker(const std::string& colour);
std::string Rotated(const std::string& shapes, float degrees);
