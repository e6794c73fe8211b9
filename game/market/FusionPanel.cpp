#include "game/market/FusionPanel.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/LocalizationManager.h"
#include "game/app/NotificationTable.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Elements.h"
#include "game/data/Resources.h"
#include "game/data/RunningFusion.h"
#include "game/data/Trade.h"
#include "game/goals/Goal.h"
#include "game/goals/GoalTargets.h"
#include "game/market/DragonStage.h"
#include "game/market/FusionTutorial.h"
#include "game/market/WaitingView.h"
#include "game/market/WayToIsland.h"
#include "game/ui/AlertView.h"
#include "game/ui/CardList.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/DragonPictures.h"
#include "game/ui/DragonWatch.h"
#include "game/ui/ElementFlag.h"
#include "game/ui/Pulse.h"
#include "game/ui/RewardQueue.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr ConstantText tutorialSeenKey = "fusionTutorial";
constexpr const char* nothingLeftText = "There is no new Dragon to fuse here.";
constexpr int lightFigure = 7557;
constexpr int storeAlert = 1, storeButton = 1;

// The board with the list of targets is at the bottom. On tall screens it gets a third of the additional
// height. `filterDrop` and `listDrop` are distances below the board's upper edge.
constexpr float minPageHeight = 912, minBoardHeight = 322, boardWidth = 592, boardRim = 16, filterDrop = 48,
                listDrop = 84;
constexpr float filterDistance = 74, flagWidth = 46;
constexpr CardList::Grid grid{.rowHeight = 130, .columnDistance = 110, .columns = 5, .enlargesCards = true};
constexpr float cardWidth = 102, cardRise = 10, lampsDrop = 12, lampsScale = 1.6f, emptyListTextSize = 28;

// Relative to the middle of the board's upper edge.
constexpr Vec2 slotRowPlace{-92, 66}, fusePlace{202, 66}, stagePlace{0, 205}, infoPlace{-250, 450};
constexpr float slotRowWidth = 360, slotDistance = 116, slotCardWidth = 96;
// `stageGrowth` is the additional scale for each point of `spare`, the additional height above the board.
constexpr float minStageScale = 0.7f, maxStageScale = 1.15f, stageGrowth = 1.f / 600;
constexpr float arrowX = 245, arrowRise = 110, starWidth = 28, starGap = 2;
constexpr TextPlace targetName{{0, 460}, 32, {400, 0}};
constexpr Size beamSize{400, 310};
constexpr float starsDrop = 50;
constexpr TextPlace slotAmount{{0, 30}, 20};
constexpr Vec2 slotStars{0, -42}, slotDot{-36, 36};

constexpr float waitingDrop = 70, maxWaitingScale = 1.35f, stageRise = 25, lightScale = 1.3f;
constexpr uint8_t lightOpacity = 150;

bool halveFusion() {
    auto fusion = RunningFusion::running();
    if (!fusion) return false;
    fusion->halve();
    fusion->save();
    return true;
}

int secondsLeft() {
    const auto fusion = RunningFusion::running();
    return fusion ? fusion->secondsLeft() : 0;
}

int instantPrice() {
    const auto fusion = RunningFusion::running();
    return fusion ? fusion->getBucksForInstant() : 0;
}

// A beam of light from behind the title bar onto the target's pedestal.
void loadFocus(DesignCanvas& page, float spare) {
    const float rise = spare / 4;
    Sprite* beam =
        page.picture(imagesFusionPath + "bg-fusion-creation-focus.png", {stagePlace + Vec2{0, rise}});
    beam->setAnchor(0.5f, 0);
    beam->setSize({beamSize.width + spare / 2, beamSize.height + spare - rise});
    beam->setBlend(engine::Blend::additive);
}

void loadFusionTutorialInfo() {
    showOnHud(FusionTutorial::create(0), PanelZ::reveal);
}

}  // namespace

bool FusionPanel::init() {
    if (!initWithTouch()) return false;
    Goal::sharedManager()->removeGoalAssistence(false);
    loadBackground(imagesFusionPath + "bg-fusion-creation.png");
    loadTopBar();
    loadCrossButton();
    loadBarTitle("Fusion Creation");
    if (const auto fusion = RunningFusion::running())
        loadInstantInfo(fusion->target);
    else
        loadSelection();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeFusionPanel_Open");
    PLOMFirebaseManager::setCurrentScreen("Fusion", "FusionPanel");
    lockOrShowTutorial();
    return true;
}

void FusionPanel::onClose() {
    dropPicturesSoon();
}

