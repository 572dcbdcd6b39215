#pragma once
#include "engine/scene/Fields.h"

#include <compare>

// Equal cells that share out a piece's rectangle. Columns count from the left, rows from the bottom.
class Grid {
public:
    struct Cell {
        int column, row;
        auto operator<=>(const Cell&) const = default;
        Cell operator+(Cell way) const { return {column + way.column, row + way.row}; }
    };

    Grid(const Ref<Node>& field, int columns, int rows) : field(field), columns(columns), rows(rows) {}

    bool Has(Cell cell) const { return cell.column >= 0 && cell.column < columns && cell.row >= 0 && cell.row < rows; }

    // Both speak of places in the scene.
    Vec2 Middle(Cell cell) const {
        Vec2 share{(float(cell.column) + 0.5f) / float(columns), (float(cell.row) + 0.5f) / float(rows)};
        return field->World().Out((share - field->pivot) * field->size);
    }
    Cell At(Vec2 place) const {
        Vec2 inside = field->World().In(place) + field->pivot * field->size;
        return {int(std::floor(inside.x / field->size.x * float(columns))), int(std::floor(inside.y / field->size.y * float(rows)))};
    }

private:
    const Ref<Node>& field;
    const int columns, rows;
};
