#include "game/park/Nursery.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/core/Numbers.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GameFiles.h"
#include "game/app/LocalizationManager.h"
#include "game/app/NotificationTable.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/data/BuildingData.h"
#include "game/data/Duration.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"
#include "game/goals/Goal.h"
#include "game/goals/SpeakerPanel.h"
#include "game/park/EggPurchase.h"
#include "game/park/GameNode.h"
#include "game/park/Hatching.h"
#include "game/park/HomeChoice.h"
#include "game/park/PLOMTiledMap.h"
#include "game/park/Product.h"
#include "game/park/ProductLand.h"
#include "game/park/Reminders.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/Layout.h"
#include "game/ui/ProductBody.h"
#include "game/ui/RewardQueue.h"
#include "game/ui/Sounds.h"

namespace {

constexpr int pictureZ = 10, eggZ = 11, nestFrontZ = 12, homelessZ = 13, hatchingZ = 14;
constexpr float nestScale = 0.65f, eggRise = 20, slotIconSize = 64;
constexpr Vec2 homelessPlace{-130, 84};
constexpr Vec2 nests[] = {{112, 198}, {30, 300}, {-70, 240}};  // relative to the middle of the lower edge
constexpr Vec2 barPlaces[] = {
    {15, -70}, {0, 85}, {-15, -70}};  // relative to the egg; only the rear egg's bar is above it
constexpr const char* slotAction = "nursery-slot-";
constexpr const char* countedMark = "1";  // stored when the goal has counted the egg
constexpr float followSeconds = 0.3f;     // a camera move
constexpr float admiringSeconds = 1.2f;   // between a newborn's landing and the wizard's speech
constexpr int cameraTag = 3;              // of an action; Objects and Building use 1 and 2

// The nursery's key and the slot, from an egg's row.
std::pair<int, int> placeOf(const ProductData& egg) {
    const auto parts = componentsSeparatedByString(egg.myProduct.c1, ",");
    return parts.size() == 2 ? std::pair{toInt(parts[0]), toInt(parts[1])} : std::pair{-1, -1};
}

ActionPtr wobble(Vec2 place) {
    return together(
        forever(sequence(moveTo(0.25f, place + scaled(0, 10)), moveTo(0.25f, place), delay(0.7f))),
        forever(sequence(rotateTo(0.25f, 15), rotateTo(0.25f, -15), rotateTo(0.25f, 0), delay(1.5f))));
}

}  // namespace

bool Nursery::init(int index) {
    if (!Objects::init()) return false;
    objectIndex = index;
    objectType = Type::nursery;
    barsShown = true;
    tileRect = savedFootprint();
    addSprite();
    addHatchSprite();
    finishInit();
    for (const int egg : allProductsObject()) loadActiveProductOfIndex(egg);
    loadInventoryProduct();
    return true;
}

NurseryData& Nursery::record() const {
    return *IslandRecords::nurseries[objectIndex];
}

int Nursery::capacity() const {
    return std::min<int>(record().activeDecor.roadID, slotCount);
}

std::string Nursery::displayName() const {
    return record().decorInfo.name;
}

std::string Nursery::displayLevel() const {
    return localized("Hatch Capacity: %@", capacity());
}

Footprint Nursery::savedFootprint() const {
    const NurseryData& data = record();
    return {{data.activeDecor.tilex, data.activeDecor.tiley}, data.decorInfo.width, data.decorInfo.height};
}

void Nursery::saveCell(Cell cell) {
    record().activeDecor.tilex = cell.x;
    record().activeDecor.tiley = cell.y;
    record().activeDecor.updateDatabase();
}

void Nursery::addSprite() {
    const std::string name = "d" + std::to_string(record().decorInfo.decorid) + ".png";
    const bool usesSecondPictureSet =
        TagManager::getLandSkyType() != 0 && isFileExists(decorNursery2Path + name);
    imageName = (usesSecondPictureSet ? decorNursery2Path : decorNurseryPath) + name;
    Sprite* picture = Sprite::create(imageName);
    fitWidth(*picture, PLOMTiledMap::sharedManager()->cellSize().width * static_cast<float>(tileRect.width));
    picture->setAnchor(0.5f, 0);
    picture->setPosition(sizeInParent(*picture).width / 2, 0);
    addPicture(picture, pictureZ);
    setSize(sizeInParent(*picture));
}