void FusionPanel::lockOrShowTutorial() {
    if (const int level = TagManager::getFusionUnlockLevel(); application->currentUser->level < level) {
        addChild(FusionBlackLayer::create(level), PanelZ::reveal);
        crossMenu->setZ(PanelZ::reveal + 1);
    } else if (TagManager::getFusionInfoShowType() > 0 && Settings::getInt(tutorialSeenKey) == 0) {
        Settings::setInt(tutorialSeenKey, 1);
        loadFusionTutorialInfo();
    }
}

// --- choosing a target ---

void FusionPanel::loadSelection() {
    const float unit = std::min(scaled(CardList::growth()), panelSize.height / minPageHeight);
    const float extra = std::max(0.f, panelSize.height / unit - minPageHeight);
    const float boardHeight = minBoardHeight + extra / 3;
    spare = extra - extra / 3;
    page = &DesignCanvas::addTo(*this, {middle().x, unit * boardHeight});
    page->setScale(unit);
    loadFocus(*page, spare);
    targetView = &DesignCanvas::within(*page, {});
    page->picture(imagesFusionPath + "fusion-creation-slot-bg.png", {slotRowPlace});
    slotRow = &DesignCanvas::within(*page, slotRowPlace);
    loadTableView(boardHeight);
    loadElementButtons(-filterDrop);
    loadArrows();
    ImageItem* fuseButton = page->button({.name = "fuse",
                                          .picture = buttonPath + "btn-rect-cir-green-nor.png",
                                          .title = "Fuse",
                                          .titleSize = 32,
                                          .at = fusePlace},
                                         [this] { fusionBtnCallBack(); });
    if (TagManager::getFusionInfoShowType() > 0)
        page->button({.name = "info",
                      .picture = storeProductUpdatePath + "btn-info.png",
                      .at = infoPlace + Vec2{0, spare}},
                     loadFusionTutorialInfo);
    reloadProductData(0);
    if (slotInfos.empty()) addShader(static_cast<Sprite*>(fuseButton->normalPicture()));
    DragonWatch::addTo(*this, [this] { dragonsChanged(); });
}

void FusionPanel::loadArrows() {
    const auto addArrow = [this](const char* name, int direction) {
        ImageItem* arrow = page->button(
            {.name = name,
             .picture = storeProductUpdatePath + "next_arrow.png",
             .at = {static_cast<float>(direction) * arrowX, stagePlace.y + arrowRise + spare / 3}},
            [this, direction] {
                playSound("click.mp3");
                showTarget(currentIndex + direction);
            });
        arrow->setScale(static_cast<float>(direction), 1);
        return arrow;
    };
    prevButton = addArrow("previous", -1);
    nextButton = addArrow("next", 1);
}

void FusionPanel::loadTableView(float boardHeight) {
    Sprite* board = page->picture(imagesFusionPath + "fusion-all-cards-panel.png", {{0, -boardHeight / 2}});
    board->setScale(boardWidth / board->size().width, boardHeight / board->size().height);
    const float unit = page->scale();
    const Size view = Size{boardWidth - 2 * boardRim, boardHeight - listDrop - boardRim} * unit;
    tableView = add(CardList::create(view, grid, [this](int position) { return makeCard(position); }),
                    {middle().x - view.width / 2, unit * boardRim}, 2);
    nothingLeft = page->text(nothingLeftText,
                             {{0, -(listDrop + boardHeight) / 2}, emptyListTextSize, {boardWidth - 80, 90}});
}

void FusionPanel::showTargets() {
    tableView->showCards(static_cast<int>(targetList.size()));
    nothingLeft->setVisible(targetList.empty());
}

void FusionPanel::loadElementButtons(float y) {
    const int last = Elements::numberofElement();
    const Size view{boardWidth - 2 * boardRim, filterDistance};
    ScrollView* filter = page->add(ScrollView::create(view), Vec2{0, y} - view.middle());
    filter->setName("elements");
    filter->setDirection(ScrollView::Direction::horizontal);
    filter->setContainerSize({filterDistance * static_cast<float>(last + 1), view.height});
    DesignCanvas& row = DesignCanvas::within(*filter->container(), {filterDistance / 2, view.height / 2});
    for (int element = 0; element <= last; ++element) {
        const Vec2 place{filterDistance * static_cast<float>(element), 0};
        ScrollableButton* button =
            row.listButton({.name = "element-" + std::to_string(element),
                            .picture = imagesFusionPath + "fusion-creation-flag-box.png",
                            .at = place},
                           [this, element, place] {
                               elementMark->setPosition(place);
                               reloadProductData(element);
                           });
        button->add(makeElementFlag(element, flagWidth), {}, 1);
        if (element != 0) continue;
        elementMark = row.picture(imagesFusionPath + "fusion-creation-flag-chosen.png", {place});
        elementMark->setZ(1);
    }
}

