#include "game/market/ProductUpdate.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Stage.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/app/TagManager.h"
#include "game/battle/IdleReward.h"
#include "game/challenges/Challenge.h"
#include "game/data/Breeding.h"
#include "game/data/BuildingData.h"
#include "game/data/DBFarmInfo.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/data/WithinReach.h"
#include "game/goals/Goal.h"
#include "game/market/DragonCare.h"
#include "game/market/DragonInfoCard.h"
#include "game/market/DragonStage.h"
#include "game/market/ObjectPrice.h"
#include "game/market/ProductEvolve.h"
#include "game/market/WayToIsland.h"
#include "game/park/GameNode.h"
#include "game/park/HomeChoice.h"
#include "game/park/Nursery.h"
#include "game/park/Product.h"
#include "game/park/ProductLand.h"
#include "game/store/PackOffer.h"
#include "game/ui/AlertView.h"
#include "game/ui/ElementFlag.h"
#include "game/ui/FeedbackHelper.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/NamePlate.h"
#include "game/ui/PointingHand.h"
#include "game/ui/Pulse.h"
#include "game/ui/Wallet.h"

namespace {

// The page is scaled to fit. On tall screens its parts are spread out and the dragon is larger.
constexpr Size minPage{640, 960};
// A y position or scale that grows with the page's additional height.
struct Stretched {
    float minimum, perPoint;
    float at(float spare) const { return minimum + perPoint * spare; }
};
constexpr Stretched cardY{DragonInfoCard::height / 2 - 10, 0.1f}, sideButtonsY{490, 0.12f}, footY{516, 0.3f},
    arrowY{640, 0.42f}, nameY{824, 0.86f}, stageScale{0.94f, 0.0009f};

// Relative to the centre of the plaque.
constexpr TextPlace nameText{{0, 15}, 34, {300, 0}}, maxLevelText{{0, -15}, 19, {300, 0}};
constexpr PicturePlace plaque{{}, 540};
constexpr Vec2 flagPlace{-174, 3};
constexpr float flagWidth = 42, starWidth = 38, starGap = 0, starDrop = 60;
constexpr Color4B maxLevelInk{255, 235, 150};

constexpr float arrowX = 272, sideButtonX = 262, placeButtonScale = 0.8f;
constexpr Vec2 placeButtonPlace{0, -58};  // relative to the dragon's feet
constexpr Rect petArea{-130, 0, 260, 240};
constexpr float walletScale = 0.95f, walletInset = 4, firstWalletDrop = 36, walletDistance = 34;
constexpr float cardDrop = 240, dropSeconds = 0.3f;
constexpr float evolutionSeconds = 1.6f;  // until the crystals are gone
constexpr float buttonArrowOverlap = 8;   // more would cover the button's text
constexpr Vec2 closeArrowTip{40, -78}, handOffset{20, 0};

constexpr int byLevel = 1, successHaptic = 2;
constexpr int cardZ = 3, walletZ = 2, arrowZ = 5, popUpZ = 10;

// Passed from panel to panel while browsing, because raising a dragon changes the sorting.
ProductData::List browsingOrder;

bool isTutorialStep() {
    return Settings::getInt(dragonStepKey) == 1 && Settings::getInt(tutorialStepKey) == 4;
}

int ageOf(const ProductData& dragon) {
    return DragonPictures::productAgeLevel(dragon.myProduct);
}

}  // namespace

void ProductUpdate::open(const ProductData::Pointer& dragon) {
    showOnHud(create(dragon));
}

bool ProductUpdate::init(const ProductData::Pointer& dragon) {
    if (!std::ranges::count(IslandRecords::activeProducts, dragon)) return false;
    product = dragon;
    // Another dragon's panel may be open, for example when a pack bought there contained this one. It stays
    // open below, and this panel gets no arrows to other dragons. There must never be two panels of one
    // dragon, because the second could act on it after its sale.
    ProductUpdate* earlier = findOpen<ProductUpdate>();
    if (earlier && earlier->product == product) {
        earlier->close();
        earlier = nullptr;
    }
    if (!initWithTouch()) return false;
    shownAge = ageOf(*product);
    if (const auto habitat = ProductLandData::getProductLandData(*product); habitat && habitat->node) {
        habitatIndex = habitat->node->objectIndex;
        if (!application->selectedObject) habitat->node->setObjectSelected();
    }
    playSound("product-update-open");

    loadScenery();
    loadProductOtherInfo();
    loadScoreBar();
    loadProductInfo();
    loadPlaceSellButton();
    // In the tutorial the panel can be closed only after the dragon has been raised.
    if (!isTutorialStep() || !infoCard->nextButton()) loadCrossButton();
    if (!isTutorialStep() && !earlier) loadNeighbours();
    startGuidance();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeProductUpdate");
    PLOMFirebaseManager::setCurrentScreen("FeedPanel", "ProductUpdate");
    return true;
}