void Nursery::addHatchSprite() {
    for (int slot = 0; slot < std::min<int>(capacity(), std::size(nests)); ++slot) {
        for (const auto& [name, z] : {std::pair{"egg-back.png", pictureZ}, {"egg-front.png", nestFrontZ}}) {
            Sprite* nest = Sprite::create(eggsPath + name);
            nest->setScale(scaled(nestScale));
            nest->setPosition(Vec2{size().width / 2, 0} + nests[slot] * deviceScale());
            addChild(nest, z);
        }
    }
}

// --- eggs ---

std::vector<int> Nursery::allProductsObject() const {
    std::vector<int> eggs;
    for (int i = 0; i < std::ssize(IslandRecords::eggProducts); ++i)
        if (placeOf(*IslandRecords::eggProducts[i]).first == record().activeDecor.active_decorid)
            eggs.push_back(i);
    return eggs;
}

int Nursery::eggAt(int slot) const {
    for (const int egg : allProductsObject())
        if (placeOf(*IslandRecords::eggProducts[egg]).second == slot) return egg;
    return -1;
}

int Nursery::getSlotIndex(const ProductData& egg) {
    return placeOf(egg).second;
}

int Nursery::freeSlotIndex() const {
    return record().freeSlotIndex();
}

void Nursery::loadActiveProductOfIndex(int index) {
    if (index < 0 || index >= std::ssize(IslandRecords::eggProducts)) return;
    ProductData& egg = *IslandRecords::eggProducts[index];
    const int slot = placeOf(egg).second;
    if (slot < 0 || slot >= std::min<int>(capacity(), std::size(nests))) return;

    const Vec2 place = Vec2{size().width / 2, 0} + (nests[slot] + Vec2{0, eggRise}) * deviceScale();
    Sprite* sprite = Sprite::create(eggImageName(egg.productInfo.productid));
    sprite->setScale(scaled(nestScale));
    sprite->setPosition(place);
    addChild(sprite, eggZ);
    eggSprites[slot] = sprite;

    setTimeProgreesBar(durationSeconds(egg.productInfo.breed_time),
                       startStamp(egg.myProduct, &DBMyProduct::time_stamp), slot);
    if (Node* bar = progressBar(slot)) bar->setPosition(place + barPlaces[slot] * deviceScale());
    Reminders::remindOfEgg(egg);
}

void Nursery::setEggHatchComplete(int slot) {
    const int egg = eggAt(slot);
    if (egg < 0) return;
    DBMyProduct& row = IslandRecords::eggProducts[egg]->myProduct;
    if (row.c2 != countedMark) {
        // If saving fails, it is counted at the next start.
        (void)Trade::write([&] {
            Trade::change(row).c2 = countedMark;
            row.updateDatabase();
            Goal::checkGoalCompletion(GoalType::hatchEgg, std::to_string(row.productid));
        });
    }
    if (const auto& sprite = eggSprites[slot]) {
        sprite->stopAllActions();
        sprite->run(wobble(sprite->position()));
    }
}

void Nursery::saveFinished(int slot) {
    const int egg = eggAt(slot);
    if (egg < 0) return;
    const auto product = IslandRecords::eggProducts[egg];
    DBMyProduct& row = Trade::change(product->myProduct);
    row.time_stamp = nowMinus(slotDuration(slot) + 10);
    row.updateDatabase();
    Trade::afterCommit([product] { Reminders::forgetEgg(*product); });
}

void Nursery::callSubFunction(Call code) {
    if (code != Call::slotEnded && code != Call::slotBought) return Building::callSubFunction(code);
    instantDone = false;  // unlike coins, an egg isn't collected but stays in its nest
    setEggHatchComplete(finishedSlot);
}

