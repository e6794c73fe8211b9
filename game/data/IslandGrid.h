// The island's grid: 180 x 180 isometric cells of 64 x 32 points.
#pragma once

#include "engine/core/Geometry.h"

struct IslandGrid {
    static constexpr float columns = 180, rows = 180;
    static constexpr float cellWidth = 64, cellHeight = 32;

    // The lower corner of a cell (column, row), in points from the grid's lower left. Fractions are allowed.
    static engine::Vec2 pointOfCell(engine::Vec2 cell, float scale = 1) {
        return {cellWidth * scale / 2 * (cell.x - cell.y + columns),
                cellHeight * scale / 2 * (2 * rows - cell.x - cell.y - 2)};
    }
    static engine::Vec2 cellOfPoint(engine::Vec2 point, float scale = 1) {
        const float across = point.x / (cellWidth * scale) - columns / 2;
        const float down = rows - 1 - point.y / (cellHeight * scale);
        return {down + across, down - across};
    }
};
