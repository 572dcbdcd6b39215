/*
 * Measures SVG shapes by rendering them with librsvg, and turns them into pictures. Crop renders
 * twice: a small pass finds roughly where the ink is, then a full-size pass over that part alone
 * gives the exact pixels, which are converted back to page units. Parse makes the wanted part the
 * viewBox, so measuring and drawing share one path. Errors of the library become exceptions in
 * Check.
 */
#include "engine/draw/Drawing.h"

#include "engine/draw/Surface.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <fmt/format.h>
#include <librsvg/rsvg.h>
#include <memory>
#include <stdexcept>

static void Check(GError* error) {
    if (!error) return;
    // The text is copied first because freeing the error frees it too.
    std::string why = error->message;
    g_error_free(error);
    throw std::runtime_error(why);
}

static std::shared_ptr<RsvgHandle> Parse(const std::string& shapes, const Rect& part) {
    std::string page = fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="{} {} {} {}">{}</svg>)",
                                   part.low.x, part.low.y, part.Size().x, part.Size().y, shapes);
    GError* error = nullptr;
    RsvgHandle* handle = rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(page.data()), page.size(), &error);
    Check(error);
    return {handle, g_object_unref};
}

// Draws the page into 0,0 to size.
static void Draw(cairo_t* cairo, RsvgHandle* page, Vec2 size) {
    GError* error = nullptr;
    RsvgRectangle place{0, 0, size.x, size.y};
    rsvg_handle_render_document(page, cairo, &place, &error);
    Check(error);
}

// Pixels of a page, and those of them that have ink.
struct Inked {
    int left, top, right, bottom;
};

static Inked FindInk(const Surface& surface) {
    // Only what lies outside the box found so far can make it larger.
    int left = surface.width, right = 0, top = surface.height, bottom = surface.height;
    auto row = [first = surface.Pixels(), &surface](int y) { return first + y * surface.width; };
    for (int y = 0; y < surface.height; y++) {
        const uint32_t* pixel = row(y);
        // The first ink found moves left to x, which also ends the loop; later rows are searched
        // only up to there.
        for (int x = 0; x < left; x++) if (pixel[x]) left = x;
        for (int x = surface.width; x > right; x--) if (pixel[x - 1]) right = x;
        if (right) top = std::min(top, y);
    }
    // The loop below relies on this, as it needs a row with ink to stop at.
    if (!right) throw std::runtime_error("it draws nothing");
    while (std::all_of(row(bottom - 1), row(bottom), [](uint32_t pixel) { return !pixel; })) bottom--;
    return {left, top, right, bottom};
}

// The columns that have ink in the lowest tenth.
static Feet FeetOf(const Surface& surface, const Inked& ink) {
    int first = ink.right, last = ink.left;
    // The tenth is rounded up: a height of 25 gives 3 rows, and a height of 1 still gives one.
    for (int y = ink.bottom - (ink.bottom - ink.top + 9) / 10; y < ink.bottom; y++) {
        const uint32_t* row = surface.Pixels() + y * surface.width;
        for (int x = ink.left; x < first; x++) if (row[x]) first = x;
        for (int x = ink.right; x > last; x--) if (row[x - 1]) last = x;
    }
    return {float(first - ink.left), float(last - ink.left)};
}

// Pixels tell it exactly, also where shapes are clipped, transparent or without a colour. A quarter of the size tells where to look.
Drawing Crop(std::string shapes, Rect page, float pixels) {
    constexpr int coarse = 4;
    // Page units per pixel. A page of 100 by 50 at 768 pixels has a unit of about 0.13 and a size
    // of 768 by 384.
    float unit = std::max(page.Size().x, page.Size().y) / pixels;
    Vec2 size = page.Size() * (1 / unit);
    auto whole = Parse(shapes, page);
    const int width = int(std::ceil(size.x)), height = int(std::ceil(size.y));
    Surface small((width + coarse - 1) / coarse, (height + coarse - 1) / coarse);
    Draw(small.cairo, whole.get(), size * (1.f / coarse));
    Inked rough = FindInk(small);
    // A margin of one coarse pixel catches faint ink that the small pass may have missed: a rough
    // left of 10 starts the part at 36, not at 40.
    int x = std::max(rough.left - 1, 0) * coarse, y = std::max(rough.top - 1, 0) * coarse;
    Surface part(std::min((rough.right + 1) * coarse, width) - x, std::min((rough.bottom + 1) * coarse, height) - y);
    cairo_translate(part.cairo, -x, -y);
    Draw(part.cairo, whole.get(), size);

    Inked ink = FindInk(part);
    Vec2 low = page.low + Vec2{float(x + ink.left), float(y + ink.top)} * unit;
    Vec2 high = page.low + Vec2{float(x + ink.right), float(y + ink.bottom)} * unit;
    Feet feet = FeetOf(part, ink);
    // Width and height were rounded up, so the last pixel can reach past the page; the box is cut
    // at its edge.
    return {std::move(shapes), {low, {std::min(high.x, page.high.x), std::min(high.y, page.high.y)}}, {feet.left * unit, feet.right * unit}};
}

std::string Recoloured(std::string_view shapes, const Paint& paint) {
    std::string painted;
    while (!shapes.empty()) {
        // Pieces are either a # with all hex digits after it or the text up to the next #. Since a
        // colour is looked up whole, an entry for #b leaves #bcd alone. At the end of the text,
        // end is npos and the piece is all that remains.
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
        // The extra one skips the space that Pack puts after each number. The text must come from
        // Pack; what is left after six numbers is the shapes, with their own spaces.
        text.remove_prefix(size_t(end - text.data()) + 1);
    }
    const auto& [left, top, right, bottom, firstFoot, lastFoot] = numbers;
    return {std::string(text), {{left, top}, {right, bottom}}, {firstFoot, lastFoot}};
}

PicturePtr ToPicture(Drawing drawing) {
    Vec2 size = drawing.box.Size();
    // Taken before drawing is moved into the function below, which keeps the shapes and parses
    // them at each draw.
    Feet feet = drawing.feet;
    return std::make_shared<Sketch>(size, [drawing = std::move(drawing), size](cairo_t* cairo) {
        Draw(cairo, Parse(drawing.shapes, drawing.box).get(), size);
    }, feet);
}
