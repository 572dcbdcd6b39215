#include "engine/scene/Stroke.h"

#include "engine/draw/Drawing.h"

#include <algorithm>
#include <cairo.h>

void Stroke::SetPoints(std::vector<Vec2> wanted) {
    points = std::move(wanted);
    if (points.empty()) {
        picture = nullptr;
        size = {};
        return;
    }
    auto [left, right] = std::ranges::minmax(points, {}, &Vec2::x);
    auto [low, high] = std::ranges::minmax(points, {}, &Vec2::y);
    Rect box{{left.x - width / 2, low.y - width / 2}, {right.x + width / 2, high.y + width / 2}};
    SetPlace(box.Middle());
    size = box.Size();
    picture = std::make_shared<Sketch>(size, [box, points = points, width = width](cairo_t* cairo) {
        for (Vec2 point : points) cairo_line_to(cairo, point.x - box.low.x, box.high.y - point.y);
        if (points.size() == 1) cairo_close_path(cairo);
        cairo_set_source_rgb(cairo, 1, 1, 1);
        cairo_set_line_width(cairo, width);
        cairo_set_line_cap(cairo, CAIRO_LINE_CAP_ROUND);
        cairo_set_line_join(cairo, CAIRO_LINE_JOIN_ROUND);
        cairo_stroke(cairo);
    });
}
