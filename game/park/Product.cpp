#include "game/park/Product.h"

#include <algorithm>

#include "game/data/IslandRecords.h"
#include "game/data/ProductData.h"
#include "game/park/DragonPictures.h"
#include "game/park/ProductLand.h"
#include "game/ui/Layout.h"
#include "game/ui/ProductBody.h"

namespace {

// Places of the dragons of one habitat, from its middle.
constexpr Vec2 places[] = {{0, -35}, {-50, -115}, {50, -115}, {-50, 5}};

}  // namespace

bool Product::init(int index) {
    if (!Node::init()) return false;
    objectIndex = index;
    objectType = dragon;
    addAllAnimation();
    return true;
}

void Product::addAllAnimation() {
    if (figureBody) figureBody->removeFromParentAndCleanup(true);
    const DBMyProduct& row = IslandRecords::activeProducts[objectIndex]->myProduct;
    figureBody = ProductBody::create(row.productid, DragonPictures::productAgeLevel(row), true);
    if (!figureBody) return;
    figureBody->playsAtRandom = true;
    figureBody->setScale(deviceScale());
    figureBody->startNewAnimation(0);
    figureBody->addShadow();
    addChild(figureBody.get());
}

void Product::setProductzOrder() {
    if (!parent() || !figureBody) return;
    Vec2 place = parent()->middle();
    if (const auto* land = dynamic_cast<const ProductLand*>(parent())) {
        const size_t position = land->positionOf(objectIndex);
        if (position < std::size(places)) place += places[position] * deviceScale();
    }
    figureBody->setPosition(place);
    figureBody->home = place;
    setZ(static_cast<int>(1000 - place.y));
}

void Product::pauseBody(bool pauses) {
    if (figureBody) figureBody->pauseAllPartsActions(pauses);
}