void ProductUpdate::onClose() {
    dropPicturesSoon();
}

// --- display ---

void ProductUpdate::loadScenery() {
    loadLandscape(product->productInfo.element);
    page = &DesignCanvas::addTo(*this, {middle().x, 0});
    page->setScale(std::min(panelSize.width / minPage.width, panelSize.height / minPage.height));
    spare = panelSize.height / page->scale() - minPage.height;
    stage = page->add(DragonStage::create(product->productInfo, shownAge), {0, footY.at(spare)});
    stage->setScale(stageScale.at(spare));

    loadTopBar(storePath + "bg-store-panel-large-top2.png");
    loadBarTitle("Level Up");
}

void ProductUpdate::loadProductOtherInfo() {
    const DBProductInfo& kind = product->productInfo;
    DesignCanvas& heading = DesignCanvas::within(*page, {0, nameY.at(spare)}, 1);
    heading.picture(storeProductUpdatePath + "name-back-" + std::to_string(kind.element) + ".png", plaque);
    heading.text(kind.name, nameText);
    heading.text(localized("Max Level %@", DragonCare::maxLevel(*product)), maxLevelText)
        ->setTextColor(maxLevelInk);
    heading.add(makeElementFlag(kind.element, flagWidth), flagPlace);
    heading.add(makeElementFlag(kind.element, flagWidth), {-flagPlace.x, flagPlace.y});
    Node* stars = loadProductStar(kind.star, starWidth, starGap);
    heading.add(stars, {-stars->size().width / 2, -starDrop});
}

void ProductUpdate::loadNeighbours() {
    ProductData::List sortedProducts = std::exchange(browsingOrder, {});
    if (sortedProducts.empty()) sortedProducts = ProductData::sortAllProductData(byLevel);
    const auto position = std::ranges::find(sortedProducts, product) - sortedProducts.begin();
    for (const int direction : {-1, 1}) {
        if (position + direction < 0 || position + direction >= std::ssize(sortedProducts)) continue;
        const Vec2 place{static_cast<float>(direction) * arrowX, arrowY.at(spare)};
        ImageItem* arrow = page->button({.name = direction > 0 ? "next" : "previous",
                                         .picture = storeProductUpdatePath + "next_arrow.png",
                                         .at = place},
                                        [this, sortedProducts, next = position + direction] {
                                            browsingOrder = sortedProducts;
                                            close();
                                            open(sortedProducts[next]);
                                        });
        arrow->setScale(static_cast<float>(direction), 1);
    }
}

void ProductUpdate::loadScoreBar() {
    float drop = firstWalletDrop;
    for (const int resource : {ResourceId::coins, ResourceId::foods}) {
        if (resource == ResourceId::coins && PlayerState::bucksOnlyPrices) continue;
        Wallet* held = Wallet::create(resource);
        held->setScale(scaled(walletScale));
        add(held,
            {panelSize.width - sizeInParent(*held).width - scaled(walletInset),
             panelSize.height - scaled(drop)},
            walletZ);
        drop += walletDistance;
    }
}

void ProductUpdate::loadProductInfo() {
    const auto evolveCallBack = [this] {
        if (ProductEvolve* popUp = ProductEvolve::create(product)) addChild(popUp, popUpZ);
    };
    infoCard = page->add(DragonInfoCard::create(product, {[this] { updateCallBack(); }, evolveCallBack}),
                         {0, cardY.at(spare) + cardDrop}, cardZ);
    infoCard->run(
        sequence(moveBy(dropSeconds, {0, -cardDrop}), jumpBy(0.3f, {}, 20, 1), jumpBy(0.2f, {}, 10, 1)));
    if (ImageItem* button = infoCard->nextButton(); button && isTutorialStep())
        addPointingHand(*button, Vec2{button->size().width, button->middle().y} + handOffset);
}

