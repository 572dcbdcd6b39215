#pragma once
#include "game/screens/Screen.h"

// Something in the settings that is on or off.
class Switch : public Screen {
public:
    // Under that key it is kept, and logged as that event with "_on" or "_off".
    void Keep(const std::string& key, const std::string& event, Action turned);

private:
    PIECE(Node, track, knob);
};
