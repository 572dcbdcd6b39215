#pragma once
#include "engine/base/Vec2.h"

#include <memory>
#include <vector>

typedef struct _cairo cairo_t;
struct SDL_Texture;

// How much of its width touches the ground, from its left edge. Some have none.
struct Feet {
    float left = 0, right = 0;
};

// Something to look at: a drawing, a person, a plain shape or a line of text. It is drawn anew for the size at which
// it is shown, so it is sharp on every screen.
class Picture : public std::enable_shared_from_this<Picture> {
public:
    virtual ~Picture() = default;

    const Vec2 size;                             // of what is drawn; there is no empty border
    const Feet feet;
    virtual void Draw(cairo_t*) const = 0;       // into 0,0 to size, y down

protected:
    explicit Picture(Vec2 size, Feet feet = {}) : size(size), feet(feet) {}

private:
    friend class Renderer;                       // keeps with the picture what it drew of it
    struct Raster {
        int window;                              // the number of the window size that it was drawn for
        bool everywhere;
        Vec2 size;                               // of the picture in pixels
        Vec2 withBorder;
        std::shared_ptr<SDL_Texture> texture;
    };
    mutable std::vector<Raster> rasters;
};
using PicturePtr = std::shared_ptr<const Picture>;