bool Nursery::setNurseryAddEgg(const DBProductInfo& kind) {
    for (int i = 0; i < std::ssize(IslandRecords::nurseries); ++i) {
        const auto& nursery = IslandRecords::nurseries[i]->node;
        if (!nursery || nursery->freeSlotIndex() < 0) continue;
        EggPurchase::createProductEgg(kind, i);
        return true;
    }
    return false;
}

// The eggs are taller than their nests.
bool Nursery::isHit(Vec2 world) const {
    const auto isTapped = [=](const WeakPtr<Sprite>& egg) { return egg && checkSpriteTouch(*egg, world); };
    return std::ranges::any_of(eggSprites, isTapped) || Building::isHit(world);
}

bool Nursery::awaitsSpecialTap(int gameState) {
    return gameState == IslandMode::buyingEgg && IslandRecords::eggNurseryIndex == objectIndex;
}

bool Nursery::handleSpecialTap(int gameState) {
    if (!awaitsSpecialTap(gameState)) return false;
    EggPurchase::createProduct();
    return true;
}

// --- the button bar ---

std::vector<PLOMButtonItem> Nursery::menuButtons() {
    if (GameApplication::sharedApplication()->gameState != IslandMode::normal)
        return {{imagesButtonPath + "btn-reset", "reset"}};
    const std::string blank = imagesButtonPath + "btn-menu-button-blank";
    std::vector<PLOMButtonItem> buttons;
    for (int slot = TagManager::maxNuserySlot() - 1; slot >= 0; --slot)
        buttons.push_back({blank, slotAction + std::to_string(slot)});
    if (!ProductData::allIventoryProductData().empty()) buttons.push_back({blank, "inventroy-place"});
    buttons.push_back({imagesButtonPath + "btn-move", "move"});
    return buttons;
}

void Nursery::fillMenu() {
    PLOMMenu* menu = PLOMMenu::sharedManager();
    if (!menu || GameApplication::sharedApplication()->gameState != IslandMode::normal) return;
    const int slots = TagManager::maxNuserySlot();
    for (int button = 0; button < slots; ++button) {
        const int slot = slots - 1 - button, egg = eggAt(slot);
        if (slot >= capacity()) {
            menu->setButtonName(button, "BUY SLOT");
            loadPLOMMenuCenterImage(button, imagesButtonPath + "btn-buy-slot.png");
        } else if (egg < 0) {
            menu->setButtonName(button, "BUY EGGS");
            loadPLOMMenuCenterImage(button, imagesButtonPath + "btn-buy-egg.png");
        } else if (isReadyToHatch(slot)) {
            menu->setButtonName(button, "HATCH");
            const int kind = IslandRecords::eggProducts[egg]->productInfo.productid;
            Sprite* picture = loadPLOMMenuCenterImage(button, eggImageName(kind), slotIconSize);
            picture->run(wobble(picture->position()));
        } else {
            populateProgressButton(button, slot);
        }
    }
    const ProductData::List homeless = ProductData::allIventoryProductData();
    if (homeless.empty()) return;
    const Goal* goals = Goal::sharedManager();
    const auto isGuided = [goals](const auto& dragon) {
        return goals->guides(GoalType::placeDragon) &&
               dragon->myProduct.productid == goals->guidedGoal->keyNumber();
    };
    const auto guided = std::ranges::find_if(homeless, isGuided);
    offeredDragon = guided == homeless.end() ? homeless.back() : *guided;
    const ProductData& dragon = *offeredDragon;
    menu->setButtonName(slots, dragon.myProduct.my_name);
    loadPLOMMenuCenterImage(slots, productIcon(dragon.myProduct), slotIconSize);
    loadPLOMMenuUpperText(slots, std::to_string(productLevel(dragon.myProduct)));
}

