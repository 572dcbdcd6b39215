#pragma once
#include "game/commands/StepPlayer.h"

// What a player can do next.
struct Move {
    std::string verb, piece, rest;               // "drag", "tea", "to man"; what is done with the phone has no piece
    std::string Step() const;
};

std::vector<Move> MovesIn(const Scene& level, const StepPlayer&);
std::vector<std::string> WideIn(const Scene& level);         // what would be tried, were it not as wide as the screen
std::vector<std::string> DeafIn(const Scene& level, const StepPlayer&);      // things that are drawn and hear no touch
