#include "game/park/ProductLand.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GameFiles.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/challenges/Challenge.h"
#include "game/data/BuildingData.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Duration.h"
#include "game/data/Elements.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/Resources.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"
#include "game/goals/Goal.h"
#include "game/market/ProductUpdate.h"
#include "game/park/GameNode.h"
#include "game/park/HomeChoice.h"
#include "game/park/Nursery.h"
#include "game/park/PLOMTiledMap.h"
#include "game/park/Product.h"
#include "game/ui/AlertView.h"
#include "game/ui/Layout.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/Sounds.h"

namespace {

constexpr Rect bodyPixels{0, 200, 512, 312}, frontPixels{0, 0, 512, 200};
constexpr int frontZ = 1000;
constexpr float slotIconSize = 64, overviewZoom = 0.5f;
constexpr const char* slotAction = "productland-slot-";
constexpr float tokenRise = 128, iconOverHead = 34;

// Coins per second earned by one dragon.
int64_t rateOf(const ProductData& dragon) {
    const std::string& base = dragon.productInfo.coin_base;
    const std::string& increment = dragon.productInfo.coin_increment;
    const int atFirstLevel = base == "0" ? 2 : toInt(base);
    const int perLevel = increment == "0" ? 1 : durationSeconds(increment);
    return atFirstLevel + int64_t{perLevel} * (dragon.myProduct.my_level - 1);
}

}  // namespace

bool ProductLand::init(int index) {
    if (!Objects::init()) return false;
    objectIndex = index;
    objectType = Type::habitat;
    tileRect = savedFootprint();
    addSprite();
    finishInit();
    resetProductAtIndex();
    for (const int dragon : dragons) addFigure(dragon);
    arrangeDragons();
    loadCollectCoin();
    return true;
}

ProductLandData& ProductLand::record() const {
    return *IslandRecords::productLands[objectIndex];
}

std::string ProductLand::displayName() const {
    return Elements::nameOfElement(record().productsLandInfo);
}

Footprint ProductLand::savedFootprint() const {
    const auto& [info, row] = std::tie(record().productsLandInfo, record().myProductsLand);
    return {{row.tilex, row.tiley}, info.width, info.height};
}

void ProductLand::saveCell(Cell cell) {
    DBMyProductsLand& row = record().myProductsLand;
    row.tilex = cell.x;
    row.tiley = cell.y;
    row.updateDatabase();
}

void ProductLand::addSprite() {
    const DBProductsLandInfo& info = record().productsLandInfo;
    if (info.element == DBProductsLandInfo::fixedHabitat) return;
    const int kind = info.products_landid;
    const int number = info.element > 0 ? std::max(0, (kind - 1) % Elements::count) + 1 : kind;
    const bool usesSecondPictureSet =
        TagManager::getLandSkyType() != 0 && isFileExists(productLand2Path + "l1.png");
    imageName =
        (usesSecondPictureSet ? productLand2Path : productLandPath) + "l" + std::to_string(number) + ".png";

    const float width = PLOMTiledMap::sharedManager()->cellSize().width * static_cast<float>(tileRect.width);
    const bool isMirrored = record().myProductsLand.my_product_landid % 2 == 0;
    const auto add = [&](const Rect& pixels, int z) {
        Sprite* sprite = Sprite::create(imageName, pixels);
        fitWidth(*sprite, width);
        sprite->setPosition(sizeInParent(*sprite).middle());
        sprite->setFlippedX(isMirrored);
        addPicture(sprite, z);
        return sizeInParent(*sprite);
    };
    setSize(add(bodyPixels, 0));
    add(frontPixels, frontZ);
}

// --- dragons ---

int ProductLand::capacity() const {
    const bool hasOwnCapacity = record().productsLandInfo.element == DBProductsLandInfo::ownCapacity;
    return hasOwnCapacity ? toInt(record().myProductsLand.c2) : record().productsLandInfo.capacity;
}

bool ProductLand::showsDragons() const {
    return record().productsLandInfo.element != DBProductsLandInfo::ownCapacity;
}

size_t ProductLand::positionOf(int dragon) const {
    return std::ranges::find(dragons, dragon) - dragons.begin();
}

bool ProductLand::isProductAddPossible(const DBProductInfo& kind) const {
    const int element = record().productsLandInfo.element;
    const bool takesAll =
        element == DBProductsLandInfo::anyElement || element == DBProductsLandInfo::ownCapacity;
    return record().myProductsLand.land_level >= 1 && std::ssize(dragons) < capacity() &&
           (takesAll || element == kind.element);
}

void ProductLand::resetProductAtIndex() {
    dragons.clear();
    for (const std::string& id : componentsSeparatedByString(record().myProductsLand.my_productid, ",")) {
        const auto dragon = ProductData::getProductData(toInt(id));
        if (dragon) dragons.push_back(ProductData::getObjectAtIndex(*dragon));
    }
}

void ProductLand::allResetProductAtIndex() {
    for (const auto& land : IslandRecords::productLands)
        if (land->node) land->node->resetProductAtIndex();
}

