/*
 * Plane geometry for points, boxes and placements, built on a few vector operators and without any
 * state. A Transform links its own inside with the space around it: Out scales, turns and then
 * moves, and In undoes these in the reverse order. Out with another Transform combines the two,
 * for things nested in one another.
 */
#pragma once
#include <cmath>

struct Vec2 {
    float x = 0, y = 0;
    bool operator==(const Vec2&) const = default;
};
inline Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
inline Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
inline Vec2 operator-(Vec2 a) { return {-a.x, -a.y}; }
inline Vec2 operator*(Vec2 a, float f) { return {a.x * f, a.y * f}; }
inline Vec2 operator*(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
inline Vec2& operator+=(Vec2& a, Vec2 b) { return a = a + b; }
inline float Length(Vec2 a) { return std::hypot(a.x, a.y); }
inline float Distance(Vec2 a, Vec2 b) { return Length(a - b); }

// Angles are degrees, counter-clockwise; to the right is 0.
inline Vec2 Turned(Vec2 a, float degrees) {
    if (degrees == 0) return a;
    float radians = degrees * 0.017453292f, c = std::cos(radians), s = std::sin(radians);
    return {a.x * c - a.y * s, a.x * s + a.y * c};
}
inline float AngleOf(Vec2 a) { return std::atan2(a.y, a.x) / 0.017453292f; }
// remainder subtracts the nearest multiple of 360, so 270 becomes -90 and 370 becomes 10.
inline float Signed(float degrees) { return std::remainder(degrees, 360.f); }    // -180 to 180

// A share of the way from b to c on a smooth curve through all four.
inline Vec2 OnCurve(Vec2 a, Vec2 b, Vec2 c, Vec2 d, float t) {
    // With t at 0 this is exactly b, with 1 exactly c. a and d only bend the way between: at b the
    // curve heads along c - a.
    return (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - c * 3 + d - a) * (t * t * t)) * 0.5f;
}

struct Rect {
    Vec2 low, high;
    bool operator==(const Rect&) const = default;
    Vec2 Size() const { return high - low; }
    Vec2 Middle() const { return (low + high) * 0.5f; }
    bool Holds(Vec2 p) const { return p.x >= low.x && p.x <= high.x && p.y >= low.y && p.y <= high.y; }
    bool Meets(const Rect& o) const { return low.x <= o.high.x && o.low.x <= high.x && low.y <= o.high.y && o.low.y <= high.y; }
};

// Where something is, how it is turned and scaled. A thing below another one has its own within that one's.
struct Transform {
    Vec2 place;
    float angle = 0;
    Vec2 scale{1, 1};
    bool operator==(const Transform&) const = default;

    bool Mirrored() const { return scale.x * scale.y < 0; }
    Vec2 Out(Vec2 inner) const { return place + Turned(inner * scale, angle); }
    Vec2 In(Vec2 outer) const {
        Vec2 p = Turned(outer - place, -angle);
        // An axis scaled to 0 can't be undone, so its coordinate becomes 0 instead of a division
        // by zero.
        return {scale.x == 0 ? 0 : p.x / scale.x, scale.y == 0 ? 0 : p.y / scale.y};
    }
    // Mirroring along one axis reverses the sense of turning: with an angle of 30, an inner 10 is
    // 20 outside, and AngleIn brings 20 back to 10.
    float AngleOut(float inner) const { return Mirrored() ? angle - inner : angle + inner; }
    float AngleIn(float outer) const { return Mirrored() ? angle - outer : outer - angle; }
    Transform Out(const Transform& inner) const {
        return {Out(inner.place), AngleOut(inner.angle), scale * inner.scale};
    }
};
