#include "game/park/NewObject.h"

#include <cmath>

#include "engine/app/Stage.h"
#include "engine/core/Numbers.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/data/BuildingData.h"
#include "game/data/DBProductInfo.h"
#include "game/data/FarmData.h"
#include "game/data/ProductLandData.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/goals/Goal.h"
#include "game/market/ObjectPrice.h"
#include "game/park/GameNode.h"
#include "game/park/PLOMTiledMap.h"
#include "game/ui/Layout.h"
#include "game/ui/Sounds.h"

namespace {

constexpr float hiddenPenalty = 300;            // lets hidden places count as farther away, in island points
constexpr Cell inFront{5, 5};                   // an object this close in front would hide much of it
constexpr float eggScale = 0.65f, eggSink = 3;  // on an egg stand
constexpr uint8_t eggOpacity = 127;

GoalType goalOf(int state) {
    return state == IslandMode::placingHabitat    ? GoalType::buyHabitat
           : state == IslandMode::placingBuilding ? GoalType::buyFarm
                                                  : GoalType::none;
}

// The theme determines the folder of a decoration's picture.
std::string pictureOf(const DBDecorInfo& info, int eggKind) {
    const std::string name = "d" + std::to_string(info.decorid) + ".png";
    switch (info.themeid) {
        case DBDecorInfo::breedLab:
            return decorBreedLabPath + name;
        case DBDecorInfo::fusionBuilding:
            return decorFusionPath + name;
        case DBDecorInfo::nursery:
            return decorNurseryPath + name;
        case DBDecorInfo::eggDecoration:
            return decorEggStandPath + "d-e-" +
                   std::to_string(DBProductInfo::getProductInfo(eggKind).element) + ".png";
        default:
            return decorPath + name;
    }
}

Vec2 pointOf(Cell cell) {
    return {static_cast<float>(cell.x), static_cast<float>(cell.y)};
}

}  // namespace

NewObject* NewObject::create(int gameState, int kindId, const ResourceList& shownPrice) {
    return make<NewObject>(gameState, kindId, shownPrice);
}

bool NewObject::init(int gameState, int kindId, const ResourceList& shownPrice) {
    state = gameState;
    kind = kindId;
    if (!Objects::init() || !readKind()) return false;
    if (!shownPrice.empty()) price = shownPrice;
    Sprite* picture = Sprite::create(imageName);
    picture->setAnchor(0.5f, 0);
    fitWidth(*picture, PLOMTiledMap::sharedManager()->cellSize().width * static_cast<float>(tileRect.width));
    setSize(sizeInParent(*picture));
    picture->setPosition(size().width / 2, 0);
    addPicture(picture, 0);
    if (eggKind != 0) addEgg(*picture);
    return true;
}

void NewObject::addEgg(Sprite& stand) const {
    Sprite* egg = Sprite::create(eggImageName(eggKind));
    egg->setScale(eggScale);
    egg->setOpacity(eggOpacity);
    stand.add(egg, {stand.middle().x, stand.size().height - eggSink});
}

// The object blinks while it is on free cells.
void NewObject::callSubFunction(Call code) {
    if (code == Call::standsOnFreeCells || code == Call::standsOnUsedCells) stopBlinking();
    Building::callSubFunction(code);
    if (code == Call::standsOnFreeCells) blink();
}

bool NewObject::readKind() {
    const auto readFrom = [this](int width, int height, const std::string& picture, const auto& info) {
        tileRect.width = width;
        tileRect.height = height;
        imageName = picture;
        name = info.name;
        price = priceOf(info);
        experience = info.experience;
        return width > 0 && height > 0;
    };
    if (state == IslandMode::placingHabitat) {
        const auto info = DBProductsLandInfo::create(kind);
        return readFrom(info.width, info.height, imagesStorePath + "constraction-static.png", info);
    }
    if (state == IslandMode::placingBuilding) {
        const auto info = DBFarmInfo::create(kind);
        return readFrom(info.width, info.height, farmPath + "e2-1.png", info);
    }
    const auto info = DBDecorInfo::create(kind);
    if (info.themeid == DBDecorInfo::eggDecoration) {
        const auto& chosen =
            GameApplication::sharedApplication()->pendingEggProductIds;  // stand first, then dragon
        eggKind = chosen.size() > 1 ? DBProductInfo::getProductInfo(chosen[1]).productid : 0;
        if (eggKind == 0) return false;
    }
    return readFrom(info.width, info.height, pictureOf(info, eggKind), info);
}

