#pragma once
#include <string_view>

const char* SignOf(std::string_view mood);       // the drawing above whoever is in that mood; throws for an unknown one
