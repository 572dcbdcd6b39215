/*
 * Makes pictures from named drawings, from given SVG shapes and from plain geometry, and shares
 * them while somebody holds one. Each maker writes all that shapes its result into a key and
 * passes Once a function that does the work only if no living picture has that key. Drawings come
 * unpacked from the set through Find, get their colours and end in ToPicture, while box, ellipse
 * and polygon become Sketches that draw with cairo when they are rasterised.
 */
#include "engine/draw/Pictures.h"

#include <algorithm>
#include <cairo.h>
#include <fmt/ranges.h>
#include <numbers>
#include <stdexcept>

// The map holds weak pointers, so a picture lives as long as its users. Dead entries must go
// before emplace, which leaves an existing key as it is: the new picture would never be found
// again. Since make runs before Once returns and isn't kept, it may capture by reference. The
// first word of each key keeps the kinds apart.
PicturePtr Pictures::Once(const std::string& key, const std::function<PicturePtr()>& make) {
    if (auto found = made.find(key); found != made.end())
        if (PicturePtr picture = found->second.lock()) return picture;
    std::erase_if(made, [](auto& old) { return old.second.expired(); });
    PicturePtr picture = make();
    made.emplace(key, picture);
    return picture;
}

Drawing Pictures::Find(const std::string& kind, const std::string& name) const {
    if (!set.Has(name)) throw std::runtime_error("there is no " + kind + " \"" + name + '"');
    return Unpack(set.Get(name));
}

static std::string Checked(const std::string& shapes, const Paint& paint) {
    for (auto& [from, to] : paint) {
        // Each colour is looked for by itself in the untouched shapes, so two colours can be
        // swapped without one change hiding the other. "none" removes shapes and is no colour to
        // parse.
        if (Recoloured(shapes, {{from, "none"}}) == shapes) throw std::runtime_error("the drawing has no colour " + from);
        if (to != "none") ParseColour(to);
    }
    return Recoloured(shapes, paint);
}

PicturePtr Pictures::Named(const std::string& name, const Paint& paint) {
    return Once(fmt::format("named {} {}", name, paint), [&] {
        Drawing drawing = Find("picture", name);
        drawing.shapes = Checked(drawing.shapes, paint);
        // Shapes that are taken away may leave an empty border, which a Picture must not have, so
        // the box is measured again within the old one.
        bool lacksShapes = std::ranges::any_of(paint, [](auto& change) { return change.second == "none"; });
        return ToPicture(lacksShapes ? Crop(std::move(drawing.shapes), drawing.box) : std::move(drawing));
    });
}

static void Replace(std::string& text, std::string_view old, const std::string& now) {
    if (size_t at = text.find(old); at != text.npos) text.replace(at, old.size(), now);
}

// Beside the page all goes on as in a mirror, but for what is there only once.
static std::string WithSides(const std::string& shapes) {
    // The cut ends at the first closing tag, so a group of this class can't hold another group.
    constexpr std::string_view once = "<g class=\"once\">", end = "</g>";
    std::string side = shapes, all;
    for (size_t at; (at = side.find(once)) != std::string::npos;) side.erase(at, side.find(end, at) + end.size() - at);
    // For a page 800 wide, the first two are mirrored at x = 0 and x = 800 and fill -800 to 0 and
    // 800 to 1600. The other two are moved by two pages, so each mirrors its neighbour. The page
    // itself comes last, over whatever reaches in from the sides.
    for (const char* place : {"-1 0 0 1 0 0", "-1 0 0 1 1600 0", "1 0 0 1 -1600 0", "1 0 0 1 1600 0"})
        all += fmt::format("<g transform='matrix({})'>{}</g>", place, side);
    return all + shapes;
}