// The free place nearest to the middle of the screen, preferably not directly behind another object or at a
// shore. That matters less for distant places, so that no other island is chosen because of it.
std::optional<Cell> NewObject::nearestPlace() const {
    const PLOMTiledMap& map = *PLOMTiledMap::sharedManager();
    const Vec2 middle = map.parent()->toNode(Stage::windowSize().middle());
    return map.nearestFreePlace(tileRect, [&](const Footprint& place) {
        const bool isHidden = !map.isFree(place.movedTo(place.last + inFront));
        return std::hypot(middle.distance(map.positionForTileMap(place.middle())),
                          isHidden ? scaled(hiddenPenalty) : 0);
    });
}

bool NewObject::placeInView() {
    const auto place = nearestPlace();
    if (!place) {
        removeFromIsland();
        return false;
    }
    tileRect.last = *place;
    listenForTaps();
    setObjectPosition();
    setPicturesOpacity(127);
    setMoveComponent(state);
    loadMenu();
    setFocus();  // last, because opening the buttons also moves the camera
    return true;
}

void NewObject::setMove() {
    if (!lastFreeCell) return;
    const Cell cell = *lastFreeCell;
    const bool isInView = Rect::of(Stage::windowSize()).contains(toWorld(size().middle()));
    if (!isInView) setFocus();  // otherwise the player would pay and see nothing new
    const RefPtr<NewObject> self = this;
    removeFromIsland();
    GameApplication::sharedApplication()->adSourceTag =
        state == IslandMode::placingHabitat    ? "createProductLand"
        : state == IslandMode::placingBuilding ? "createFarm"
                                               : "createDecor";
    build(cell);
}

void NewObject::cancelMove() {
    removeFromIsland();
}

GuidanceStep NewObject::guidanceStep(const GoalData& goal) const {
    if (goal.type() != goalOf(state) || goal.keyNumber() != kind) return GuidanceStep::none;
    if (!lastFreeCell) return GuidanceStep::cancelPlace;
    return state == IslandMode::placingHabitat ? GuidanceStep::confirmHabitat : GuidanceStep::confirmFarm;
}

// The first tap explains why it can't be placed, the second one returns it to free ground.
void NewObject::tapOnUsedCells(int tapsInARow) {
    if (tapsInARow == 1) showMessage("Not enough space");
    if (tapsInARow == 2) returnToFreePlace();
}

void NewObject::build(Cell cell) const {
    const std::string key = std::to_string(kind);
    ResourceList withExperience = price;
    withExperience.emplace_back(ResourceId::experience, experience);
    const bool isBuilt =
        Trade::pay(withExperience, {state == IslandMode::placingHabitat ? "ProductLand" : ""}, [&] {
            if (state == IslandMode::placingHabitat)
                ProductLandData::createProductLandInDatabase(kind, pointOf(cell));
            else if (state == IslandMode::placingBuilding)
                FarmData::createFarmInDatabase(kind, pointOf(cell));
            else
                DecorData::createDecorInDatabase(kind, pointOf(cell), eggKind);
            Goal::checkGoalCompletion(goalOf(state), key);
        });
    if (!isBuilt) return;
    Goal::sharedManager()->showWayAgain();
    playSound(state == IslandMode::placingHabitat ? "habitat-build-finish.mp3" : "habitat-building.mp3");
}

void NewObject::removeFromIsland() {
    resetMove();
    removeFromParentAndCleanup(true);
}
