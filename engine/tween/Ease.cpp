/*
 * Turns a share of time into a share of the way, with one formula for each Ease. The formulas
 * expect 0 to 1; the Back and Settle curves leave that range in between, so a value driven by them
 * must bear it.
 */
#include "engine/tween/Ease.h"

#include <cmath>
#include <numbers>

// Four parabolas that touch 1 where they meet. The dips between them rise from 0.75 to 0.9375 to
// 0.984375, so each bounce is smaller.
static float OutBounce(float t) {
    constexpr float n = 7.5625f, d = 2.75f;
    if (t < 1 / d) return n * t * t;
    if (t < 2 / d) return n * (t - 1.5f / d) * (t - 1.5f / d) + 0.75f;
    if (t < 2.5f / d) return n * (t - 2.25f / d) * (t - 2.25f / d) + 0.9375f;
    return n * (t - 2.625f / d) * (t - 2.625f / d) + 0.984375f;
}

// An overshoot of 1.70158 goes about 10% beyond the end, 1.05 about 4%.
static float OutBack(float t, float overshoot) {
    float rest = 1 - t;
    return 1 - rest * rest * ((overshoot + 1) * rest - overshoot);
}

float Eased(Ease ease, float t) {
    constexpr float pi = std::numbers::pi_v<float>, overshoot = 1.70158f;
    float rest = 1 - t;
    switch (ease) {
        case Ease::Linear: return t;
        case Ease::InQuad: return t * t;
        case Ease::OutQuad: return 1 - rest * rest;
        case Ease::InOutQuad: return t < 0.5f ? 2 * t * t : 1 - 2 * rest * rest;
        case Ease::InCubic: return t * t * t;
        case Ease::OutCubic: return 1 - rest * rest * rest;
        case Ease::InOutCubic: return t < 0.5f ? 4 * t * t * t : 1 - 4 * rest * rest * rest;
        case Ease::InSine: return 1 - std::cos(t * pi / 2);
        case Ease::OutSine: return std::sin(t * pi / 2);
        case Ease::InOutSine: return (1 - std::cos(t * pi)) / 2;
        case Ease::InBack: return t * t * ((overshoot + 1) * t - overshoot);
        case Ease::OutBack: return OutBack(t, overshoot);
        case Ease::OutSettle: return OutBack(t, 1.05f);
        case Ease::OutBounce: return OutBounce(t);
    }
    return t;
}
