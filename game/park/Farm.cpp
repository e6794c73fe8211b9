#include "game/park/Farm.h"

#include "engine/core/Numbers.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/challenges/Challenge.h"
#include "game/data/DBUserInfo.h"
#include "game/data/FarmData.h"
#include "game/data/Resources.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"
#include "game/goals/Goal.h"
#include "game/goals/GoalTargets.h"
#include "game/park/PLOMTiledMap.h"
#include "game/ui/Layout.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Sounds.h"

namespace {

void saveCrop(FarmData& farm, int crop, int planted) {
    DBMyFarm& row = Trade::change(farm.myFarm);
    row.food_id = crop;
    row.time_stamp = planted;
    row.updateDatabase();
}

}  // namespace

bool Farm::init(int index) {
    if (!Objects::init()) return false;
    updateUserInfo(typeid(this).name());
    objectIndex = index;
    objectType = Type::farm;
    barsShown = true;
    tileRect = savedFootprint();
    addSprite();
    finishInit();
    loadFarming();
    return true;
}

FarmData& Farm::record() const {
    return *IslandRecords::farms[objectIndex];
}

bool Farm::isIdle() const {
    const DBMyFarm& row = record().myFarm;
    return row.my_level <= 0 || row.food_id == 0 || row.time_stamp == 0;
}

std::string Farm::displayName() const {
    return record().farmInfo.name;
}

Footprint Farm::savedFootprint() const {
    return {
        {record().myFarm.tilex, record().myFarm.tiley}, record().farmInfo.width, record().farmInfo.height};
}

void Farm::saveCell(Cell cell) {
    record().myFarm.tilex = cell.x;
    record().myFarm.tiley = cell.y;
    record().myFarm.updateDatabase();
}

void Farm::addSprite() {
    const int kind = record().farmInfo.farm_id;
    const Size cell = PLOMTiledMap::sharedManager()->cellSize();
    const float width = cell.width * static_cast<float>(tileRect.width);
    setSize({width, cell.width * static_cast<float>(tileRect.height)});

    imageName = farmPath + std::to_string(kind) + "a-static.png";
    picture = Sprite::create(imageName);
    fitWidth(*picture, width);
    picture->setAnchor(0.5f, 0);
    picture->setPosition(width / 2, 0);
    addPicture(picture.get(), 0);

    worker = ProductBody::create(kind, 1, false, farmPath);
    worker->setScale(picture->scale());
    worker->setPosition(width / 2, 0);
    addChild(worker.get());
}

void Farm::showWork(bool works) {
    picture->setVisible(!works);
    worker->setVisible(works);
    if (!works) worker->stopAllPartsActions();
}

void Farm::loadFarming() {
    showWork(!isIdle());
    if (isIdle()) return;
    DBMyFarm& row = record().myFarm;
    worker->startNewAnimation(row.food_id - 1);
    setTimeProgreesBar(record().buyTimeForFoodInfo(DBFarmInfo::create(row.food_id)),
                       startStamp(row, &DBMyFarm::time_stamp), 0);
}

void Farm::startFarming(int cropId) {
    if (!isIdle()) return;
    const int price = record().buyPriceForFoodInfo(DBFarmInfo::create(cropId));
    if (!Trade::pay(ResourceId::coins, price, {}, [&] { saveCrop(record(), cropId, getTime()); })) return;
    loadFarming();
    loadMenu();
}

void Farm::saveFinished(int slot) {
    saveCrop(record(), record().myFarm.food_id, nowMinus(slotDuration(slot) + 1));
}

void Farm::becomeReady() {
    if (!isIdle()) {
        addAction(foodReady);
        showWork(false);
    }
    // While the player is placing or moving an object, that object's button bar must stay open.
    if (GameApplication::sharedApplication()->gameState == IslandMode::normal) resetHighLightSelf();
}

void Farm::finishFarming() {
    const std::string kind = std::to_string(record().farmInfo.farm_id);
    const std::string crop = std::to_string(record().myFarm.food_id);
    const DBFarmInfo info = DBFarmInfo::create(record().myFarm.food_id);
    const int food = record().foodValueForFoodInfo(info), experience = record().experienceForFoodInfo(info);
    const ResourceList harvest{{ResourceId::foods, food}, {ResourceId::experience, experience}};
    const bool isHarvested = Trade::grant(harvest, {}, [&] {
        saveCrop(record(), 0, 0);
        Goal::checkGoalCompletion(GoalType::harvestFood, kind, food);
        Goal::checkGoalCompletion(GoalType::harvestCrop, kind + "," + crop);
        RoyalPassManager::checkGoalComplition(PassGoalType::farmFood, food);
        Challenge::addRewardValueIndex(Challenge::harvest, this, size().middle() - scaled(0, 50));
    });
    if (!isHarvested) return;

    playSound("food-collect.mp3");
    showResourceCollection(ResourceId::foods);
    if (experience > 0) showResourceCollection(ResourceId::experience);
    showResourceCut(harvest);
    showWork(false);
}

void Farm::collect() {
    if (actionKind == foodReady) finishFarming();
    if (actionKind == foodReady && !isIdle()) return;  // the harvest couldn't be saved and is still waiting
    actionCallBack();
    loadMenu();
}

void Farm::callSubFunction(Call code) {
    if (code == Call::allSlotsEnded) return becomeReady();
    Building::callSubFunction(code);
}

std::vector<PLOMButtonItem> Farm::menuButtons() {
    if (GameApplication::sharedApplication()->gameState != IslandMode::normal) return {};
    std::vector<PLOMButtonItem> buttons;
    if (isSlotRunning(0))
        buttons.push_back({imagesButtonPath + "btn-menu-button-blank", "farm-instant"});
    else if (isIdle())
        buttons.push_back({imagesButtonPath + "btn-food-panel", "food-grow"});
    buttons.push_back({imagesButtonPath + "btn-move", "move"});
    return buttons;
}

void Farm::fillMenu() {
    if (isSlotRunning(0)) populateProgressButton(0, 0);
}

void Farm::menuPressed(const std::string& action) {
    if (action == "farm-instant") return progressBarInstantCallback(0);
    if (action != "food-grow") return;
    playSound("menu-ok-tap.mp3");
    loadStorePanel(Panel::crops);
}

// A goal for a certain crop is guided only at the farm that the arrow points to.
GuidanceStep Farm::guidanceStep(const GoalData& goal) const {
    const bool isAsked =
        goal.type() == GoalType::harvestFood ||
        (goal.type() == GoalType::harvestCrop && GoalTargets::objectOf(GuidanceStep::farm, goal) == this);
    return isAsked && goal.keyNumber() == record().farmInfo.farm_id ? GuidanceStep::farmMenu
                                                                    : GuidanceStep::none;
}