void ProductUpdate::loadPlaceSellButton() {
    const auto addRound = [this](const std::string& name, const char* caption, float x,
                                 std::function<void()> pressed) {
        addNamePlate(*page->button({.name = name,
                                    .picture = imagesButtonPath + "feed-panel-" + name + ".png",
                                    .at = {x, sideButtonsY.at(spare)}},
                                   std::move(pressed)),
                     caption, panelPlate);
    };
    addRound("sell", "SELL", sideButtonX, [this] { sellButtonCallback(); });
    if (habitatIndex >= 0) return addRound("move", "MOVE", -sideButtonX, [this] { findHome(); });
    ImageItem* place = page->button({.name = "place",
                                     .picture = storeProductUpdatePath + "btn-update3.png",
                                     .title = "Place In Habitat",
                                     .titleSize = 32,
                                     .at = stage->position() + placeButtonPlace},
                                    [this] { findHome(); });
    place->setScale(placeButtonScale);
    pulse(*place);
}

// A tap on the dragon pets it.
void ProductUpdate::onTouchEnded(Touch* touch, Event*) {
    if (petArea.contains(stage->toNode(touch->location()))) stage->cheer();
}

// --- levels and evolution ---

void ProductUpdate::updateCallBack() {
    if (DragonCare::nextStep(*product) != DragonCare::Step::levelUp) return;
    const DragonCare::LevelPrice price = infoCard->shownPrice();
    if (!Resources::sharedManager()->checkResourceAvailable(price.list(), false)) return refuseLevelUp();
    const Vec2 buttonPlace = toNode(infoCard->nextButton()->worldBox().middle());
    const bool isRaised = Trade::write([&] {
        if (!DragonCare::levelUp(*product, price)) return false;
        Challenge::addRewardValueIndex(Challenge::dragonLevel, this, buttonPlace);
        return true;
    });
    if (!isRaised) return;
    stage->showLevelUp(ageOf(*product));
    showGrowth();
}

// First shows the new body, then the increased values.
void ProductUpdate::showEvolution() {
    stage->showEvolution(ageOf(*product));
    showGrowth(ageOf(*product) == shownAge ? 0 : evolutionSeconds);
}

void ProductUpdate::showGrowth(float wait) {
    infoCard->showUpdateCountAnim(wait);
    if (std::exchange(shownAge, ageOf(*product)) != ageOf(*product) && product->node) {
        product->node->addAllAnimation();
        product->node->setProductzOrder();
    }
    if (!crossButton) loadCrossButton();
    continueGuidance();
    playSound("product-update");
    if (TagManager::getHapticHelperEnable()) FeedbackHelper::giveHapticFeedback(successHaptic);
}

void ProductUpdate::refuseLevelUp() {
    const auto claim = [this] {
        leaveForIsland();
        if (Goal* goals = Goal::sharedManager(); goals->guidedCandidates.empty())
            goals->guideTo(GoalType::claimIdleReward, "0");
        loadStorePanel(Panel::battleHub);
    };
    const DBFarmInfo farm = DBFarmInfo::getAllFarmInfo(DBFarmInfo::farm).front();
    const auto growFood = [this, farm] {
        leaveForIsland();
        Goal::sharedManager()->guideTo(GoalType::harvestFood, std::to_string(farm.farm_id));
    };
    const auto buy = [] { openPackOffer("ProductUpdate", PackSection::packs); };
    // Doesn't use checkResourceAvailable, because that would report the shortage a second time.
    const auto has = [](int resource, int amount) {
        return Resources::sharedManager()->amountOfResource(resource) >= amount;
    };
    const auto [food, coins] = infoCard->shownPrice();
    const bool canFarm = !IslandRecords::farms.empty() || isWithinReach(farm.level, priceOf(farm));
    // The idle reward is suggested if it contains food, or if the player lacks coins too, because farms and
    // crops cost coins.
    const bool growsFood = canFarm && has(ResourceId::coins, coins) && !has(ResourceId::foods, food) &&
                           IdleReward::caluculateRewardData().foods == 0;
    std::vector<AlertButton> buttons{growsFood ? AlertButton{"GROW FOOD", growFood}
                                               : AlertButton{"CLAIM", claim}};
    if (TagManager::isStoreOpen()) buttons.push_back({"BUY", buy});
    showAlert("Can't Level Up!", "You do not have enough resources to level up this Dragon.", buttons, this);
}

