/*
 * Finds what lies under somebody's soles and makes the flat shadow for it. Places are first
 * brought into the view's own measure, where floors and edges are compared, and the finished
 * shadow is turned back with view.Out. SupportOf supplies a kind and an edge, and ShadowOf takes
 * such an edge as the limit for the shadow's height on the screen.
 */
#include "engine/scene/Shadow.h"

#include "engine/scene/Scene.h"

#include <algorithm>
#include <ranges>

// What it takes of the scene, however the phone is held.
static Rect AreaOf(const DrawItem& item, const Transform& view) {
    Vec2 middle = view.In(item.middle.place), half = item.size * item.middle.scale * (0.5f / view.scale.x);
    // A mirrored piece has a negative scale, which would swap the low and high corners.
    half = {std::abs(half.x), std::abs(half.y)};
    return {middle - half, middle + half};
}

// A lawn, a road: it goes on below the screen. What is higher is a wall.
static bool IsFloor(const DrawItem& item, const Transform& view) {
    constexpr float width = 700, highest = 250;
    Rect area = AreaOf(item, view);
    return !item.everywhere && area.Size().x >= width && area.low.y <= -Renderer::canvas.y / 2 && area.high.y <= highest;
}

static bool Covers(const DrawItem& item, Vec2 point) {
    Vec2 inside = item.middle.In(point);
    return item.everywhere || (std::abs(inside.x) <= item.size.x / 2 && std::abs(inside.y) <= item.size.y / 2);
}

// The list is searched from its end, so the last item that covers the soles decides. A picture
// that is everywhere counts as ground only below scene.ground. Over a plain colour, a floor
// elsewhere in the list means that the soles are in the air.
Support SupportOf(Vec2 soles, const Scene& scene, const std::vector<DrawItem>& below) {
    auto isFloor = [&](const DrawItem& item) { return IsFloor(item, scene.view); };
    auto thing = std::ranges::find_if(below | std::views::reverse, [&](const DrawItem& item) { return Covers(item, soles); });
    if (thing == below.rend()) return {};
    if (!thing->everywhere) return {isFloor(*thing) ? Support::Ground : Support::Thing, AreaOf(*thing, scene.view).high.y};
    if (thing->picture) return scene.ground && scene.view.In(soles).y < *scene.ground ? Support{Support::Ground, *scene.ground} : Support{};
    if (std::ranges::any_of(below, isFloor)) return {};
    return {Support::Thing, Renderer::canvas.y};         // a plain colour without a floor is all that there is
}

DrawItem ShadowOf(Vec2 left, Vec2 right, float edge, const Scene& scene) {
    constexpr Vec2 drawn{160, 32};
    constexpr float most = 36, flattest = 8, highest = 32, sunk = 0.22f;
    Vec2 from = scene.view.In(left), to = scene.view.In(right), soles = (from + to) * 0.5f;
    // Feet 100 wide give a width of 130 and a height of 26; from 120 on, the extra width stays at
    // 36.
    float feet = std::abs(to.x - from.x), width = feet + std::min(feet * 0.3f, most), height = std::clamp(width / 5, flattest, highest);
    // The shadow lies slightly above the middle of the soles, but its top never passes the edge.
    Transform place{{soles.x, std::min(soles.y + height * sunk, edge - height / 2)}, 0, {width / drawn.x, height / drawn.y}};
    return {scene.shadow, scene.view.Out(place), drawn, {0.12f, 0.09f, 0.2f, 0.22f}, {}};
}
