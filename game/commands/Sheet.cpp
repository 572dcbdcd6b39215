/*
 * Lays captioned pictures out in a grid on one sheet, and writes a picture to a PNG file.
 * MakeSheet lets Arrange choose the columns and the cell size, then returns a Sketch whose drawing
 * function keeps the exhibits.
 */
#include "game/commands/Sheet.h"

#include "engine/draw/Drawing.h"
#include "engine/draw/Surface.h"
#include "engine/draw/Text.h"

#include <cmath>
#include <stdexcept>

static constexpr float largest = 1560, gap = 12, captionHeight = 40;

struct Grid {
    int columns;
    Vec2 cell;
};

// The columns that leave the cells largest.
static Grid Arrange(int count, Vec2 cell) {
    Grid best{};
    for (int columns = 1; columns <= count; columns++) {
        float across = float(columns), down = std::ceil(float(count) / across);
        float scale = std::min({1.f, (largest / across - gap) / cell.x, (largest / down - gap - captionHeight) / cell.y});
        // Five cells of 400 by 400 keep their full size in two columns and in three; on a tie the
        // later, wider grid wins, so it is three. Where the gaps leave no room the scale isn't
        // positive and the grid is passed over.
        if (cell.x * scale >= best.cell.x && scale > 0) best = {columns, cell * scale};
    }
    // Also thrown for no exhibits at all, as the loop then never runs.
    if (!best.columns) throw std::runtime_error("too many for one sheet: " + std::to_string(count));
    return best;
}

static void Place(cairo_t* cairo, const Picture& picture, Vec2 middle, float scale) {
    cairo_save(cairo);
    cairo_translate(cairo, middle.x - picture.size.x * scale / 2, middle.y - picture.size.y * scale / 2);
    cairo_scale(cairo, scale, scale);
    picture.Draw(cairo);
    cairo_restore(cairo);
}

PicturePtr MakeSheet(std::vector<Exhibit> exhibits, Vec2 cell) {
    Grid grid = Arrange(int(exhibits.size()), cell);
    Vec2 step = grid.cell + Vec2{gap, gap + captionHeight};
    // Rounded up: five exhibits in three columns need two rows.
    int rows = (int(exhibits.size()) + grid.columns - 1) / grid.columns;
    Vec2 size{step.x * float(grid.columns), step.y * float(rows)};
    return std::make_shared<Sketch>(size, [=, exhibits = std::move(exhibits)](cairo_t* cairo) {
        cairo_set_source_rgb(cairo, 0.9, 0.88, 0.93);
        cairo_paint(cairo);
        for (int i = 0; i < int(exhibits.size()); i++) {
            const auto& [caption, picture] = exhibits[size_t(i)];
            Vec2 corner{step.x * float(i % grid.columns), step.y * float(i / grid.columns)}, middle = corner + step * 0.5f;
            TextLook words{.text = "<color=#3b3b4a>" + caption + "</color>", .font = 17, .box = {grid.cell.x, captionHeight}};
            Place(cairo, *DrawText(words), {middle.x, corner.y + (gap + captionHeight) / 2}, 1);
            // The smaller ratio keeps the whole picture in its cell undistorted; small pictures
            // are enlarged.
            float scale = std::min(grid.cell.x / picture->size.x, grid.cell.y / picture->size.y);
            // The caption takes the top of the cell, so the picture's middle lies lower.
            Place(cairo, *picture, {middle.x, middle.y + (captionHeight + gap) / 2 - gap / 4}, scale);
        }
    });
}

void SavePng(const Picture& picture, const std::filesystem::path& png) {
    // Rounded up, so that a fraction of a pixel isn't cut off.
    Surface surface(int(std::ceil(picture.size.x)), int(std::ceil(picture.size.y)));
    picture.Draw(surface.cairo);
    if (cairo_status_t status = cairo_surface_write_to_png(surface.surface, png.c_str()))
        throw std::runtime_error("can't write " + png.string() + ": " + cairo_status_to_string(status));
}
