#include "game/market/HatchFinishPanel.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/data/DBProductJoint.h"
#include "game/data/ProductData.h"
#include "game/market/CrackingEgg.h"
#include "game/market/Dais.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/DragonPictures.h"
#include "game/ui/ElementFlag.h"
#include "game/ui/OneTimeAnimation.h"
#include "game/ui/SkeletalGoal.h"

namespace {

constexpr int loveFigure = 7555;
constexpr int eggOnly = -1;  // level of a dragon that is shown as an egg, without hatching
constexpr float wobbleSeconds = 0.8f, crackScale = 1.5f;
constexpr float hatchSeconds = 2, eggOnlySeconds = 0.2f, slideSeconds = 0.4f, titleSlide = 30,
                turnSeconds = 20;

constexpr Rect hollow{-260, -310, 520, 620};  // the window's transparent middle
constexpr PicturePlace landscape{{0, 20}, 540}, rays{{0, -40}, 480}, egg{{0, -72}, 160}, banner{{178, -228}};
constexpr Vec2 foot{0, -165}, lovePlace{20, 60}, flagPlace{-200, 150};
constexpr float flagWidth = 44, bannerTurn = -45, daisWidth = 340;
constexpr TextPlace congratulation{{0, 218}, 42, {440, 0}}, newText{{196, -246}, 26, {90, 0}};
constexpr Color4B congratulationInk{255, 230, 110};
constexpr int figureZ = 2, effectZ = 3;
constexpr DragonAge::Scales bodyScales{2, 1.45f, 1.25f};

}  // namespace

int HatchFinishPanel::level() const {
    return DragonPictures::productLevel(product->myProduct);
}

bool HatchFinishPanel::init(const ProductData::Pointer& dragon) {
    product = dragon;
    if (!initWindow(storePath + "bg-hatch-window.png", level() < 1 ? "New Egg Found" : "Dragon Hatched"))
        return false;
    crossMenu->setVisible(false);
    titleLabel->setScale(0);
    titleLabel->run(sequence(scaleTo(0.8f, 1.2f), scaleTo(0.3f, 1)));
    loadScenery();
    if (level() != eggOnly) {
        loadProductEgg();
        loadEveolveAnimation();
    }
    run(sequence(delay(level() == eggOnly ? eggOnlySeconds : hatchSeconds),
                 call([this] { loadProductInfo(); })));
    return true;
}

void HatchFinishPanel::loadScenery() {
    const int element = product->productInfo.element;
    DesignCanvas& land = loadLandBehindFrame(hollow, element, landscape);
    land.picture(storeDailyBonusPath + "daily-bonus-glowback.png", rays)
        ->run(forever(rotateBy(turnSeconds, 360)));
    addDais(land, element, foot, daisWidth);
}

void HatchFinishPanel::loadProductEgg() {
    eggSprite = canvas->picture(DragonPictures::eggImageName(product->productInfo.productid), egg);
    eggSprite->setZ(figureZ);
}

void HatchFinishPanel::loadEveolveAnimation() {
    eggSprite->run(
        forever(sequence(rotateTo(0.12f, 8), rotateTo(0.24f, -8), rotateTo(0.12f, 0), delay(0.15f))));
    run(sequence(delay(wobbleSeconds), call([this] {
                     OneTimeAnimation* effect = createCrackingEgg(product->productInfo.element);
                     if (!effect) return;
                     eggSprite->setVisible(false);
                     effect->setScale(crackScale);
                     hatchEffect = canvas->add(effect, egg.at, effectZ);
                 })));
}

void HatchFinishPanel::loadProductInfo() {
    for (const WeakPtr<Node>& part : {hatchEffect, eggSprite})
        if (part) part->removeFromParent();
    playSound("hatch-finish");
    canvas->add(makeElementFlag(product->productInfo.element, flagWidth), flagPlace);
    loadProduct();
    crossMenu->setVisible(true);
    loadLoveAnimation();
    if (DBMyProduct::totalProductNumber(product->productInfo.productid) <= 1) loadBrandNewLabel();

    titleLabel->stopAllActions();
    titleLabel->setScale(1);
    titleLabel->setText(localized(product->productInfo.name));
    titleLabel->setY(titleLabel->y() - titleSlide * windowScale);
    titleLabel->run(moveBy(slideSeconds, {0, titleSlide * windowScale}));
    canvas->text(localized("Congratulations") + "!!!!", congratulation)->setTextColor(congratulationInk);
}

void HatchFinishPanel::loadProduct() {
    if (level() < 1) return loadProductEgg();
    const int age = DragonPictures::productAgeLevel(level());
    ProductBody* body = ProductBody::create(product->productInfo.productid, age, false);
    if (!body) return;
    body->setScale(-bodyScales.at(age), bodyScales.at(age));
    body->startNewAnimation(DragonSequence::walking);
    body->showCloseUp();
    body->addShadow();
    canvas->add(body, foot, figureZ);
}

void HatchFinishPanel::loadLoveAnimation() {
    SkeletalGoal* hearts = SkeletalGoal::create(loveFigure, 1, false, skeletalAnimationOtherPath);
    if (!hearts) return;
    hearts->setScale(static_cast<float>(DBProductJoint::create(loveFigure, "a").scaleInFights()) / 100);
    hearts->startNewAnimation(0);
    canvas->add(hearts, lovePlace, figureZ - 1);
}

void HatchFinishPanel::loadBrandNewLabel() {
    canvas->picture(imagesStorePath + "new-banner.png", banner);
    canvas->text("New", newText)->setRotation(bannerTurn);
}
