#include "game/park/BreedLab.h"

#include "game/Panels.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameFiles.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/NotificationTable.h"
#include "game/app/TagManager.h"
#include "game/data/Breeding.h"
#include "game/data/ProductData.h"
#include "game/data/Trade.h"
#include "game/goals/GoalData.h"
#include "game/park/Product.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/Layout.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Sounds.h"

namespace {

constexpr Vec2 parentPlace{105, 45};  // relative to the middle of the lower edge; the left parent is mirrored
constexpr float parentScale = 0.75f, parentRoamCells = 0.3f;
constexpr float videoPauseSeconds = 120.6f;

}  // namespace

bool BreedLab::init(int index) {
    if (!Objects::init()) return false;
    updateUserInfo("P8BreedLab");
    objectIndex = index;
    objectType = breedLab;
    const bool usesSecondPictureSet =
        TagManager::getLandSkyType() != 0 && isFileExists(decorBreedLab2Path + pictureName());
    addSprite(usesSecondPictureSet ? decorBreedLab2Path : decorBreedLabPath);
    parentBodies = add(Node::create(), {size().width / 2, 0}, 1);
    finishInit();
    loadCrossBreedProduct();
    schedule("egg", [this](float) { showWaitingEgg(); }, 1);
    return true;
}

void BreedLab::loadCrossBreedProduct() {
    parentBodies->removeAllChildren();
    const auto breeding = Breeding::running();
    if (!breeding) return removeBreedLabViewAdIcon();
    const auto left = ProductData::getProductData(breeding->leftParent),
               right = ProductData::getProductData(breeding->rightParent);
    if (!left || !right) return;
    for (const auto& [dragon, side] : {std::pair{left, -1.f}, {right, 1.f}}) {
        ProductBody* body =
            ProductBody::create(dragon->myProduct.productid, productAgeLevel(dragon->myProduct), true);
        if (!body) continue;
        body->setName("breeding-parent");
        body->playsAtRandom = true;
        body->roam = parentRoamCells;
        body->home = scaled(side * parentPlace.x, parentPlace.y);
        body->setScale(scaled(side * parentScale), scaled(parentScale));
        body->startNewAnimation(DragonSequence::resting);
        body->addShadow();
        parentBodies->add(body, body->home);
    }
}

void BreedLab::showBreeding() {
    for (const auto& each : IslandRecords::activeProducts)
        if (each->node) each->node->hideWhileBreeding();
    for (const auto& lab : IslandRecords::breedLabs)
        if (lab->node) lab->node->loadCrossBreedProduct();
}

void BreedLab::finishCrossBreed() {
    Breeding::clear();
    Trade::afterCommit([] {
        LocalNotificationManager::cancelLocalNotification(NotificationId::breeding);
        showBreeding();
    });
}

// --- the button bar ---

std::vector<PLOMButtonItem> BreedLab::menuButtons() {
    return {{imagesButtonPath + "btn-breed-cross", "breed-cross"}, {imagesButtonPath + "btn-move", "move"}};
}

void BreedLab::menuPressed(const std::string& action) {
    if (action != "breed-cross") return;
    playSound("menu-ok-tap.mp3");
    loadStorePanel(Panel::crossBreed);
}

GuidanceStep BreedLab::guidanceStep(const GoalData& goal) const {
    const bool isBreeding = goal.type() == GoalType::breed || goal.type() == GoalType::breedPair;
    return isBreeding ? GuidanceStep::breedLabMenu : GuidanceStep::none;
}

// --- the buttons over the roof ---

void BreedLab::showWaitingEgg() {
    const auto breeding = Breeding::running();
    const bool isWaiting = breeding && breeding->secondsLeft() == 0;
    if (isWaiting) removeBreedLabViewAdIcon();
    showReady(isWaiting, Panel::crossBreed);
}

bool BreedLab::isAdViewAvialble() {
    return Breeding::running() && RewardedVideo::isReady();
}

void BreedLab::showBreedLabViewAdIcon() {
    if (showsReady() || !isAdViewAvialble()) return offerVideoLater();
    if (!videoIconButton)
        videoIconButton = addRoofButton("breed-video", "action-video-add.png", Panel::crossBreed);
}

void BreedLab::removeBreedLabViewAdIcon() {
    if (videoIconButton) offerVideoLater();
}

void BreedLab::offerVideoLater() {
    if (const auto button = std::exchange(videoIconButton, nullptr)) button->removeFromParent();
    if (Breeding::running())
        scheduleOnce("video", [this](float) { showBreedLabViewAdIcon(); }, videoPauseSeconds);
}
