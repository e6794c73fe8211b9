#include "game/market/FreeCardPlaces.h"

#include <algorithm>

#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/ui/Layout.h"

int placesInList(const CardList& list, const CardList::Grid& grid, size_t dragons) {
    const int rowsInView = static_cast<int>(list.size().height / list.rowHeight());
    const int rowsNeeded = (static_cast<int>(dragons) + grid.columns - 1) / grid.columns;
    return std::max(rowsInView, rowsNeeded) * grid.columns;
}

Node* makeFreeCardPlace() {
    Sprite* place = Sprite::create(storeProductInfoPath + "free-card-place.png");
    place->setScale(deviceScale());
    return place;
}