Node* FusionPanel::makeCard(int position) {
    const FusionRecipe::Target& target = targetList[position];
    Node* card = loadProductInfo(target.kind, true);
    card->setName("target-" + std::to_string(target.kind.productid));
    card->setAnchor(0.5f, 0.5f - cardRise / card->size().height);
    fitWidth(*card, scaled(cardWidth));
    constexpr int maxLamps = 6;
    card->add(Sprite::create(imagesFusionPath + "fusion-creation-slot-available-" +
                             std::to_string(std::min(target.satisfied, maxLamps)) + ".png"),
              {card->middle().x, -lampsDrop})
        ->setScale(lampsScale);
    for (const char* mark : {"selShadeSpr", "selMarkSpr"})
        card->childByName(mark)->setVisible(target.kind.productid == currentTarget.productid);
    card->child<ScrollableButton>("btnProductInfo")->setCallback([this, position](Ref*) {
        playSound("click.mp3");
        showTarget(position);
    });
    return card;
}

// If the element has no targets, the previous target stays selected.
void FusionPanel::reloadProductData(int element) {
    currentElement = element;
    targetList = FusionRecipe::targets(element);
    currentIndex = -1;
    prevButton->setVisible(false);
    nextButton->setVisible(false);
    showTargets();
    tableView->scrollToStart();
    showTarget(0);
}

// Keeps the selected target, unless the player owns it now.
void FusionPanel::dragonsChanged() {
    targetList = FusionRecipe::targets(currentElement);
    slotInfos = FusionRecipe::filled(currentTarget);
    loadSlots();
    showTargets();
    const auto shown = std::ranges::find_if(targetList, [this](const FusionRecipe::Target& target) {
        return target.kind.productid == currentTarget.productid;
    });
    showTarget(shown == targetList.end() ? 0 : static_cast<int>(shown - targetList.begin()));
}

void FusionPanel::showTarget(int position) {
    if (position < 0 || position >= std::ssize(targetList)) return;
    currentIndex = position;
    prevButton->setVisible(position > 0);
    nextButton->setVisible(position + 1 < std::ssize(targetList));
    if (targetList[position].kind.productid == currentTarget.productid) return;
    currentTarget = targetList[position].kind;
    slotInfos = FusionRecipe::filled(currentTarget);
    loadSelectedFusionProduct();
    loadSlots();
    tableView->reload();
}

void FusionPanel::loadSelectedFusionProduct() {
    loadLandscape(currentTarget.element);
    targetView->removeAllChildren();
    DragonStage* stage = targetView->add(DragonStage::create(currentTarget, DragonAge::legendary),
                                         stagePlace + Vec2{0, spare / 4});
    stage->setScale(std::min(maxStageScale, minStageScale + spare * stageGrowth));
    stage->showSilhouette();
    DesignCanvas& heading = DesignCanvas::within(*targetView, {0, spare});
    heading.text(currentTarget.name, targetName);
    Node* stars = loadProductStar(currentTarget.star, starWidth, starGap);
    heading.add(stars, {-stars->size().width / 2, targetName.at.y - starsDrop});
}

// --- the required dragons ---

void FusionPanel::loadSlots() {
    slotRow->removeAllChildren();
    const auto count = static_cast<float>(slotInfos.size());
    slotRow->setScale(std::min(1.f, slotRowWidth / std::max(1.f, count * slotDistance)));
    for (int index = 0; index < std::ssize(slotInfos); ++index)
        loadSlot(
            DesignCanvas::within(*slotRow, {slotDistance * (static_cast<float>(index) - (count - 1) / 2), 0}),
            index);
}

void FusionPanel::loadSlot(DesignCanvas& place, int index) {
    const FusionCreationInfo& slot = slotInfos[index];
    const auto tapped = [this, index] { slotCallBack(index); };
    place.listButton({.name = "FusionSlot-button-" + std::to_string(index),
                      .picture = imagesFusionPath + "fusion-creation-slot-empty.png"},
                     tapped);
    if (slot.chosen.empty() && slot.productId == 0) {
        Node* stars = loadProductStar(slot.stars, starWidth / 2, starGap);
        place.add(stars, slotStars - Vec2{stars->size().width / 2, 0});
        place.add(makeElementFlag(slot.element, starWidth), {});
        place.text("0/" + std::to_string(slot.count), slotAmount)
            ->setName("FusionSlot-amount-" + std::to_string(index));
        return;
    }
    Node* card = slot.chosen.empty() ? loadProductInfo(DBProductInfo::create(slot.productId), true)
                                     : loadProductInfo(*slot.chosen.front(), true);
    card->setName("FusionSlot-ProductInfo-" + std::to_string(index));
    card->setAnchor(0.5f, 0.5f);
    fitWidth(*card, slotCardWidth);
    card->childByName("selShadeSpr")->setVisible(slot.chosen.empty());
    card->child<ScrollableButton>("btnProductInfo")->setCallback([tapped](Ref*) { tapped(); });
    place.add(card, {});
    if (!slot.chosen.empty())
        place.picture(imagesFusionPath + "fusion-creation-slot-available-dot.png", {slotDot});
}

