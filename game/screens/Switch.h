#pragma once
#include "game/screens/Screen.h"

// Something that the player turns on and off.
class Switch : public Screen {
public:
    void Begin(bool on, std::function<void(bool on)> turned);

    // Under that key it is kept, and logged as that event with "_on" or "_off".
    void Keep(const std::string& key, const std::string& event, Action turned);

private:
    PIECE(Node, track, knob);
};
