#include "game/park/MovableObject.h"

#include <algorithm>
#include <limits>
#include <utility>

#include "engine/app/Stage.h"
#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/park/GameHud.h"
#include "game/park/GameNode.h"
#include "game/park/PLOMTiledMap.h"
#include "game/ui/Layout.h"

namespace {

constexpr int markerZ = -200, redObjectZ = 300;
constexpr Color3B green{0, 255, 0}, red{255, 0, 0};
constexpr uint8_t markerOpacity = 120;
// Widths of the zones at the screen's edges that scroll the island, and the speed in points a second.
constexpr float sideEdge = 50, barEdge = 130, edgeSpeed = 500;

WeakPtr<MovableObject> movedObject;

}  // namespace

MovableObject* MovableObject::movingObject() {
    return movedObject && movedObject->isMoving ? movedObject.get() : nullptr;
}

void MovableObject::setMoveComponent(int gameState) {
    movedObject = this;
    GameApplication::sharedApplication()->gameState = gameState;
    isMoving = true;
    moveStartCell = tileRect.last;
    makeGreen();
    for (int y = 0; y < tileRect.height; ++y) {
        for (int x = 0; x < tileRect.width; ++x) {
            // A marker is placed at its cell's upper corner, which is the lower corner of the cell behind.
            const Cell cell = tileRect.first() + Cell{x - 1, y - 1};
            Sprite* sprite = Sprite::create(imagesStorePath + "under-product.png");
            sprite->setScale(deviceScale());
            sprite->setOpacity(markerOpacity);
            sprite->setPosition(PLOMTiledMap::sharedManager()->positionForTileMap(cell) - position() +
                                Vec2{size().width / 2, 0});
            addChild(sprite, markerZ);
            markers.emplace_back(sprite);
        }
    }
    if (PLOMTiledMap::sharedManager()->isFree(tileRect))
        setGreenMoveComponent(tileRect.last);
    else
        setRedMoveCompnnent(tileRect.last);
}

void MovableObject::takeGrip(Vec2 world) {
    grip = tileRect.last - PLOMTiledMap::sharedManager()->tilePosFromLocation(world);
    finger = world;
    isGripped = true;
    GameApplication::sharedApplication()->gameNode->stopScrolling();
    schedule(&MovableObject::scrollAtEdge);
}

void MovableObject::letGo() {
    if (!std::exchange(isGripped, false)) return;
    unschedule(&MovableObject::scrollAtEdge);
    if (const auto& island = GameApplication::sharedApplication()->gameNode) island->startScrolling();
}

// Scrolls the island while the finger holds the object at the edge of the screen.
void MovableObject::scrollAtEdge(float seconds) {
    const Size window = Stage::windowSize();
    const auto direction = [](float at, float low, float high) {
        return at < low ? 1.f : at > high ? -1.f : 0.f;
    };
    const Vec2 step{direction(finger.x, scaled(sideEdge), window.width - scaled(sideEdge)),
                    direction(finger.y, scaled(barEdge), window.height - scaled(barEdge))};
    if (step == Vec2{}) return;
    GameApplication::sharedApplication()->gameNode->scrollBy(step * scaled(edgeSpeed * seconds));
    followFinger(finger);
}

void MovableObject::followFinger(Vec2 world) {
    finger = world;
    const Cell wanted = PLOMTiledMap::sharedManager()->tilePosFromLocation(world) + grip;
    const Cell cell = freePlaceNear(wanted).value_or(wanted);
    if (cell == tileRect.last) return;
    if (PLOMTiledMap::sharedManager()->isFree(tileRect.movedTo(cell)))
        setGreenMoveComponent(cell);
    else
        setRedMoveCompnnent(cell);
}

bool MovableObject::moveToTap(Vec2 world) {
    const PLOMTiledMap& map = *PLOMTiledMap::sharedManager();
    const Cell tapped = map.tilePosFromLocation(world);
    const Vec2 wanted = tileRect.aroundCell(tapped).middle();
    const auto place = map.nearestFreePlace(tileRect, [&](const Footprint& ground) {
        return ground.covers(tapped) ? ground.middle().distance(wanted)
                                     : std::numeric_limits<float>::infinity();
    });
    if (!place) return false;
    setGreenMoveComponent(*place);
    moveStartCell = *place;
    return true;
}

// Returns the wanted place or, if it is occupied, a free one next to it, so that the object slides along
// obstacles.
std::optional<Cell> MovableObject::freePlaceNear(Cell last) const {
    constexpr Cell directions[] = {{0, 0}, {-1, 0}, {1, 0},  {0, -1}, {0, 1},
                                   {1, 1}, {-1, 1}, {1, -1}, {-1, -1}};
    const auto* direction = std::ranges::find_if(directions, [&](Cell each) {
        return PLOMTiledMap::sharedManager()->isFree(tileRect.movedTo(last + each));
    });
    return direction == std::end(directions) ? std::nullopt : std::optional(last + *direction);
}

void MovableObject::setGreenMoveComponent(Cell last) {
    tileRect.last = last;
    lastFreeCell = last;
    setObjectPosition();
    updateDrawingOrder();
    colorCells();
    callSubFunction(Call::standsOnFreeCells);
}

void MovableObject::setRedMoveCompnnent(Cell last) {
    tileRect.last = last;
    lastFreeCell.reset();
    setObjectPosition();
    setZ(redObjectZ);
    colorCells();
    callSubFunction(Call::standsOnUsedCells);
}

void MovableObject::colorCells() {
    for (size_t i = 0; i < markers.size(); ++i) {
        const Cell offset{static_cast<int>(i) % tileRect.width, static_cast<int>(i) / tileRect.width};
        const bool free = PLOMTiledMap::sharedManager()->isFree(tileRect.first() + offset);
        if (markers[i]) markers[i]->setColor(free ? green : red);
    }
}

void MovableObject::resetMove() {
    if (!isMoving) return;
    letGo();
    for (const WeakPtr<Node>& marker : std::exchange(markers, {}))
        if (marker) marker->removeFromParent();
    GameApplication::sharedApplication()->gameState = IslandMode::normal;
    lastFreeCell.reset();
    isMoving = false;
    if (GameHud* hud = GameHud::current()) hud->resetScoreBar();
}
