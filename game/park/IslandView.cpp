#include "game/park/IslandView.h"

#include <algorithm>
#include <limits>

#include "game/data/IslandGrid.h"
#include "game/park/GreenPlaces.h"
#include "game/park/PlacedNode.h"
#include "game/ui/Layout.h"

namespace {

constexpr float seaRoom = 110;  // how far the middle of the screen may leave the land, in screen points
constexpr float slack = 1;      // tolerance for a view that has stopped at the limit
constexpr GreenPlace strait{{112, 112}, {134, 132}};  // the way to the southern island
constexpr int homeShore = 117;                        // the last column of the home island

Vec2 cornerOf(Cell cell) {
    return {static_cast<float>(cell.x), static_cast<float>(cell.y)};
}

// Keeps the nearest of the points passed to it.
struct Nearest {
    Vec2 from, point{};
    float distance = std::numeric_limits<float>::max();

    void consider(Vec2 cell) {
        const Vec2 other = IslandGrid::pointOfCell(cell, deviceScale());
        if (other.distance(from) >= distance) return;
        point = other;
        distance = other.distance(from);
    }
    void consider(const GreenPlace& place) {
        const Vec2 cell = IslandGrid::cellOfPoint(from, deviceScale());
        const Vec2 first = cornerOf(place.first), last = cornerOf(place.last);
        consider(Vec2{std::clamp(cell.x, first.x, last.x), std::clamp(cell.y, first.y, last.y)});
    }
};

Nearest nearestLand(Vec2 point) {
    Nearest nearest{point};
    for (const GreenPlace& place : greenPlaces) nearest.consider(place);
    return nearest;
}

bool isOutAtSea(const PlacedNode& object) {
    const int type = object.self().type;
    return (type == PlacedNode::challengeIsland || type == PlacedNode::adsIsland ||
            type == PlacedNode::offerIsland) &&
           object.tileRect.middle().x > homeShore;
}

}  // namespace

Vec2 IslandView::limited(Vec2 offset) const {
    Nearest land = nearestLand(middleAt(offset));
    land.consider(strait);
    // Some islands are out in the sea. To reach them, the view may follow a strip of sea along their row.
    for (const Node* child : container()->children()) {
        const auto* object = dynamic_cast<const PlacedNode*>(child);
        if (!object || !isOutAtSea(*object)) continue;
        const Vec2 out = object->tileRect.middle();
        const Cell end{static_cast<int>(out.x), static_cast<int>(out.y)};
        land.consider(GreenPlace{{homeShore, end.y}, end});
    }
    const float reach = scaled(seaRoom) / zoom();
    if (land.distance <= reach + slack) return offset;
    return offsetFor(land.point + (land.from - land.point) * (reach / land.distance));
}
