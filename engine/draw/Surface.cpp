/*
 * Holds a Cairo image together with the context that draws on it, and gives access to its pixels.
 * Divide rewrites them in place with plain colours, so it belongs after the last drawing: Cairo
 * itself expects multiplied ones.
 */
#include "engine/draw/Surface.h"

#include <algorithm>
#include <vector>

Surface::Surface(int width, int height)
    : width(width), height(height), surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height)),
      cairo(cairo_create(surface)) {}

Surface::~Surface() {
    cairo_destroy(cairo);
    cairo_surface_destroy(surface);
}

uint32_t* Surface::Pixels() const {
    // Cairo may hold drawing back, so it has to finish before its memory is read.
    cairo_surface_flush(surface);
    return reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(surface));
}

bool Surface::IsOpaque() const {
    return std::all_of(Pixels(), Pixels() + width * height, [](uint32_t pixel) { return pixel >> 24 == 255; });
}

// Alpha must not be 0, as it divides. Half of it is added to round to the nearest: with alpha 128,
// a red of 64 becomes (64 * 255 + 64) / 128 = 128.
static uint32_t Divided(uint32_t pixel) {
    uint32_t alpha = pixel >> 24;
    auto part = [=](int shift) { return std::min(255u, ((pixel >> shift & 255) * 255 + alpha / 2) / alpha) << shift; };
    return alpha << 24 | part(16) | part(8) | part(0);
}

// An empty pixel takes its neighbour's colour, or pictures that are turned or stretched would have dark rims.
void Surface::Divide() const {
    uint32_t* pixels = Pixels();
    int count = width * height;
    for (int i = 0; i < count; i++) {
        uint32_t alpha = pixels[i] >> 24;
        if (alpha > 0 && alpha < 255) pixels[i] = Divided(pixels[i]);
    }
    std::vector<uint32_t> column(size_t(width + 2));             // three pixels in one: most are empty all around
    for (int y = 0; y < height; y++) {
        uint32_t *row = pixels + y * width, *above = y > 0 ? row - width : row, *below = y < height - 1 ? row + width : row;
        // The first and last entry stay 0, so the test below needs no check at the borders.
        for (int x = 0; x < width; x++) column[size_t(x + 1)] = above[x] | row[x] | below[x];
        for (int x = 0; x < width; x++) {
            if (row[x] >> 24 || !((column[size_t(x)] | column[size_t(x + 1)] | column[size_t(x + 2)]) >> 24)) continue;
            for (int step : {-1, 1, -width, width, -width - 1, -width + 1, width - 1, width + 1}) {
                int near = y * width + x + step;
                if (near < 0 || near >= count || !(pixels[near] >> 24)) continue;
                // Alpha stays 0, so a pixel filled here is no source for the next ones.
                row[x] = pixels[near] & 0xffffff;
                break;
            }
        }
    }
}