void ProductLand::addFigure(int dragon) {
    WeakPtr<Product>& known = IslandRecords::activeProducts[dragon]->node;
    RefPtr<Product> figure = known.get();
    if (figure) figure->removeFromParentAndCleanup(false);
    if (!showsDragons()) return;
    // A dragon without a home has no figure yet.
    if (!figure) figure = Product::create(dragon);
    known = figure.get();
    addChild(figure.get());
    figure->setVisible(record().productsLandInfo.element != DBProductsLandInfo::fixedHabitat);
}

void ProductLand::addDragon(int dragon) {
    ProductLandData::addProductInProductLand(dragon, objectIndex);
    Trade::change(dragons).push_back(dragon);
    Trade::afterCommit([this, dragon] {
        const Vec2 origin = originOf(dragon);
        addFigure(dragon);
        arrangeDragons();
        if (const auto& figure = IslandRecords::activeProducts[dragon]->node) figure->hopIn(origin);
    });
}

Vec2 ProductLand::originOf(int dragon) const {
    const auto& figure = IslandRecords::activeProducts[dragon]->node;
    const auto& nurseries = IslandRecords::nurseries;
    const Node* origin = figure ? figure->parent() : nullptr;
    if (!origin && !nurseries.empty()) origin = nurseries.front()->node.get();
    return origin ? toNode(origin->worldBox().middle()) : Vec2{};
}

void ProductLand::arrangeDragons() {
    for (const int dragon : dragons)
        if (const auto& figure = IslandRecords::activeProducts[dragon]->node)
            if (figure->parent() == this) figure->setProductzOrder();
}

void ProductLand::removeMovingProduct(int dragon) {
    const auto found = std::ranges::find(dragons, dragon);
    if (found == dragons.end()) return;
    collectLandCoin(false);  // includes the coins that this dragon has earned
    Trade::change(dragons).erase(found);
    std::string ids;
    for (const int other : dragons)
        ids += (ids.empty() ? "" : ",") +
               std::to_string(IslandRecords::activeProducts[other]->myProduct.my_productid);
    Trade::change(record().myProductsLand).my_productid = ids.empty() ? "0" : ids;
    record().myProductsLand.updateDatabase();
    Trade::afterCommit([this] {
        arrangeDragons();
        if (isSelectedObjectSelf()) resetHighLightSelf();  // its buttons still show this dragon
    });
}

void ProductLand::setProductAdd() {
    blink();
    hideIcon(true);  // above the icon, the arrow would seem to point to the habitat behind
    showArrowSprite();
    placeHere = true;
}

void ProductLand::resetProductAdd() {
    stopBlinking();
    removeArrowSprite();
    hideIcon(false);
    placeHere = false;
}

Vec2 ProductLand::placeOfIcon() const {
    Vec2 place = Building::placeOfIcon();
    for (const int dragon : dragons)
        if (const auto& figure = IslandRecords::activeProducts[dragon]->node)
            place.y = std::max(place.y, figure->headHeight() + scaled(iconOverHead));
    return place;
}

bool ProductLand::awaitsSpecialTap(int) {
    return placeHere;
}

bool ProductLand::handleSpecialTap(int) {
    if (!placeHere) return false;
    zoomOut();
    HomeChoice::choose(objectIndex);
    return true;
}

void ProductLand::zoomOut() const {
    GameApplication::sharedApplication()->gameNode->setScaleWithAnimation(
        overviewZoom, deviceScale());  // the device scale also serves as the duration in seconds
}

// --- coins ---

int ProductLand::calculateCollectCoin() const {
    const DBProductsLandInfo& info = record().productsLandInfo;
    if (PlayerState::bucksOnlyPrices || info.element < 0) return 0;
    const int64_t seconds = secondsSince(record().myProductsLand.last_time_coin_collection);
    int64_t coins = 0;
    for (const int dragon : dragons) coins += rateOf(*IslandRecords::activeProducts[dragon]) * seconds;
    return static_cast<int>(std::min<int64_t>(coins, info.coin_capacity));
}

void ProductLand::loadCollectCoin() {
    startStamp(record().myProductsLand, &DBMyProductsLand::last_time_coin_collection);
    const int full = record().productsLandInfo.coin_capacity;
    if (actionKind == noAction && full > 0 && calculateCollectCoin() == full) addAction(coinsReady);
}

void ProductLand::collectLandCoin(bool byIcon) {
    const int coins = calculateCollectCoin();
    if (coins <= 0 && !byIcon) return;
    (void)Trade::grant(ResourceId::coins, coins, {}, [&] {
        Trade::change(record().myProductsLand).last_time_coin_collection = getTime();
        record().myProductsLand.updateDatabase();
        RoyalPassManager::checkGoalComplition(PassGoalType::habitatCoins, coins);
        if (byIcon)
            Challenge::addRewardValueIndex(Challenge::coinsCollected, parent(),
                                           position() + scaled(0, tokenRise));
        Trade::afterCommit([this, coins] { showCollected(coins); });
    });
}

