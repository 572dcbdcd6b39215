#pragma once
#include "engine/base/Vec2.h"

// How the player holds the phone. On a PC the controls of the game turn, tilt and shake it.
class Device {
public:
    enum class Pose { Portrait, UpsideDown, LandscapeLeft, LandscapeRight, FaceDown };

    void Hold(Pose held) { pose = held; tilt = TiltOf(held); }
    void TiltTo(float degrees);                  // to the right; the pose follows
    void Shake() { shakes++; }

    Pose GetPose() const { return pose; }
    float Tilt() const { return tilt; }          // -180 to 180
    int Shakes() const { return shakes; }        // since the start; whoever listens begins at the present number
    Vec2 Gravity() const { return pose == Pose::FaceDown ? Vec2{} : Turned({0, -1}, tilt); }      // as pieces feel it, in g

    static float TiltOf(Pose pose) {
        return pose == Pose::UpsideDown ? 180.f : pose == Pose::LandscapeLeft ? -90.f : pose == Pose::LandscapeRight ? 90.f : 0.f;
    }

private:
    Pose pose = Pose::Portrait;
    float tilt = 0;
    int shakes = 0;
};

inline void Device::TiltTo(float degrees) {
    constexpr float sideways = 60, upsideDown = 135;
    tilt = degrees;
    if (std::abs(tilt) >= upsideDown) pose = Pose::UpsideDown;
    else if (std::abs(tilt) >= sideways) pose = tilt > 0 ? Pose::LandscapeRight : Pose::LandscapeLeft;
    else pose = Pose::Portrait;
}