void Nursery::menuPressed(const std::string& action) {
    if (action == "reset") {
        const int state = GameApplication::sharedApplication()->gameState;
        if (state == IslandMode::housingHatched) playSound("menu-egg-hatch.mp3");
        return state == IslandMode::buyingEgg ? EggPurchase::cancel() : HomeChoice::cancel();
    }
    if (action == "inventroy-place" && offeredDragon)
        return inventoryCallBackForIndex(getInventoryIndex(*offeredDragon));
    if (action.starts_with(slotAction))
        activeProductCallBack(toInt(action.substr(std::string_view(slotAction).size())));
}

void Nursery::activeProductCallBack(int slot) {
    if (slot < 0 || slot >= capacity()) return;
    if (eggAt(slot) < 0) {
        resetHighLightSelf();
        return loadStorePanel(Panel::dragonMarket);
    }
    if (isReadyToHatch(slot)) return chooseHabitat(slot);
    progressBarInstantCallback(slot);
    loadMenu();
}

GuidanceStep Nursery::guidanceStep(const GoalData& goal) const {
    const GameApplication& island = *GameApplication::sharedApplication();
    const auto asksFor = [&](GoalType type) { return goal.type() == type; };
    if (island.gameState == IslandMode::buyingEgg)
        return asksFor(GoalType::buyDragon) && island.pendingEggProductIds.front() == goal.keyNumber()
                   ? GuidanceStep::placeEgg
                   : GuidanceStep::none;
    const bool hasButton = island.gameState == IslandMode::normal &&
                           (asksFor(GoalType::hatchEgg) || asksFor(GoalType::placeDragon));
    return hasButton ? GuidanceStep::nurserySlot : GuidanceStep::none;
}

// While the player chooses a home for a dragon, the nursery has only a cancel button.
bool Nursery::endsGuidance() const {
    const int state = GameApplication::sharedApplication()->gameState;
    return (state == IslandMode::normal || state == IslandMode::buyingEgg) && Building::endsGuidance();
}

// --- dragons looking for a home ---

void Nursery::chooseHabitat(int slot) {
    HomeChoice::begin(IslandRecords::eggProducts[eggAt(slot)]->productInfo, IslandMode::housingHatched,
                      [self = WeakPtr<Nursery>(this), slot](int habitat) {
                          if (self) self->moveToHabitat(slot, habitat);
                      });
}

void Nursery::moveToHabitat(int slot, int habitat) {
    const int egg = eggAt(slot);
    if (egg < 0) return;
    const int kind = IslandRecords::eggProducts[egg]->productInfo.productid;
    const bool hasHatched = Trade::write([&] {
        if (!ProductData::createProductInDatabase(kind, false, 1, "")) return false;
        ProductData::removeProductData(egg, true);
        const int newest = static_cast<int>(IslandRecords::activeProducts.size()) - 1;
        IslandRecords::productLands[habitat]->node->addDragon(newest);
        Goal::checkGoalCompletion(GoalType::placeDragon, std::to_string(kind));
        return true;
    });
    if (!hasHatched) return;
    playSound("menu-egg-hatch.mp3");
    showHatching(slot, habitat);
}

void Nursery::showHatching(int slot, int habitat) {
    const auto& newest = IslandRecords::activeProducts.back();
    const auto isSameKind = [&](const auto& each) {
        return each->productInfo.productid == newest->productInfo.productid;
    };
    const bool isFirst = std::ranges::count_if(IslandRecords::activeProducts, isSameKind) == 1;
    const float seconds = Hatching::seconds(isFirst);
    float flight = followSeconds;
    ProductLand& home = *IslandRecords::productLands[habitat]->node;
    if (const auto& egg = eggSprites[slot]) {
        if (newest->node)
            flight = newest->node->flyHome(toWorld(egg->position() + Hatching::foot()), seconds);
        add(Hatching::create(newest->productInfo, isFirst), egg->position(), hatchingZ);
        egg->stopAllActions();
        egg->run(Hatching::shakeAndRemove(isFirst));
    }
    // Delays the wizard's speech, so that the player sees his new dragon arrive.
    if (auto* wizard = StorePanel::findOpen<SpeakerPanel>())
        wizard->waitAtLeast(seconds + flight + admiringSeconds);
    stopActionsByTag(cameraTag);  // the camera may still follow the previous newborn
    if (!isFirst) return;
    // The camera moves to the nest, then follows the dragon home and zooms out, unless the player has moved it
    // elsewhere.
    GameApplication::sharedApplication()->gameNode->setScaleWithAnimation(GameNode::zoom(), 0);
    setFocus(followSeconds, false);
    const auto mayMove = [](const PlacedNode& shown) {
        return GameApplication::sharedApplication()->gameState == IslandMode::normal && shown.isInFocus();
    };
    const auto follow = [=, this, home = WeakPtr<ProductLand>(&home)] {
        if (home && mayMove(*this)) home->setFocus(flight, false);
    };
    const auto zoomOut = [=, home = WeakPtr<ProductLand>(&home)] {
        if (home && mayMove(*home)) home->zoomOut();
    };
    const ActionPtr camera = sequence(delay(seconds), call(follow), delay(flight), call(zoomOut));
    camera->setTag(cameraTag);
    run(camera);
}

