#include "game/store/PackRewardList.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/data/DBProductInfo.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"
#include "game/ui/DragonCards.h"
#include "game/ui/NumberTexts.h"

namespace PackRewardList {
namespace {

constexpr float headingRoom = 46, largestStep = 104, largestIcon = 84, glowShare = 1.5f, glowSeconds = 5;
constexpr TextPlace heading{{0, 4}, 30, {480, 0}};
constexpr Color4B headingInk{255, 240, 90};

// On a line.
constexpr Vec2 iconAt{-238, 0}, firstPurchaseAt{8, 0};
constexpr float firstPurchaseScale = 0.7f;
constexpr TextPlace words{{-186, 0}, 28, {236, 0}, HAlign::left};
constexpr TextPlace dragonName{{-186, 14}, 26, {236, 0}, HAlign::left},
    dragonStars{{-186, -14}, 20, {236, 0}, HAlign::left};

void addGround(DesignCanvas& sheet, float top) {
    const float below = Stage::safeArea().y / deviceScale();
    Sprite* ground =
        sheet.picture(imagesInAppPath + "legendary-pack-reward-panel.png", {{0, (top - below) / 2}});
    ground->setScale(Stage::windowSize().width / deviceScale() / ground->size().width,
                     (top + below) / ground->size().height);
    DesignCanvas& ribbon = DesignCanvas::within(sheet, {0, top});
    ribbon.picture(inAppPurchasePath + "offer-ribbon.png");
    ribbon.text("YOU WILL GET:", heading)->setTextColor(headingInk);
}

void addDragon(DesignCanvas& line, const DBProductInfo& kind, float iconWidth) {
    Node* card = DragonCards::loadProductInfo(kind, true);
    fitWidth(*card, iconWidth);
    line.add(card, iconAt - shownSize(*card).middle());
    line.text(kind.name, dragonName);
    line.text(localized("%@ star DRAGON", kind.star), dragonStars)->setTextColor(headingInk);
}

void rewardResource(DesignCanvas& line, int resource, int amount, float iconWidth) {
    line.picture(imagesMinigameBallJumpPath + "jump-box-reward-bar-glow.png", {iconAt, iconWidth * glowShare})
        ->run(forever(rotateBy(glowSeconds, 360)));
    line.picture(OfferParts::heapPicture(resource), {iconAt, iconWidth});
    line.text(NumberTexts::getStringCommaFormated(amount) + " " + OfferParts::nameInCapitals(resource),
              words);
}

}  // namespace

void loadRewardInfoVertical(DesignCanvas& sheet, const InAppUnit& unit, float bottom, float top) {
    addGround(sheet, top);
    const auto rewards = OfferParts::rewardsOf(unit);
    const bool hasDragon = unit.productId != -1;
    const auto count = static_cast<float>(rewards.size() + hasDragon + (unit.gems() > 0));
    const float room = top - headingRoom - bottom, step = std::min(largestStep, room / std::max(count, 1.f));
    const float iconWidth = std::min(largestIcon, step - 2);
    float y = bottom + (room + (count + 1) * step) / 2;
    const auto nextLine = [&] { return &DesignCanvas::within(sheet, {0, y -= step}); };

    if (hasDragon) addDragon(*nextLine(), DBProductInfo::create(unit.productId), iconWidth);
    for (const auto& [resource, amount] : rewards) rewardResource(*nextLine(), resource, amount, iconWidth);
    DesignCanvas& badge = DesignCanvas::within(sheet, firstPurchaseAt + Vec2{0, y});
    badge.setScale(firstPurchaseScale);
    OfferParts::addFirstPurchaseBadge(badge, unit, {});
    OfferParts::addVIPGoal(*nextLine(), unit, {iconAt, iconWidth}, words);
}

}  // namespace PackRewardList
