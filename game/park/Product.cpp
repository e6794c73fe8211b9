#include "game/park/Product.h"

#include <algorithm>
#include <cmath>

#include "game/data/Breeding.h"
#include "game/data/IslandRecords.h"
#include "game/data/ProductData.h"
#include "game/park/DragonPictures.h"
#include "game/park/ProductLand.h"
#include "game/ui/Layout.h"
#include "game/ui/ProductBody.h"

namespace {

// Where dragons stand, from the middle of their habitat: one alone, or up to four in a round.
constexpr Vec2 aloneAt{0, -45}, places[] = {{-140, -42}, {140, -48}, {-8, -108}, {-14, 20}};
// How far each strolls to both sides, in cells.
constexpr float roamAlone = 1.2f, roamTogether = 0.2f;

// Drawn so that four old ones can be counted and a young one is no dwarf.
float figureScale(int ageLevel, bool isAlone) {
    if (isAlone) return ageLevel == 1 ? 1.6f : ageLevel == 4 ? 1.1f : 1;
    return ageLevel == 1 ? 1.1f : ageLevel == 4 ? 0.7f : 0.6f;
}

int ageOf(int dragon) {
    return DragonPictures::productAgeLevel(IslandRecords::activeProducts[dragon]->myProduct);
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
    const int age = ageOf(objectIndex);
    figureBody = ProductBody::create(row.productid, age, true);
    if (!figureBody) return;
    figureBody->playsAtRandom = true;
    figureBody->setScale(scaled(figureScale(age, true)));
    figureBody->startNewAnimation(0);
    figureBody->addShadow();
    addChild(figureBody.get());
    hideWhileBreeding();
}

void Product::hideWhileBreeding() {
    if (figureBody) figureBody->setVisible(!Breeding::isParent(*IslandRecords::activeProducts[objectIndex]));
}

void Product::setProductzOrder() {
    if (!parent() || !figureBody) return;
    Vec2 place = parent()->middle();
    if (const auto* land = dynamic_cast<const ProductLand*>(parent())) {
        const bool isAlone = land->allProductsObject().size() == 1;
        const size_t position = land->positionOf(objectIndex);
        if (position < std::size(places)) place += (isAlone ? aloneAt : places[position]) * deviceScale();
        figureBody->roam = isAlone ? roamAlone : roamTogether;
        const float drawnAt = scaled(figureScale(ageOf(objectIndex), isAlone));
        figureBody->setScale(std::copysign(drawnAt, figureBody->scaleX()), drawnAt);
    }
    figureBody->setPosition(place);
    figureBody->home = place;
    setZ(static_cast<int>(1000 - place.y));
}

void Product::pauseBody(bool pauses) {
    if (figureBody) figureBody->pauseAllPartsActions(pauses);
}
