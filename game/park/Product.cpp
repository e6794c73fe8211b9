#include "game/park/Product.h"

#include <algorithm>
#include <cmath>

#include "engine/action/Action.h"
#include "game/data/Breeding.h"
#include "game/data/IslandRecords.h"
#include "game/data/ProductData.h"
#include "game/park/ProductLand.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/DragonPictures.h"
#include "game/ui/Layout.h"
#include "game/ui/ProductBody.h"

namespace {

// Positions of dragons, relative to the middle of their habitat: for a single one, and for up to four.
constexpr Vec2 aloneAt{0, -45}, places[] = {{-140, -42}, {140, -48}, {-8, -108}, {-14, 20}};
// How far a dragon walks to each side, in cells.
constexpr float roamAlone = 1.2f, roamTogether = 0.2f;

constexpr float easeSeconds = 0.45f, easeRate = 2;
constexpr float longestHop = 260, hopHeight = 70, hopSeconds = 0.9f;
constexpr int hops = 2;
constexpr float largestStretch = 1.6f;  // a long flight's factor for the time, height and number of hops
constexpr int flightZ = 290;

// Chosen so that four adults are easy to count and young dragons aren't too small.
constexpr DragonAge::Scales scalesAlone{1.6f, 1.1f, 1}, scalesTogether{1.1f, 0.7f, 0.6f};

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
    figureBody->setScale(scaled(scalesAlone.at(age)));
    figureBody->startNewAnimation(DragonSequence::resting);
    figureBody->addShadow();
    addChild(figureBody.get());
    hideWhileBreeding();
}

void Product::hideWhileBreeding() {
    if (figureBody) figureBody->setVisible(!Breeding::isParent(*IslandRecords::activeProducts[objectIndex]));
}

void Product::setProductzOrder() {
    auto* land = dynamic_cast<ProductLand*>(parent());
    if (!land || !figureBody) return;
    const Vec2 earlierPlace = position() + figureBody->position() * scale();
    const float earlierScale = figureBody->scaleY() * scale();
    const bool isNew = figureBody->home == Vec2{};
    Vec2 place = land->middle();
    const bool isAlone = land->allProductsObject().size() == 1;
    const size_t position = land->positionOf(objectIndex);
    if (position < std::size(places)) place += (isAlone ? aloneAt : places[position]) * deviceScale();
    figureBody->roam = isAlone ? roamAlone : roamTogether;
    const float bodyScale = scaled((isAlone ? scalesAlone : scalesTogether).at(ageOf(objectIndex)));
    figureBody->setScale(std::copysign(bodyScale, figureBody->scaleX()), bodyScale);
    figureBody->setPosition(place);
    figureBody->home = place;
    setZ(static_cast<int>(1000 - place.y));
    if (!isNew && isInScene()) moveFrom(earlierPlace, earlierScale / figureBody->scaleY());
    land->placeIcons();
}

float Product::headHeight() const {
    float highest = 0;
    if (figureBody)
        for (const Rect& part : figureBody->shownParts())
            highest = std::max(highest, toNode({part.x, part.top()}).y);
    return highest;
}

// Moves the whole figure from there to its new place while its body continues its animation.
void Product::moveFrom(Vec2 place, float size) {
    stopAllActions();
    setPosition(place - figureBody->position() * size);
    setScale(size);
    run(together(easeOut(moveTo(easeSeconds, {}), easeRate), easeOut(scaleTo(easeSeconds, 1), easeRate)));
}

void Product::hopIn(Vec2 from) {
    if (!figureBody) return;
    const Vec2 offset = from - figureBody->position();
    stopAllActions();
    setScale(1);
    setPosition(offset * std::min(1.f, scaled(longestHop) / std::max(1.f, offset.length())));
    figureBody->startNewAnimation(DragonSequence::happy);
    run(jumpTo(hopSeconds, {}, scaled(hopHeight), hops));
}

float Product::flyHome(Vec2 nest, float wait) {
    if (!figureBody || !parent()) return 0;
    const WeakPtr<Node> home = parent();
    Node& island = *home->parent();
    const Vec2 start = island.toNode(nest) - figureBody->position(), end = island.toNode(home->toWorld({}));
    const float stretch = std::clamp(start.distance(end) / scaled(longestHop), 1.f, largestStretch);
    stopAllActions();
    setScale(1);
    changeParent(island, start, flightZ);
    setVisible(false);
    run(sequence(delay(wait), call([this] {
                     setVisible(true);
                     if (figureBody) figureBody->startNewAnimation(DragonSequence::happy);
                 }),
                 jumpTo(stretch * hopSeconds, end, stretch * scaled(hopHeight),
                        static_cast<int>(std::lround(stretch * hops))),
                 call([this, home] {
                     if (home) arriveAt(*home);
                 })));
    return stretch * hopSeconds;
}

// The habitat may have been moved, and other dragons may have moved in or out meanwhile.
void Product::arriveAt(Node& home) {
    changeParent(home, home.toNode(toWorld({})), 0);
    setProductzOrder();
}

void Product::changeParent(Node& parent, Vec2 place, int z) {
    const RefPtr<Product> self = this;
    removeFromParentAndCleanup(false);
    parent.addChild(this, z);
    setPosition(place);
}

void Product::pauseBody(bool pauses) {
    if (figureBody) figureBody->pauseAllPartsActions(pauses);
}
