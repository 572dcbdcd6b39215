/*
 * Draws a line through points as a row of white pictures, which take the node's colour when they
 * are shown. SetPoints keeps the parts whose points are unchanged and has Draw make the others;
 * DrawOwn then places each part by its middle.
 */
#include "engine/scene/Stroke.h"

#include "engine/draw/Drawing.h"
#include "engine/draw/Renderer.h"

#include <algorithm>
#include <cairo.h>

void Stroke::SetPoints(std::vector<Vec2> wanted) {
    constexpr size_t steps = 32;         // of a part, which begins where the one before it ends
    size_t same = size_t(std::ranges::mismatch(points, wanted).in1 - points.begin());
    points = std::move(wanted);
    // A part also needs the point that begins the next one, hence the minus 1. If 70 points grow
    // to 71, 69 / 32 keeps two parts, and drawing resumes at point 64.
    parts.resize(std::min(parts.size(), same == 0 ? 0 : (same - 1) / steps));
    for (size_t begin = parts.size() * steps; begin < points.size(); begin += steps) {
        size_t end = std::min(begin + steps + 1, points.size());
        parts.push_back(Draw({points.begin() + long(begin), points.begin() + long(end)}));
    }
}

Stroke::Part Stroke::Draw(std::vector<Vec2> line) const {
    auto [left, right] = std::ranges::minmax(line, {}, &Vec2::x);
    auto [low, high] = std::ranges::minmax(line, {}, &Vec2::y);
    // Half the width is added on each side so that the round ends aren't cut off.
    Rect box{{left.x - width / 2, low.y - width / 2}, {right.x + width / 2, high.y + width / 2}};
    auto draw = [box, line = std::move(line), width = width](cairo_t* cairo) {
        // Cairo's y runs downwards, so it is counted from the top of the box.
        for (Vec2 point : line) cairo_line_to(cairo, point.x - box.low.x, box.high.y - point.y);
        // A single point has no length; closing the path makes cairo draw its round cap as a dot.
        if (line.size() == 1) cairo_close_path(cairo);
        cairo_set_source_rgb(cairo, 1, 1, 1);
        cairo_set_line_width(cairo, width);
        cairo_set_line_cap(cairo, CAIRO_LINE_CAP_ROUND);
        cairo_set_line_join(cairo, CAIRO_LINE_JOIN_ROUND);
        cairo_stroke(cairo);
    };
    return {std::make_shared<Sketch>(box.Size(), std::move(draw)), box.Middle()};
}

void Stroke::DrawOwn(std::vector<DrawItem>& items, const DrawState& state) const {
    for (const Part& part : parts) {
        DrawItem item{part.picture, state.above, part.picture->size, colour, state.clip, everywhere};
        item.middle.place = state.above.Out(part.middle);
        item.colour.a *= state.opacity;
        items.push_back(std::move(item));
    }
}
