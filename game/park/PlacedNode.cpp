#include "game/park/PlacedNode.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "game/app/GameApplication.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/ChallengeData.h"
#include "game/data/BuildingData.h"
#include "game/data/FarmData.h"
#include "game/data/ProductLandData.h"
#include "game/park/AdsIsland.h"
#include "game/park/BreedLab.h"
#include "game/park/CollectCoinsNode.h"
#include "game/park/Colosseum.h"
#include "game/park/Farm.h"
#include "game/park/Fusion.h"
#include "game/park/GameHud.h"
#include "game/park/GameNode.h"
#include "game/park/InAppLand.h"
#include "game/park/Nursery.h"
#include "game/park/OuterDecor.h"
#include "game/park/PLOMTiledMap.h"
#include "game/park/ProductLand.h"
#include "game/park/ShowCoinCut.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr int messageZ = 100000, flightZ = 1000;
constexpr float messageSize = 30, messageRise = 64, iconRise = 16, amountLineHeight = 60;

template <class Record>
PlacedNode* nodeAt(const std::vector<std::shared_ptr<Record>>& records, int index) {
    if (index < 0 || index >= static_cast<int>(records.size())) return nullptr;
    return dynamic_cast<PlacedNode*>(static_cast<Node*>(records[index]->node.get()));
}

PlacedNode* find(PlacedObject object) {
    const GameApplication& island = *GameApplication::sharedApplication();
    switch (object.type) {
        case PlacedNode::habitat:
            return nodeAt(island.productLands, object.index);
        case PlacedNode::nursery:
            return nodeAt(island.nurseries, object.index);
        case PlacedNode::treeOrRock:
            return nodeAt(island.outerDecors, object.index);
        case PlacedNode::farm:
            return nodeAt(island.farms, object.index);
        case PlacedNode::breedLab:
            return nodeAt(island.breedLabs, object.index);
        case PlacedNode::fusionBuilding:
            return nodeAt(island.fusions, object.index);
        case PlacedNode::challengeIsland:
            return ChallengeData::objectAt(object.index);
        case PlacedNode::colosseum:
            return nodeAt(island.colosseums, object.index);
        case PlacedNode::adsIsland:
            return AdsIsland::first();
        case PlacedNode::offerIsland:
            return InAppLand::first();
        default:
            return nullptr;
    }
}

}  // namespace

void PlacedNode::callSubClassFunction(Call code, PlacedObject object) {
    if (const RefPtr<PlacedNode> node = find(object)) node->callSubFunction(code);
}

PlacedNode* PlacedNode::selectedOne() {
    const auto& selected = GameApplication::sharedApplication()->selectedObject;
    return selected ? find(*selected) : nullptr;
}

void PlacedNode::setObjectSelected() {
    GameApplication::sharedApplication()->selectedObject = self();
}

bool PlacedNode::isSelectedObjectSelf() const {
    return GameApplication::sharedApplication()->selectedObject == self();
}

void PlacedNode::resetHighLightSelf() {
    GameApplication* application = GameApplication::sharedApplication();
    if (GameHud* hud = GameHud::current()) hud->resetScoreBar();
    if (const auto selected = std::exchange(application->selectedObject, std::nullopt))
        callSubClassFunction(Call::deselected, *selected);
}

void PlacedNode::setObjectPosition() {
    setPosition(PLOMTiledMap::sharedManager()->positionForTileMap(tileRect.last));
}

void PlacedNode::makeRed() {
    PLOMTiledMap::sharedManager()->setFree(tileRect, false);
}

void PlacedNode::makeGreen() {
    PLOMTiledMap::sharedManager()->setFree(tileRect, true);
}

void PlacedNode::setFocus(float seconds, bool force) const {
    GameApplication::sharedApplication()->gameNode->setFocusOnPoint(
        PLOMTiledMap::sharedManager()->positionForTileMap(tileRect.middle()), seconds, force);
}

bool PlacedNode::isInFocus() const {
    return GameApplication::sharedApplication()->gameNode->isInFocus(
        PLOMTiledMap::sharedManager()->positionForTileMap(tileRect.middle()));
}

Vec2 PlacedNode::placeOnScreen(Vec2 point, float halfWidth) const {
    Vec2 world = parent()->toWorld(point);
    world.x = std::clamp(world.x, halfWidth, std::max(halfWidth, Stage::windowSize().width - halfWidth));
    return parent()->toNode(world);
}

void PlacedNode::showMessage(std::string_view text, Vec2 place) {
    if (!parent()) return;
    constexpr const char* name = "message";
    if (Node* earlier = parent()->childByName(name)) earlier->removeFromParent();
    Label* label = PanelTexts::createLabel(text, scaled(messageSize));
    label->setTextColor({255, 40, 30});
    label->setOutline(white, scaled(2.5f));
    label->setPosition(placeOnScreen(place, label->size().width / 2));
    label->setScale(1 / GameNode::zoom());
    label->run(sequence(moveBy(2, scaled(0, messageRise) / GameNode::zoom()), fadeOut(1), removeSelf()));
    parent()->addChild(label, messageZ, name);
}

Vec2 PlacedNode::middleOfFootprint() const {
    const float height = PLOMTiledMap::sharedManager()->cellSize().height;
    return position() + Vec2{0, height * static_cast<float>(tileRect.height) / 2};
}

Vec2 PlacedNode::placeOfIcon() const {
    const Size cell = PLOMTiledMap::sharedManager()->cellSize();
    return {cell.width * static_cast<float>(tileRect.width) / 2,
            cell.height * static_cast<float>(tileRect.height) + scaled(iconRise)};
}

void PlacedNode::showResourceCollection(int resourceId) {
    CollectCoinsNode* flight = CollectCoinsNode::create(resourceId);
    flight->setPosition(middleOfFootprint());
    GameApplication::sharedApplication()->gameNode->addChild(flight, flightZ);
}

void PlacedNode::showResourceCut(const ResourceList& resources) {
    GameNode& island = *GameApplication::sharedApplication()->gameNode;
    const float line = scaled(amountLineHeight) / GameNode::zoom();
    Vec2 place = middleOfFootprint();
    for (const Node* earlier : island.children())
        if (dynamic_cast<const ShowCoinCut*>(earlier) && earlier->position().distance(place) < line)
            place = earlier->position() - Vec2{0, line};
    ShowCoinCut* amounts = ShowCoinCut::create(resources);
    amounts->setPosition(place);
    island.addChild(amounts, flightZ);
}
