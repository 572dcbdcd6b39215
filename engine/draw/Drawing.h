#pragma once
#include "engine/base/Vec2.h"
#include "engine/draw/Picture.h"

#include <functional>
#include <map>
#include <string>
#include <string_view>

// SVG shapes, and the part of their page that they cover. As on every SVG page, y points down.
struct Drawing {
    std::string shapes;
    Rect box;
    Feet feet;
};
Drawing Crop(std::string shapes, Rect page, float pixels = 768);         // along its longer side; throws when they can't be read or draw nothing

// Other colours for a drawing's colours; "none" leaves the shapes of that colour out.
using Paint = std::map<std::string, std::string>;
std::string Recoloured(std::string_view shapes, const Paint&);

// How an archive keeps them.
std::string Pack(const Drawing&);
Drawing Unpack(std::string_view);

// A picture that a function draws.
class Sketch : public Picture {
public:
    Sketch(Vec2 size, std::function<void(cairo_t*)> draw, Feet feet = {}) : Picture(size, feet), draw(std::move(draw)) {}
    void Draw(cairo_t* cairo) const override { draw(cairo); }

private:
    std::function<void(cairo_t*)> draw;
};
PicturePtr ToPicture(Drawing);
