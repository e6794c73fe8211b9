#include "game/park/Product.h"

#include <algorithm>

#include "game/data/IslandRecords.h"
#include "game/data/ProductData.h"
#include "game/park/DragonPictures.h"
#include "game/park/ProductLand.h"
#include "game/ui/Layout.h"
#include "game/ui/ProductBody.h"

namespace {

// Where dragons stand, from the middle of their habitat: one alone, or up to four in a round.
constexpr Vec2 aloneAt{0, -35}, places[] = {{0, -7}, {-100, -47}, {100, -47}, {0, -90}};
// How far each strolls to both sides, in cells.
constexpr float roamAlone = 1.2f, roamTogether = 0.4f;

// Drawn so that four old ones still fit into a habitat and a young one is no dwarf.
float figureScale(int ageLevel) {
    return ageLevel == 1 ? 1.2f : ageLevel == 4 ? 0.85f : 0.78f;
}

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
    const int age = DragonPictures::productAgeLevel(row);
    figureBody = ProductBody::create(row.productid, age, true);
    if (!figureBody) return;
    figureBody->playsAtRandom = true;
    figureBody->setScale(scaled(figureScale(age)));
    figureBody->startNewAnimation(0);
    figureBody->addShadow();
    addChild(figureBody.get());
}

void Product::setProductzOrder() {
    if (!parent() || !figureBody) return;
    Vec2 place = parent()->middle();
    if (const auto* land = dynamic_cast<const ProductLand*>(parent())) {
        const bool isAlone = land->allProductsObject().size() == 1;
        const size_t position = land->positionOf(objectIndex);
        if (position < std::size(places)) place += (isAlone ? aloneAt : places[position]) * deviceScale();
        figureBody->roam = isAlone ? roamAlone : roamTogether;
    }
    figureBody->setPosition(place);
    figureBody->home = place;
    setZ(static_cast<int>(1000 - place.y));
}

void Product::pauseBody(bool pauses) {
    if (figureBody) figureBody->pauseAllPartsActions(pauses);
}
