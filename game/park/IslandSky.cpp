#include "game/park/IslandSky.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Stage.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Textures.h"
#include "game/app/Constants.h"
#include "game/ui/Layout.h"

namespace {

constexpr float horizonOnMap = 6000;  // above the map's lower edge
constexpr int piecesInTile = 4;       // along each side of the sea's picture
constexpr float pieceOnMap = 280;     // side length of a piece
constexpr float fadeShare = 0.2f;     // share of the sky picture, below its middle, that fades into the sea

int pieceIndex(float distance, float length) {
    return static_cast<int>(std::floor(distance / length));
}

float indexInTile(int piece) {
    return static_cast<float>((piece % piecesInTile + piecesInTile) % piecesInTile);
}

}  // namespace

bool IslandSky::init(bool isDay) {
    sky = Sprite::create(themePath + (isDay ? "sky-background-day.jpg" : "sky-background.jpg"));
    sea = Sprite::create(themePath + (isDay ? "sea-day.png" : "sea.png"));
    setSize(Stage::windowSize());
    return Node::init();
}

void IslandSky::setIsland(Node* map, std::vector<WeakPtr<Sprite>> pictures) {
    island = map;
    ground = std::move(pictures);
}

// Returns whether an opaque part of this ground picture hides the area. Ground pictures are never rotated or
// mirrored.
bool IslandSky::isHiddenBy(const Sprite& ground, const Rect& world) {
    const Rect box = ground.worldBox();
    if (world.clippedTo(box) != world) return false;
    const float pixelsPerPoint = ground.textureRect().width / box.width;
    return ground.texture()->coverage().isSolid(
        {(world.x - box.x) * pixelsPerPoint, (box.top() - world.top()) * pixelsPerPoint,
         world.width * pixelsPerPoint, world.height * pixelsPerPoint});
}

void IslandSky::draw(Painter& painter, const Affine& toWorld, Color4B) {
    if (!island) return;
    const float horizon = island->toWorld(scaled(0, horizonOnMap)).y;
    drawSea(painter, toWorld, horizon);
    drawSky(painter, toWorld, horizon);
}

void IslandSky::drawSea(Painter& painter, const Affine& toWorld, float horizon) const {
    const Vec2 origin = island->toWorld({0, 0});
    const float length = scaled(pieceOnMap) * island->scale(), pixels = sea->size().width / piecesInTile;
    const int lastRow = pieceIndex(std::min(horizon, size().height) - origin.y, length);
    const int lastColumn = pieceIndex(size().width - origin.x, length);
    for (int row = pieceIndex(-origin.y, length); row <= lastRow; ++row) {
        for (int column = pieceIndex(-origin.x, length); column <= lastColumn; ++column) {
            const Rect piece{origin.x + static_cast<float>(column) * length,
                             origin.y + static_cast<float>(row) * length, length, length};
            const Rect seen = piece.clippedTo(Rect::of(size()));
            if (std::ranges::any_of(ground,
                                    [&](const auto& each) { return each && isHiddenBy(*each, seen); }))
                continue;
            painter.picture(*sea->texture(),
                            {indexInTile(column) * pixels, indexInTile(-row) * pixels, pixels, pixels}, piece,
                            toWorld, white);
        }
    }
}

// The sky is very distant, so its size doesn't depend on the zoom.
void IslandSky::drawSky(Painter& painter, const Affine& toWorld, float horizon) const {
    const Size picture = sky->size();
    const float height = picture.height * size().width / picture.width;
    if (horizon - fadeShare * height > size().height) return;
    const auto band = [&](float top, float topRow, float bottom, float bottomRow, uint8_t bottomOpacity) {
        const Color4B solid{255, 255, 255, 255}, faded{255, 255, 255, bottomOpacity};
        const Corner a{{0, top}, {0, topRow}, solid}, b{{size().width, top}, {picture.width, topRow}, solid};
        const Corner c{{0, bottom}, {0, bottomRow}, faded};
        const Corner d{{size().width, bottom}, {picture.width, bottomRow}, faded};
        const Corner corners[] = {a, b, c, b, d, c};
        painter.triangles(*sky->texture(), corners, toWorld);
    };
    const float middleRow = picture.height / 2;
    band(std::max(horizon + height / 2, size().height), 0, horizon, middleRow, 255);
    band(horizon, middleRow, horizon - fadeShare * height, middleRow + fadeShare * picture.height, 0);
}
