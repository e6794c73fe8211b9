#include "game/park/IslandSky.h"

#include <algorithm>

#include "engine/draw/Textures.h"

namespace {
constexpr int columns = 8, rows = 14;  // of the pieces that are left out one by one
}

IslandSky* IslandSky::create(std::string_view picture) {
    Texture* texture = Textures::load(picture);
    return make<IslandSky>(texture, Rect{0, 0, texture->size().width, texture->size().height});
}

// Ground pictures are upright and never mirrored.
bool IslandSky::isBehind(const Sprite& ground, const Rect& world) {
    const Rect box = ground.worldBox();
    if (world.clippedTo(box) != world) return false;
    const float perPoint = ground.textureRect().width / box.width;
    return ground.texture()->coverage().isSolid({(world.x - box.x) * perPoint,
                                                 (box.top() - world.top()) * perPoint, world.width * perPoint,
                                                 world.height * perPoint});
}

void IslandSky::draw(Painter& painter, const Affine& toWorld, Color4B looks) {
    const Size piece{size().width / columns, size().height / rows};
    const auto isHidden = [&](int column, int row) {
        const Rect world =
            toWorld.apply(Rect{static_cast<float>(column) * piece.width,
                               static_cast<float>(row) * piece.height, piece.width, piece.height});
        return std::ranges::any_of(ground, [&](const auto& each) { return each && isBehind(*each, world); });
    };
    for (int row = 0; row < rows; ++row) {
        for (int column = 0; column < columns; ++column) {
            const int first = column;
            while (column < columns && !isHidden(column, row)) ++column;
            if (column == first) continue;
            const Rect shown{static_cast<float>(first) * piece.width, static_cast<float>(row) * piece.height,
                             static_cast<float>(column - first) * piece.width, piece.height};
            painter.picture(*texture(), {shown.x, size().height - shown.top(), shown.width, shown.height},
                            shown, toWorld, looks);
        }
    }
}
