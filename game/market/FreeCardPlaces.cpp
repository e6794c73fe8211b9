#include "game/market/FreeCardPlaces.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/ui/Layout.h"

namespace {

constexpr float slack = 0.15f;  // share of a row that may stay empty below the last one

}  // namespace

int placesInList(const CardList& list, const CardList::Grid& grid, size_t dragons) {
    const int rowsInView = static_cast<int>(std::ceil(list.size().height / list.rowHeight() - slack));
    const int rowsNeeded = (static_cast<int>(dragons) + grid.columns - 1) / grid.columns;
    return std::max(rowsInView, rowsNeeded) * grid.columns;
}

Node* makeFreeCardPlace() {
    Sprite* place = Sprite::create(storeProductInfoPath + "free-card-place.png");
    place->setScale(deviceScale());
    return place;
}
