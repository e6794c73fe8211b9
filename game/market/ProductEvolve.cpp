#include "game/market/ProductEvolve.h"

#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/TagManager.h"
#include "game/data/ProductData.h"
#include "game/data/Resources.h"
#include "game/goals/Goal.h"
#include "game/market/Dais.h"
#include "game/market/ProductUpdate.h"
#include "game/store/PackOffer.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/Pulse.h"
#include "game/ui/Wallet.h"

namespace {

using DragonCare::Strength;

constexpr struct {
    const char *name, *icon;
    int Strength::* value;
} rows[] = {{"Max Level", "level-up-icon.png", &Strength::levelCap},
            {"Power", "power-icon.png", &Strength::power},
            {"Hp", "health-icon.png", &Strength::health},
            {"Attack", "attack-icon.png", &Strength::attack},
            {"Defence", "defence-icon.png", &Strength::defence}};

constexpr Vec2 walletPlace{122, 288};
constexpr float bodyX = 122, bodyFoot = 128, glowRise = 70, glowWidth = 250;
constexpr PicturePlace bodyArrow{{0, 180}, 60};
constexpr TextPlace levelBefore{{25, 58}, 28, {230, 0}, HAlign::right},
    levelAfter{{88, 58}, 28, {100, 0}, HAlign::left};
constexpr PicturePlace levelArrow{{56, 57}, 44};

constexpr float firstRow = 10, rowDistance = 52;
constexpr PicturePlace rowIcon{{-192, 0}}, rowArrow{{92, 0}, 38};
constexpr TextPlace rowName{{-166, 1}, 22, {140, 0}, HAlign::left},
    rowBefore{{64, 1}, 24, {84, 0}, HAlign::right}, rowAfter{{120, 1}, 24, {84, 0}, HAlign::left};
constexpr Color4B gainColor{170, 240, 90};

constexpr Vec2 buttonPlace{84, -292}, arrowTip{235, 62};
constexpr PicturePlace priceIcon{{-192, -290}, 54};
constexpr TextPlace priceText{{-158, -290}, 38, {90, 0}, HAlign::left};

}  // namespace

bool ProductEvolve::init(const ProductData::Pointer& dragon) {
    product = dragon;
    const auto next = DragonCare::nextEvolution(*product);
    if (!next ||
        !initWindow(storeProductUpdatePath + "bg-product-evolve-popup.png", "Evolve", Closing::crossOnly))
        return false;
    evolution = *next;
    playSound("product-update-open");
    loadProductBody();
    canvas->add(Wallet::create(ResourceId::bucks), walletPlace);
    loadEvolveInfo();
    loadEvolveButton();
    return true;
}

void ProductEvolve::onClose() {
    application->offerOpenedForShortage = false;
}

void ProductEvolve::loadProductBody() {
    for (const float x : {-bodyX, bodyX})
        canvas->picture(storeProductUpdatePath + "stage-rays.png", {{x, bodyFoot + glowRise}, glowWidth});
    addAgeComparison(*canvas, *product, {bodyX, bodyFoot});
    canvas->picture(storeProductUpdatePath + "bg-arrow.png", bodyArrow)->setZ(2);
}

void ProductEvolve::loadEvolveInfo() {
    const std::string arrow = storeProductUpdatePath + "bg-arrow.png";
    const int level = product->myProduct.my_level;
    canvas->text(localized("Level Up %@", level), levelBefore);
    canvas->picture(arrow, levelArrow);
    canvas->text(std::to_string(level + 1), levelAfter)->setTextColor(gainColor);

    float y = firstRow;
    for (const auto& [name, icon, value] : rows) {
        DesignCanvas& row = DesignCanvas::within(*canvas, {0, y});
        row.picture(storeProductUpdatePath + "product-evolve-info-cell.png");
        row.picture(storeProductUpdatePath + icon, rowIcon);
        row.text(name, rowName);
        row.text(std::to_string(evolution.before.*value), rowBefore);
        row.picture(arrow, rowArrow);
        row.text(std::to_string(evolution.after.*value), rowAfter)->setTextColor(gainColor);
        y -= rowDistance;
    }
}

void ProductEvolve::loadEvolveButton() {
    canvas->picture(pictureOf(ResourceId::bucks), priceIcon);
    canvas->text(std::to_string(evolution.gems), priceText)->setName("lblUpdateValue");
    ImageItem* button = canvas->button({.name = "pay-evolution",
                                        .picture = storeProductUpdatePath + "btn-level-up.png",
                                        .title = "Evolve",
                                        .titleSize = 38,
                                        .at = buttonPlace},
                                       [this] { evolveCallBack(); });
    pulse(*button);
    showArrowSprite(*button);
}

void ProductEvolve::showArrowSprite(Node& button) {
    Goal* goals = Goal::sharedManager();
    if (!goals->guidedGoal) return;
    if (!goals->guides(GoalType::raiseDragon))
        goals->restartGuidance();
    else if (goals->guidedGoal->keyNumber() == product->productInfo.productid)
        goals->guidanceStep = GuidanceStep::raiseButton;
    if (goals->guidanceStep == GuidanceStep::raiseButton && DragonCare::canGuideToNextStep(*product))
        addGuideArrow(button, arrowTip, Pointing::down, 1, 2);
}

void ProductEvolve::evolveCallBack() {
    if (!Resources::sharedManager()->checkResourceAvailable(evolution.price(), false)) return offerGems();
    if (!DragonCare::evolve(*product)) return;
    if (auto* panel = ancestor<ProductUpdate>()) panel->showEvolution();
    close();
    playSound("evolve-dragon");
}

void ProductEvolve::offerGems() {
    if (RewardedVideo::isReady() || !TagManager::isStoreOpen())
        return RewardedVideo::openFreeGems("ProductEvolve");
    application->offerOpenedForShortage = true;
    openResourceOffer("ProductEvolve");
}
