#include "game/market/EggWindow.h"

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/data/DBFighterInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Resources.h"
#include "game/market/DragonStage.h"
#include "game/market/StatTiles.h"
#include "game/park/Nursery.h"
#include "game/ui/AlertView.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/ElementFlag.h"
#include "game/ui/ModernLook.h"

namespace {

constexpr Rect hollow{-268, -360, 536, 725};  // the window's transparent middle
constexpr PicturePlace landscape{{0, 70}, 560};
constexpr Vec2 stagePlace{0, 14}, flagPlace{-218, 268};
constexpr float flagWidth = 44, starWidth = 38, starGap = 3, starsY = 268;
constexpr float stageScale = 0.94f;

constexpr PicturePlace sheet{{0, -220}}, powerIcon{{-82, -108}};
constexpr TextPlace powerText{{-56, -108}, 30, {280, 0}, HAlign::left};
constexpr Vec2 statsPlace{0, -192}, buyPlace{0, -298};
constexpr float buyScale = 1.3f;
constexpr TextPlace unlockText{{0, -294}, 32, {460, 0}};
constexpr Color4B unlockColor{200, 40, 40};

}  // namespace

bool EggWindow::startPlacingEgg(const DBProductInfo& kind) {
    if (!Nursery::setNurseryAddEgg(kind)) {
        showAlert("Can't buy???", "Your nursery is full.");
        return false;
    }
    playSound("button-tab-buy");
    return true;
}

bool EggWindow::initWithKind(int productId) {
    productInfo = DBProductInfo::getProductInfo(productId);
    const std::string frame =
        pictureForDesign(imagesStorePath + "bg-sub-window-back-large.png", "bg-sub-window-back-large.png");
    if (productInfo.productid == 0 || !initWindow(frame, productInfo.name)) return false;

    const bool isLocked = application->currentUser->level < productInfo.level;
    loadScene(isLocked);
    loadFighterInfo();
    if (isLocked)
        canvas->darkText(localized("Unlock at level %@", productInfo.level), unlockText)
            ->setTextColor(unlockColor);
    else
        buyButton =
            addPriceButton(*canvas, {.name = "buy", .title = "FREE", .at = buyPlace, .scale = buyScale},
                           productInfo.price, [this] { buyProductCallBack(); });
    return true;
}

void EggWindow::loadScene(bool isLocked) {
    DesignCanvas& land = loadLandBehindFrame(hollow, productInfo.element, landscape);
    DragonStage* stage = land.add(DragonStage::create(productInfo, DragonAge::adult), stagePlace);
    stage->setScale(stageScale);
    if (isLocked)
        stage->showSilhouette();
    else
        stage->cheer();
    land.picture(imagesStorePath + "egg-window-sheet.png", sheet);

    canvas->add(makeElementFlag(productInfo.element, flagWidth), flagPlace);
    Node* stars = loadProductStar(productInfo.star, starWidth, starGap);
    canvas->add(stars, {-stars->size().width / 2, starsY});
}

void EggWindow::loadFighterInfo() {
    const DBFighterInfo base = DBFighterInfo::create(productInfo.productid);
    canvas->picture(storeProductUpdatePath + "power-icon.png", powerIcon);
    canvas->darkText(localized("PWR:") + " " + std::to_string(base.power), powerText);
    canvas->add(StatTiles::create({base.health, base.attack, base.defence, base.speed}), statsPlace);
}

void EggWindow::buyProductCallBack() {
    close();
    if (!Resources::sharedManager()->checkResourceAvailable(productInfo.price, false))
        return offerResources();
    if (startPlacingEgg(productInfo)) placingStarted();
}