void ProductLand::showCollected(int coins) {
    actionCallBack();
    if (coins <= 0) return;
    showResourceCollection(ResourceId::coins);
    showResourceCut({ResourceId::coins, coins});
    playSound("coin.mp3");
    updateCoinCollection(0);
}

void ProductLand::collect() {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeCoinCollect_HabitateIcon", "0", "0", 1);
    collectLandCoin(true);
    // Players collect from one habitat after another, so the buttons don't open over the next coin, nor when
    // the island would scroll it away. They do open if a goal's arrow has led the player to this habitat.
    const auto isDisturbed = [this](const auto& land) { return land->node && menuDisturbs(*land->node); };
    const bool isGuided = GameApplication::sharedApplication()->arrowTarget == self();
    if (isGuided || std::ranges::none_of(IslandRecords::productLands, isDisturbed))
        loadMenu();
    else
        resetHighLightSelf();
}

void ProductLand::updateCoinCollection(float) {
    if (coinLabel) coinLabel->setText("+" + NumberTexts::getStringFromValue(calculateCollectCoin()));
}

// --- the button bar ---

std::vector<PLOMButtonItem> ProductLand::menuButtons() {
    if (GameApplication::sharedApplication()->gameState != IslandMode::normal) return {};
    const int element = record().productsLandInfo.element;
    const std::string background =
        Elements::isElement(element) ? "btn-bg-" + std::to_string(element) + ".png" : "btn-bg-default.png";
    const std::string blank = imagesButtonPath + "btn-menu-button-blank";
    std::vector<PLOMButtonItem> buttons;
    for (int slot = capacity() - 1; slot >= 0; --slot)
        buttons.push_back({blank, slotAction + std::to_string(slot), background});
    if (!PlayerState::bucksOnlyPrices) buttons.push_back({blank, "collect-coin", background});
    buttons.push_back({imagesButtonPath + "btn-move", "move", background});
    if (PlayerState::bucksOnlyPrices) buttons.push_back({imagesButtonPath + "btn-info", "info", background});
    return buttons;
}

void ProductLand::fillMenu() {
    PLOMMenu* menu = PLOMMenu::sharedManager();
    const int slots = capacity();
    if (!menu || GameApplication::sharedApplication()->gameState != IslandMode::normal) return;
    for (int button = 0; button < slots; ++button) {
        const int slot = slots - 1 - button;
        if (slot >= std::ssize(dragons)) {
            menu->setButtonName(button, "BUY EGG");
            loadPLOMMenuCenterImage(button, imagesButtonPath + "btn-buy-egg.png");
            continue;
        }
        const DBMyProduct& dragon = IslandRecords::activeProducts[dragons[slot]]->myProduct;
        menu->setButtonName(button, dragon.my_name);
        loadPLOMMenuCenterImage(button, productIcon(dragon), slotIconSize);
        loadPLOMMenuUpperText(button, std::to_string(productLevel(dragon)));
    }
    if (PlayerState::bucksOnlyPrices) return;
    coinLabel = loadPLOMMenuCenterImageText(slots, ResourceChip::pictureOf(ResourceId::coins), "+0");
    updateCoinCollection(0);
    schedule(&ProductLand::updateCoinCollection, 1);
}

void ProductLand::resetHighLight() {
    unschedule(&ProductLand::updateCoinCollection);
    Building::resetHighLight();
}

void ProductLand::menuPressed(const std::string& action) {
    if (action == "collect-coin") {
        PLOMFirebaseManager::sendAnalyticsEvent("gaeCoinCollect_HabitateButton", "0", "0", 1);
        collectLandCoin(false);
    } else if (action.starts_with(slotAction)) {
        activeProductCallBack(toInt(action.substr(std::string_view(slotAction).size())));
    }
}

void ProductLand::activeProductCallBack(int slot) {
    resetHighLightSelf();
    if (slot < 0 || slot >= std::ssize(dragons)) {
        // A goal may ask for another element.
        if (!Goal::sharedManager()->guides(GoalType::buyDragon))
            GameApplication::sharedApplication()->marketElement =
                std::max<int>(DBProductsLandInfo::anyElement, record().productsLandInfo.element);
        return loadStorePanel(Panel::dragonMarket);
    }
    removeArrowSprite();
    ProductUpdate::open(IslandRecords::activeProducts[dragons[slot]]);
}

GuidanceStep ProductLand::guidanceStep(const GoalData& goal) const {
    const DBMyProductsLand& row = record().myProductsLand;
    if (goal.type() == GoalType::buyHabitat && goal.keyNumber() == row.product_landid && row.land_level == 0)
        return GuidanceStep::newHabitatMenu;
    return goal.type() == GoalType::raiseDragon ? GuidanceStep::dragonSlot : GuidanceStep::none;
}

bool ProductLand::canMove() {
    if (record().productsLandInfo.element != DBProductsLandInfo::fixedHabitat) return true;
    showAlert("Can't Move", localized("You can't move %@", record().productsLandInfo.name));
    return false;
}