ProductData::List FusionPanel::getCreationData(int slot) const {
    return slot >= 0 && slot < std::ssize(slotInfos) ? slotInfos[slot].chosen : ProductData::List{};
}

void FusionPanel::updateCreationData(ProductData::List dragons, int slot) {
    if (slot < 0 || slot >= std::ssize(slotInfos)) return;
    slotInfos[slot].chosen = std::move(dragons);
    loadSlots();
}

void FusionPanel::slotCallBack(int index) {
    const FusionCreationInfo& slot = slotInfos[index];
    if (slot.isFull() || slot.productId == 0) return;
    if (!GoalTargets::isInNursery(slot.productId)) return ProductPurchase::loadPanel(slot.productId, this);
    showAlert("Fusion", localized("Your %@ is in the nursery. Hatch and place your Dragon first.",
                                  DBProductInfo::create(slot.productId).name));
}

void FusionPanel::productPurchaseDelegateCallBack() {
    close();
    clearWayToIsland();
}

void FusionPanel::alertViewCallBack(int tag, int button) {
    if (tag == storeAlert && button == storeButton) loadStorePanel(Panel::gemStore);
}

void FusionPanel::fusionBtnCallBack() {
    if (slotInfos.empty()) {
        showAlert("Fusion", nothingLeftText);
        return;
    }
    const std::string kind = std::to_string(currentTarget.productid);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeFusionPanel_FusionTap", kind, kind);
    if (!std::ranges::all_of(slotInfos, &FusionCreationInfo::isFull)) {
        showAlert("Fusion", "Fusion not ready. Please collect the required Dragon first.");
        return;
    }
    if (!Trade::write([&] { RunningFusion{currentTarget.productid, getTime()}.save(); })) return;
    close();
    loadStorePanel(Panel::fusion);
}

// --- the running fusion ---

void FusionPanel::loadInstantInfo(int target) {
    playSound("fusion-creation.mp3");
    const DBProductInfo kind = DBProductInfo::create(target);
    loadLandscape(kind.element);
    DesignCanvas& scene = DesignCanvas::addTo(*this, middle() - scaled(0, waitingDrop));
    scene.setScale(scaled(std::clamp(panelSize.height / scaled(minPageHeight), 1.f, maxWaitingScale)));
    scene.setName("fusion-instantNode");
    scene.add(DragonStage::create(kind, DragonAge::legendary), {0, stageRise})->showSilhouette();
    if (ProductBody* light = ProductBody::create(lightFigure, 1, true, skeletalAnimationOtherPath)) {
        scene.add(light, {})->setScale(lightScale);
        light->setOpacity(lightOpacity);
        light->addBlendMode();
        light->startNewAnimation(0);
    }
    scene.add(WaitingView::create({.running = "Fusion Progressing",
                                   .over = "Fusion Completed",
                                   .notification = NotificationId::fusion,
                                   .videoSource = "FusionPanel",
                                   .videoTimeKey = "lastTimeFusionAdShow",
                                   .secondsLeft = secondsLeft,
                                   .instantPrice = instantPrice,
                                   .halve = halveFusion,
                                   .claim = [this, target](int gems) { giveRewardProduct(target, gems); }}),
              {});
}

void FusionPanel::giveRewardProduct(int productId, int gems) {
    const std::string kind = std::to_string(productId);
    const bool isGranted =
        RunningFusion::running() && Trade::pay(ResourceId::bucks, gems, {}, [&] {
            RunningFusion::clear();
            Settings::setText(fusedKindsKey, Settings::getText(fusedKindsKey) + kind + ",");
            return RewardQueue::give(
                {.dragons = {productId}, .packPicture = DragonPictures::eggImageName(productId)});
        });
    if (!isGranted) return;
    LocalNotificationManager::cancelLocalNotification(NotificationId::fusion);
    playSound("instant-gems.mp3");
    close();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeFusionPanel_FusionDomplete", kind, kind);
}
