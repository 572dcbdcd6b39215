#pragma once
#include "engine/tween/Tween.h"

#include <string>

// The small endless motions that a scene can give a piece: "bob" and "shake" in units, "sway" in degrees, "pulse" as a
// share of its size, "spin" in turns, "drift" sideways in units, out of nothing and into it, "blink" down to an opacity.
// They only show: no rule notices them.
Tween PlayMotion(Node&, const std::string& motion, float amount, float seconds);
