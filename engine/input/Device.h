#pragma once
#include "engine/base/Vec2.h"

// How the phone is held. On a PC the controls of the game turn, tilt and shake it.
class Device {
public:
    enum class Pose { Portrait, UpsideDown, LandscapeLeft, LandscapeRight, FaceUp, FaceDown };

    Pose pose = Pose::Portrait;
    float tilt = 0;                  // degrees to the right
    int shakes = 0;                  // since the start; whoever listens begins at the present number

    Vec2 Gravity() const { return Turned({0, -1}, tilt); }       // as the level's pieces feel it, in g
};
