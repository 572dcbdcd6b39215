#include "engine/draw/Drawing.h"

#include "engine/draw/Surface.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <fmt/format.h>
#include <librsvg/rsvg.h>
#include <stdexcept>

// Draws that part of the page into 0,0 to size.
static void Draw(cairo_t* cairo, const std::string& shapes, const Rect& part, Vec2 size) {
    std::string page = fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="{} {} {} {}">{}</svg>)",
                                   part.low.x, part.low.y, part.Size().x, part.Size().y, shapes);
    GError* error = nullptr;
    RsvgRectangle place{0, 0, size.x, size.y};
    RsvgHandle* handle = rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(page.data()), page.size(), &error);
    if (handle) rsvg_handle_render_document(handle, cairo, &place, &error);
    g_clear_object(&handle);
    if (!error) return;
    std::string why = error->message;
    g_error_free(error);
    throw std::runtime_error(why);
}

// The columns that have ink in the lowest tenth.
static Feet FeetOf(const Surface& surface, int left, int right, int top, int bottom) {
    int first = right, last = left;
    for (int y = bottom - (bottom - top + 9) / 10; y < bottom; y++) {
        const uint32_t* row = surface.Pixels() + y * surface.width;
        for (int x = left; x < first; x++) if (row[x]) first = x;
        for (int x = right; x > last; x--) if (row[x - 1]) last = x;
    }
    return {float(first - left), float(last - left)};
}

// Pixels tell it exactly, also where shapes are clipped, transparent or without a colour.
Drawing Crop(std::string shapes, Rect page, float pixels) {
    float unit = std::max(page.Size().x, page.Size().y) / pixels;
    Vec2 size = page.Size() * (1 / unit);
    Surface surface(int(std::ceil(size.x)), int(std::ceil(size.y)));
    Draw(surface.cairo, shapes, page, size);

    // Only what lies outside the box found so far can make it larger.
    int left = surface.width, right = 0, top = surface.height, bottom = surface.height;
    auto row = [first = surface.Pixels(), &surface](int y) { return first + y * surface.width; };
    for (int y = 0; y < surface.height; y++) {
        const uint32_t* pixel = row(y);
        for (int x = 0; x < left; x++) if (pixel[x]) left = x;
        for (int x = surface.width; x > right; x--) if (pixel[x - 1]) right = x;
        if (right) top = std::min(top, y);
    }
    if (!right) throw std::runtime_error("it draws nothing");
    while (std::all_of(row(bottom - 1), row(bottom), [](uint32_t pixel) { return !pixel; })) bottom--;
    Vec2 low = page.low + Vec2{float(left), float(top)} * unit, high = page.low + Vec2{float(right), float(bottom)} * unit;
    Feet feet = FeetOf(surface, left, right, top, bottom);
    return {std::move(shapes), {low, {std::min(high.x, page.high.x), std::min(high.y, page.high.y)}}, {feet.left * unit, feet.right * unit}};
}

std::string Recoloured(std::string_view shapes, const Paint& paint) {
    std::string painted;
    while (!shapes.empty()) {
        size_t end = shapes[0] == '#' ? shapes.find_first_not_of("0123456789abcdefABCDEF", 1) : shapes.find('#');
        std::string piece(shapes.substr(0, end));
        auto found = paint.find(piece);
        painted += found == paint.end() ? piece : found->second;
        shapes.remove_prefix(piece.size());
    }
    return painted;
}

std::string Pack(const Drawing& drawing) {
    const auto& [low, high] = drawing.box;
    return fmt::format("{} {} {} {} {} {} {}", low.x, low.y, high.x, high.y, drawing.feet.left, drawing.feet.right, drawing.shapes);
}

Drawing Unpack(std::string_view text) {
    std::array<float, 6> numbers{};
    for (float& number : numbers) {
        const char* end = std::from_chars(text.data(), text.data() + text.size(), number).ptr;
        text.remove_prefix(size_t(end - text.data()) + 1);
    }
    const auto& [left, top, right, bottom, firstFoot, lastFoot] = numbers;
    return {std::string(text), {{left, top}, {right, bottom}}, {firstFoot, lastFoot}};
}

PicturePtr ToPicture(Drawing drawing) {
    Vec2 size = drawing.box.Size();
    Feet feet = drawing.feet;
    return std::make_shared<Sketch>(size, [drawing = std::move(drawing), size](cairo_t* cairo) {
        Draw(cairo, drawing.shapes, drawing.box, size);
    }, feet);
}