// --- guidance ---

bool ProductUpdate::isGuidedHere() const {
    const Goal* goals = Goal::sharedManager();
    return goals->guides(GoalType::raiseDragon) &&
           goals->guidedGoal->keyNumber() == product->productInfo.productid;
}

void ProductUpdate::startGuidance() {
    Goal* goals = Goal::sharedManager();
    if (isGuidedHere()) {
        arrowState = ArrowState::atButton;
        goals->guidanceStep = GuidanceStep::raiseButton;
        showArrowSprite();
    } else if (goals->guidedGoal && !goals->guides(GoalType::raiseDragon)) {
        goals->restartGuidance();
    }
}

void ProductUpdate::continueGuidance() {
    Goal* goals = Goal::sharedManager();
    if (isGuidedHere() && goals->guidedGoal->keyNumber(1) > product->myProduct.my_level) {
        goals->guidanceStep = GuidanceStep::raiseButton;
    } else if (arrowState == ArrowState::atButton) {
        arrowState = ArrowState::atClose;
        goals->showWayAgain();  // the goal's next dragon may live in another habitat
    }
    showArrowSprite();
}

void ProductUpdate::showArrowSprite() {
    if (arrowSprite) arrowSprite->removeFromParent();
    ImageItem* button = infoCard->nextButton();
    if (button && arrowState == ArrowState::atButton) {
        if (!DragonCare::canGuideToNextStep(*product)) return;
        const Vec2 tip{buttonArrowOverlap, button->middle().y};
        arrowSprite = addGuideArrow(*button, tip, Pointing::right, 1, arrowZ);
    } else if (arrowState == ArrowState::atClose && crossButton) {
        arrowSprite = add(Node::create(), Vec2{0, panelSize.height} + closeArrowTip * deviceScale(), arrowZ);
        arrowSprite->setRotation(180);
        addGuideArrow(*arrowSprite, {}, Pointing::down, deviceScale(), 0, crossButton.get());
    }
}

// --- habitat and sale ---

void ProductUpdate::leaveForIsland() {
    close();
    clearWayToIsland();
    GameNode::cancelPlacing();
}

// Lets the player choose a habitat for a dragon that has none or moves.
void ProductUpdate::findHome() {
    if (!HomeChoice::isPossible(product->productInfo, habitatIndex))
        return HomeChoice::askForHabitat(product->productInfo,
                                         whileAlive(this, [this] { leaveForIsland(); }));
    leaveForIsland();
    if (IslandRecords::nurseries.empty() || !IslandRecords::nurseries.front()->node) return;
    Nursery& nursery = *IslandRecords::nurseries.front()->node;
    if (habitatIndex < 0) return nursery.inventoryCallBackForIndex(nursery.getInventoryIndex(*product));
    Nursery::setProductMove(product, habitatIndex);
}

void ProductUpdate::sellButtonCallback() {
    const DragonCare::Refund refund = DragonCare::refund(*product);
    std::string question =
        refund.gems > 0 ? localized("Do you really want to sell this Dragon for %@ food and %@ gems?",
                                    refund.food, refund.gems)
                        : localized("Do you really want to sell this Dragon for %@ food?", refund.food);
    if (Breeding::isParent(*product)) question += "\n" + localized("It is breeding: the egg will be lost.");
    showAlert("Sell It!", question, {{"YES", [this] { sell(); }}, {"NO"}}, this);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeProduct_SellTap");
}

void ProductUpdate::sell() {
    const DragonCare::Refund refund = DragonCare::refund(*product);
    if (!DragonCare::sell(*product)) return;
    leaveForIsland();
    if (habitatIndex >= 0) {
        ProductLand& habitat = *IslandRecords::productLands[habitatIndex]->node;
        habitat.showResourceCut(refund.list());
        habitat.showResourceCollection(ResourceId::foods);
        if (refund.gems > 0) habitat.showResourceCollection(ResourceId::bucks);
    }
    PLOMFirebaseManager::sendAnalyticsEvent("gaeProduct_SellTap_Complete");
}
