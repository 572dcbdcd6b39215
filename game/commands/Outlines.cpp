/*
 * Draws over a level where its pieces can be touched, what shapes its colliders have and which way
 * gravity pulls. Outlines wraps this in a sketch as large as the canvas, which finds the shown
 * level and lays dots, shapes and arrow over one another in this order. All three count on the
 * coordinates that the sketch sets up first, with the origin in the middle and y upwards.
 */
#include "game/commands/Outlines.h"

#include "engine/draw/Drawing.h"
#include "engine/input/Device.h"
#include "engine/input/Pointers.h"
#include "engine/physics/Collider.h"
#include "game/App.h"

#include <algorithm>
#include <cairo.h>
#include <numbers>

static void SetColour(cairo_t* cairo, const char* name) {
    Colour colour = ParseColour(name);
    cairo_set_source_rgb(cairo, colour.r, colour.g, colour.b);
}

static void DrawTouches(cairo_t* cairo, const App& app, const std::vector<Node*>& pieces) {
    static constexpr const char* colours[] = {"#00a35c", "#b000c8", "#e07000", "#0078d0", "#8a6a00", "#d0005a", "#008f94"};
    constexpr float step = 16, radius = 2.5f;
    Vec2 half = Renderer::canvas * 0.5f;
    for (Vec2 at = -half; at.y < half.y; at.y += step) {
        for (at.x = -half.x; at.x < half.x; at.x += step) {
            // Where a press would reach none of the level's pieces, the place stays without a dot.
            auto piece = std::ranges::find(pieces, app.pointers.Find(at));
            if (piece == pieces.end()) continue;
            // There are 7 colours, so the piece at index 7 looks like the one at index 0.
            SetColour(cairo, colours[size_t(piece - pieces.begin()) % std::size(colours)]);
            cairo_arc(cairo, at.x, at.y, radius, 0, 2 * std::numbers::pi);
            cairo_fill(cairo);
        }
    }
}

static void DrawShape(cairo_t* cairo, const Collider& collider, const Transform& view) {
    Shape shape = collider.InScene();
    for (int i = 0; i < shape.count; i++) {
        Vec2 corner = view.Out(shape.corners[size_t(i)]);
        // Cairo joins an arc to the point before it by a line, so a round shape with two corners
        // shows as two circles and a line between them.
        if (shape.radius > 0) cairo_arc(cairo, corner.x, corner.y, shape.radius, 0, 2 * std::numbers::pi);
        else cairo_line_to(cairo, corner.x, corner.y);
    }
    cairo_close_path(cairo);
    SetColour(cairo, collider.solid ? "#e8112d" : "#3c6ff0");
    cairo_set_line_width(cairo, collider.solid ? 6 : 2);
    cairo_stroke(cairo);
}

static void DrawArrow(cairo_t* cairo, Vec2 way) {
    constexpr Vec2 middle{340, 340};
    // For a way of {0, -1} the tip is {340, 295}, and the ends of the head lie at {356, 319} and
    // {324, 319}.
    Vec2 tip = middle + way * 45, side{-way.y * 16, way.x * 16};
    for (Vec2 point : {middle - way * 45, tip, tip - way * 24 + side, tip, tip - way * 24 - side}) cairo_line_to(cairo, point.x, point.y);
    SetColour(cairo, "#e8112d");
    cairo_set_line_width(cairo, 9);
    cairo_stroke(cairo);
}

DrawItem Outlines(const App& app) {
    // The sketch holds app by reference, so app must outlive it.
    auto drawn = std::make_shared<Sketch>(Renderer::canvas, [&app](cairo_t* cairo) {
        cairo_translate(cairo, Renderer::canvas.x / 2, Renderer::canvas.y / 2);
        // Cairo's own y runs downwards. This only mirrors, so radii and line widths keep their
        // size.
        cairo_scale(cairo, 1, -1);
        const Scene& level = *app.layers.Find(app.Shown());
        const std::vector<Node*> pieces = level.All();
        DrawTouches(cairo, app, pieces);
        for (const Node* piece : pieces)
            if (auto* collider = piece->Get<Collider>()) DrawShape(cairo, *collider, level.view);
        DrawArrow(cairo, app.device.Gravity());
    });
    return {.picture = drawn, .middle = {}, .size = drawn->size, .colour = {}, .clip = {}};
}
