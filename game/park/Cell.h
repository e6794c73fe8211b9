// Cells of the island's grid. Higher columns and rows are lower on the screen.
#pragma once

#include "engine/core/Geometry.h"

struct Cell {
    int x = 0, y = 0;  // column and row

    bool operator==(const Cell&) const = default;
    friend Cell operator+(Cell a, Cell b) { return {a.x + b.x, a.y + b.y}; }
    friend Cell operator-(Cell a, Cell b) { return {a.x - b.x, a.y - b.y}; }
};

// The cells covered by an object. Identified by its last cell, the one nearest to the viewer.
struct Footprint {
    Cell last;
    int width = 8, height = 8;

    bool operator==(const Footprint&) const = default;
    Cell first() const { return last - Cell{width - 1, height - 1}; }
    Footprint movedTo(Cell newLast) const { return {newLast, width, height}; }
    Footprint aroundCell(Cell middle) const { return movedTo(middle + Cell{width / 2, height / 2}); }
    bool covers(Cell cell) const {
        return cell.x <= last.x && cell.x > last.x - width && cell.y <= last.y && cell.y > last.y - height;
    }
    // The centre, in fractional cells.
    engine::Vec2 middle() const {
        return {static_cast<float>(last.x) - static_cast<float>(width) / 2,
                static_cast<float>(last.y) - static_cast<float>(height) / 2};
    }
    // The z-order: objects nearer to the viewer are drawn above those behind them.
    int drawOrder() const { return last.x + last.y - width / 2 - height / 2 - 10; }
};