// The ground is stretched up from the foot of the page, and what is far away goes up with its edge.
Backdrop Pictures::Background(const std::string& name, std::optional<float> ground) {
    constexpr std::string_view far = "<g id=\"far\">", mark = "<g id=\"ground\" data-top=\"";
    // Unpacked even if the picture exists already, because the key and the returned height depend
    // on the top that is written in it.
    Drawing drawing = Find("background", "background-" + name);
    float page = drawing.box.high.y;
    size_t at = drawing.shapes.find(mark);
    bool hasGround = at != std::string::npos;
    if (ground && !hasGround) throw std::runtime_error("the background " + name + " has no floor");
    // The drawing counts down from its upper edge, the canvas up from its middle. With a page of
    // 1422, ground -311 is 711 + 311 = 1022 in the drawing, and the same sum turns it back for the
    // Backdrop.
    float top = hasGround ? std::stof(drawing.shapes.substr(at + mark.size())) : page, wanted = ground ? page / 2 - *ground : top;
    return {Once(fmt::format("background {} {}", name, wanted), [&] {
        if (ground) {
            Replace(drawing.shapes, far, fmt::format("<g transform='translate(0 {})'>", wanted - top));
            // The foot stays and the top moves: from 1000 to 1022 the scale is 400 / 422. The new
            // tag ends in data-top=" again, since the old number and its closing quote still
            // follow.
            Replace(drawing.shapes, mark, fmt::format("<g transform='translate(0 {0}) scale(1 {1}) translate(0 -{0})' data-top=\"", page,
                                                      (page - wanted) / (page - top)));
        }
        drawing.shapes = WithSides(drawing.shapes);
        return ToPicture(std::move(drawing));
    }), hasGround ? std::optional(page / 2 - wanted) : std::nullopt};
}

PicturePtr Pictures::Drawn(const std::string& shapes, const Paint& paint) {
    return Once(fmt::format("drawn {} {}", shapes, paint), [&] {
        constexpr Rect page{{0, 0}, {32, 32}}, around{{-32, -32}, {64, 64}};
        Drawing drawing = Crop(Checked(shapes, paint), page, 256);
        Rect inked = drawing.box;
        // Ink that touches the edge of the 32 x 32 box may be cut off there, so it is measured
        // once more with 32 units of room on each side.
        bool mayGoOn = inked.low.x <= page.low.x || inked.low.y <= page.low.y || inked.high.x >= page.high.x || inked.high.y >= page.high.y;
        return ToPicture(mayGoOn ? Crop(std::move(drawing.shapes), around) : std::move(drawing));
    });
}

static void FillBox(cairo_t* cairo, Vec2 size, float cornerRadius) {
    constexpr double quarter = std::numbers::pi / 2;
    // A radius above half a side would make the corners overlap: for 100 x 40 and a radius of 30
    // it becomes 20. Cairo joins the four arcs with straight lines.
    double r = std::min({cornerRadius, size.x / 2, size.y / 2});
    cairo_arc(cairo, size.x - r, r, r, -quarter, 0);
    cairo_arc(cairo, size.x - r, size.y - r, r, 0, quarter);
    cairo_arc(cairo, r, size.y - r, r, quarter, 2 * quarter);
    cairo_arc(cairo, r, r, r, 2 * quarter, 3 * quarter);
    cairo_fill(cairo);
}

PicturePtr Pictures::Box(Vec2 size, float cornerRadius, float edge) {
    return Once(fmt::format("box {} {} {} {}", size.x, size.y, cornerRadius, edge), [=] {
        // Captured by value, because the sketch is drawn long after this call. The white box is
        // shorter by the edge and covers the grey one except for that strip at the foot.
        return std::make_shared<Sketch>(size, [=](cairo_t* cairo) {
            cairo_set_source_rgb(cairo, 0.8, 0.78, 0.84);
            if (edge > 0) FillBox(cairo, size, cornerRadius);
            cairo_set_source_rgb(cairo, 1, 1, 1);
            FillBox(cairo, size - Vec2{0, edge}, cornerRadius);
        });
    });
}

PicturePtr Pictures::Ellipse(Vec2 size) {
    return Once(fmt::format("ellipse {} {}", size.x, size.y), [=] {
        return std::make_shared<Sketch>(size, [=](cairo_t* cairo) {
            cairo_scale(cairo, size.x / 2, size.y / 2);
            cairo_arc(cairo, 1, 1, 1, 0, 2 * std::numbers::pi);
            cairo_set_source_rgb(cairo, 1, 1, 1);
            cairo_fill(cairo);
        });
    });
}

PicturePtr Pictures::Polygon(Vec2 size, const std::vector<Vec2>& points) {
    std::string key = fmt::format("polygon {} {}", size.x, size.y);
    for (Vec2 point : points) key += fmt::format(" {} {}", point.x, point.y);
    return Once(key, [&] {
        // The sketch keeps its own copy of the points. The first line_to only sets the start, and
        // the fill closes the outline.
        return std::make_shared<Sketch>(size, [size, points](cairo_t* cairo) {
            for (Vec2 point : points) cairo_line_to(cairo, size.x / 2 + point.x, size.y / 2 - point.y);
            cairo_set_source_rgb(cairo, 1, 1, 1);
            cairo_fill(cairo);
        });
    });
}
