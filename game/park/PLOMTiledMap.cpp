#include "game/park/PLOMTiledMap.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/data/IslandGrid.h"
#include "game/park/GreenPlaces.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr int columns = static_cast<int>(IslandGrid::columns), rows = static_cast<int>(IslandGrid::rows);
constexpr int groundMarkZ = -10, footprintMarkZ = 1000;
constexpr uint8_t footprintMarkOpacity = 127;
constexpr float markTextSize = 16;

WeakPtr<PLOMTiledMap> map;  // owned by the island

}  // namespace

PLOMTiledMap* PLOMTiledMap::sharedManager() {
    if (!map) map = make<PLOMTiledMap>();
    return map.get();
}

void PLOMTiledMap::removeMap() {
    if (map) map->removeFromParentAndCleanup(true);
    map = nullptr;
}

bool PLOMTiledMap::init() {
    free.assign(columns * rows, false);
    const Size cell = cellSize();
    setSize({cell.width * IslandGrid::columns, cell.height * IslandGrid::rows});
    return Node::init();
}

void PLOMTiledMap::setUpGreenPlacesWithFill(bool fill) {
    for (const GreenPlace& place : greenPlaces)
        setFree({place.last, place.last.x - place.first.x + 1, place.last.y - place.first.y + 1}, true);
    if (fill) markGround();
}

Node* PLOMTiledMap::addMark(Cell cell, int z) {
    Sprite* mark = Sprite::create(themePath + "green-fill.png");
    mark->setScale(deviceScale());
    mark->setAnchor(0.5f, 0);
    return parent()->add(mark, positionForTileMap(cell), z);
}

void PLOMTiledMap::markGround() {
    for (int y = 0; y < rows; ++y) {
        for (int x = 0; x < columns; ++x) {
            const bool isBorder = x == 0 || y == 0 || x == columns - 1 || y == rows - 1;
            if (!isBorder && !isFree(Cell{x, y})) continue;
            Node* mark = addMark({x, y}, groundMarkZ);
            mark->add(PanelTexts::createLabel(std::to_string(x) + "," + std::to_string(y), markTextSize),
                      mark->middle());
        }
    }
}

void PLOMTiledMap::makeGreenSprite(const Footprint& footprint) {
    for (int y = footprint.first().y; y <= footprint.last.y; ++y)
        for (int x = footprint.first().x; x <= footprint.last.x; ++x)
            addMark({x, y}, footprintMarkZ)->setOpacity(footprintMarkOpacity);
}

Vec2 PLOMTiledMap::positionForTileMap(Vec2 cell) const {
    return IslandGrid::pointOfCell(cell, deviceScale()) + position();
}

Cell PLOMTiledMap::tilePosFromLocation(Vec2 world) const {
    const Vec2 point = toNode(world);
    const Size cell = cellSize();
    const float across = point.x / cell.width - IslandGrid::columns / 2,
                down = IslandGrid::rows - point.y / cell.height;
    return {static_cast<int>(std::floor(down + across)), static_cast<int>(std::floor(down - across))};
}

Size PLOMTiledMap::cellSize() const {
    return Size{IslandGrid::cellWidth, IslandGrid::cellHeight} * deviceScale();
}

bool PLOMTiledMap::isTileRangeOkAt(Cell cell) {
    return cell.x >= 0 && cell.x < columns && cell.y >= 0 && cell.y < rows;
}

bool PLOMTiledMap::isFree(Cell cell) const {
    return isTileRangeOkAt(cell) && free[cell.y * columns + cell.x];
}

bool PLOMTiledMap::isFree(const Footprint& footprint) const {
    for (int y = footprint.first().y; y <= footprint.last.y; ++y)
        for (int x = footprint.first().x; x <= footprint.last.x; ++x)
            if (!isFree(Cell{x, y})) return false;
    return true;
}

std::optional<Cell> PLOMTiledMap::nearestFreePlace(
    const Footprint& footprint, const std::function<float(const Footprint&)>& distanceOf) const {
    std::optional<Cell> best;
    float shortest = std::numeric_limits<float>::infinity();
    for (int y = 0; y < rows; ++y) {
        for (int x = 0; x < columns; ++x) {
            const Footprint place = footprint.movedTo({x, y});
            if (!isFree(place.last)) continue;
            const float distance = distanceOf(place);
            if (distance >= shortest || !isFree(place)) continue;
            best = place.last;
            shortest = distance;
        }
    }
    return best;
}

void PLOMTiledMap::setFree(const Footprint& footprint, bool isFree) {
    for (int y = std::max(0, footprint.first().y); y <= std::min(rows - 1, footprint.last.y); ++y)
        for (int x = std::max(0, footprint.first().x); x <= std::min(columns - 1, footprint.last.x); ++x)
            free[y * columns + x] = isFree;
}
