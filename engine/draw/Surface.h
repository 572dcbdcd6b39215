#pragma once
#include <cairo.h>
#include <cstdint>

// Pixels to draw on with Cairo.
class Surface {
public:
    Surface(int width, int height);
    ~Surface();
    Surface(const Surface&) = delete;

    uint32_t* Pixels() const;      // 0xaarrggbb, row by row, the colours multiplied by the alpha
    bool IsOpaque() const;
    void Divide() const;           // and now they aren't

    const int width, height;
    cairo_surface_t* const surface;
    cairo_t* const cairo;
};