int Nursery::getInventoryIndex(const ProductData& dragon) const {
    const auto homeless = ProductData::allIventoryProductData();
    const auto found = std::ranges::find_if(homeless, [&](const auto& each) {
        return each->myProduct.my_productid == dragon.myProduct.my_productid;
    });
    return found == homeless.end() ? -1 : static_cast<int>(found - homeless.begin());
}

void Nursery::inventoryCallBackForIndex(int position) {
    const auto homeless = ProductData::allIventoryProductData();
    if (position < 0 || position >= std::ssize(homeless)) return;
    const ProductData::Pointer dragon = homeless[position];
    HomeChoice::begin(
        dragon->productInfo, IslandMode::housingStored, [self = WeakPtr<Nursery>(this), dragon](int habitat) {
            const int index = ProductData::getObjectAtIndex(*dragon);
            if (index < 0) return;
            const bool hasMovedIn = Trade::write([&] {
                RewardQueue::forgetJigsawPrize(dragon->myProduct.productid, dragon->myProduct.my_productid);
                IslandRecords::productLands[habitat]->node->addDragon(index);
                Goal::checkGoalCompletion(GoalType::placeDragon,
                                          std::to_string(dragon->productInfo.productid));
            });
            if (hasMovedIn && self) self->loadInventoryProduct();
        });
}

void Nursery::setProductMove(const ProductData::Pointer& dragon, int currentHabitat) {
    const auto moveIn = [dragon, currentHabitat](int target) {
        const int index = ProductData::getObjectAtIndex(*dragon);
        if (index < 0) return;
        // If saving fails, the dragon stays where it was.
        (void)Trade::write([&] {
            if (currentHabitat >= 0 && currentHabitat < std::ssize(IslandRecords::productLands))
                IslandRecords::productLands[currentHabitat]->node->removeMovingProduct(index);
            IslandRecords::productLands[target]->node->addDragon(index);
        });
    };
    HomeChoice::begin(dragon->productInfo, IslandMode::movingDragon, moveIn, currentHabitat);
}

void Nursery::loadInventoryProduct() {
    const auto homeless = ProductData::allIventoryProductData();
    const int latest = homeless.empty() ? 0 : homeless.back()->myProduct.my_productid;
    if (latest == shownInventoryDragon) return;
    shownInventoryDragon = latest;
    if (PLOMMenu::sharedManager() && isSelectedObjectSelf())
        loadMenu();  // because its button still names another one
    if (inventoryNode) inventoryNode->removeFromParentAndCleanup(true);
    if (!latest) return;
    ProductBody* body = ProductBody::create(homeless.back()->productInfo.productid, 1, true);
    if (!body) return;
    body->setScale(deviceScale());
    body->setPosition(Vec2{size().width / 2, 0} + homelessPlace * deviceScale());
    body->roam = 0.3f;
    body->home = body->position();
    body->startNewAnimation(DragonSequence::resting);
    body->addShadow();
    addChild(body, homelessZ);
    inventoryNode = body;
}
