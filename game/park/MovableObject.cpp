#include "game/park/MovableObject.h"

#include <algorithm>

#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/park/GameHud.h"
#include "game/park/PLOMTiledMap.h"
#include "game/ui/Layout.h"

namespace {

constexpr int cellZ = -200, redObjectZ = 300;
constexpr Color3B green{0, 255, 0}, red{255, 0, 0};
constexpr int normalState = 1;

}  // namespace

void MovableObject::setMoveComponent(int gameState) {
    GameApplication::sharedApplication()->gameState = gameState;
    isMoving = true;
    moveStartCell = tileRect.last;
    makeGreen();
    for (int y = 0; y < tileRect.height; ++y) {
        for (int x = 0; x < tileRect.width; ++x) {
            // A cell's picture hangs below the upper corner of its diamond.
            const Cell cell = tileRect.first() + Cell{x - 1, y - 1};
            Sprite* sprite = Sprite::create(imagesStorePath + "under-product.png");
            sprite->setScale(deviceScale());
            sprite->setPosition(PLOMTiledMap::sharedManager()->positionForTileMap(cell) - position() +
                                Vec2{size().width / 2, 0});
            addChild(sprite, cellZ);
            cells.emplace_back(sprite);
        }
    }
    if (PLOMTiledMap::sharedManager()->isFree(tileRect))
        setGreenMoveComponent(tileRect.last);
    else
        setRedMoveCompnnent(tileRect.last);
}

void MovableObject::followFinger(Vec2 world) {
    const PLOMTiledMap& map = *PLOMTiledMap::sharedManager();
    const Cell cell = map.tilePosFromLocation(world);
    if (map.isFree(tileRect.movedTo(cell)))
        setGreenMoveComponent(cell);
    else if (!isCongugateMovePossbile(cell))
        setRedMoveCompnnent(cell);
}

// A finger that slides along an obstacle leaves the object on its last free place.
bool MovableObject::isCongugateMovePossbile(Cell last) const {
    constexpr Cell neighbours[] = {{-1, 0}, {1, 0}, {0, -1}, {0, 1}, {1, 1}, {-1, 1}, {1, -1}, {-1, -1}};
    return std::ranges::any_of(neighbours, [&](Cell way) {
        return PLOMTiledMap::sharedManager()->isFree(tileRect.movedTo(last + way));
    });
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
    for (size_t i = 0; i < cells.size(); ++i) {
        const Cell offset{static_cast<int>(i) % tileRect.width, static_cast<int>(i) / tileRect.width};
        const bool free = PLOMTiledMap::sharedManager()->isFree(tileRect.first() + offset);
        if (cells[i]) cells[i]->setColor(free ? green : red);
    }
}

void MovableObject::resetMove() {
    if (!isMoving) return;
    for (const WeakPtr<Node>& cell : std::exchange(cells, {}))
        if (cell) cell->removeFromParent();
    GameApplication::sharedApplication()->gameState = normalState;
    lastFreeCell.reset();
    makeRed();
    isMoving = false;
    if (GameHud* hud = GameHud::current()) hud->resetScoreBar();
}
