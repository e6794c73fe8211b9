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

// Relative to the middle of a row of the list.
constexpr Vec2 iconAt{-238, 0}, firstPurchaseAt{8, 0};
constexpr float firstPurchaseScale = 0.7f;
constexpr TextPlace words{{-186, 0}, 28, {236, 0}, HAlign::left},
    besideFirstPurchase{{-186, 0}, 28, {136, 62}, HAlign::left};
constexpr TextPlace dragonName{{-186, 14}, 26, {236, 0}, HAlign::left},
    dragonStars{{-186, -14}, 20, {236, 0}, HAlign::left};

// For the two alternative layouts, which show resources as tiles.
constexpr float tileWidth = 72, tileDrop = 84, gridLeft = -220, gridStep = 150, gridRowStep = 94;
constexpr float rowMiddle = -118, boxWidth = 350, boxHeight = 110, boxDrop = 10;
constexpr float lowLineStep = 68, lowIcon = 64;
constexpr Vec2 spotAt{0, -22};
constexpr TextPlace tileWords{{0, -42}, 18, {108, 0}};

void addBackground(DesignCanvas& sheet, float top, const char* file = "legendary-pack-reward-panel.png") {
    const float below = Stage::safeArea().y / sheet.scale();
    Sprite* background = sheet.picture(imagesInAppPath + file, {{0, (top - below) / 2}});
    background->setScale(Stage::windowSize().width / sheet.scale() / background->size().width,
                         (top + below) / background->size().height);
    DesignCanvas& ribbon = DesignCanvas::within(sheet, {0, top});
    ribbon.picture(inAppPurchasePath + "offer-ribbon.png");
    ribbon.text("YOU WILL GET:", heading)->setTextColor(headingInk);
}

void addDragon(DesignCanvas& line, const DBProductInfo& kind, float iconWidth) {
    Node* card = DragonCards::loadProductInfo(kind, true);
    fitWidth(*card, iconWidth);
    line.add(card, iconAt - sizeInParent(*card).middle());
    line.text(kind.name, dragonName);
    const std::string stars = kind.star == 1 ? "1 star DRAGON" : localized("%@ star DRAGON", kind.star);
    line.text(stars, dragonStars)->setTextColor(headingInk);
}

void addResource(DesignCanvas& line, int resource, int amount, float iconWidth, const TextPlace& place) {
    line.picture(imagesMinigameBallJumpPath + "jump-box-reward-bar-glow.png", {iconAt, iconWidth * glowShare})
        ->run(forever(rotateBy(glowSeconds, 360)));
    line.picture(OfferParts::heapPicture(resource), {iconAt, iconWidth});
    line.text(OfferParts::amountInCapitals(resource, NumberTexts::getStringCommaFormated(amount)), place);
}

void addTile(DesignCanvas& sheet, Vec2 at, std::pair<int, int> reward) {
    DesignCanvas& tile = DesignCanvas::within(sheet, at);
    tile.picture(imagesInAppPath + "inapp-reward-spot.png", {spotAt, gridStep});
    tile.picture(OfferParts::heapPicture(reward.first), {{}, tileWidth});
    tile.text(OfferParts::amountInCapitals(reward.first, NumberTexts::getStringFromValue(reward.second)),
              tileWords);
}

void placeFirstPurchaseBadge(DesignCanvas& sheet, const InAppUnit& unit, float y) {
    DesignCanvas& badge = DesignCanvas::within(sheet, firstPurchaseAt + Vec2{0, y});
    badge.setScale(firstPurchaseScale);
    OfferParts::addFirstPurchaseBadge(badge, unit, {});
}

// Adds the rows below the tiles. Units whose gems can be doubled have no dragon, so the badge for the first
// purchase is in the dragon's row.
void addLowLines(DesignCanvas& sheet, const InAppUnit& unit, float bottom) {
    const float low = bottom + lowLineStep / 2;
    if (unit.productId != -1)
        addDragon(DesignCanvas::within(sheet, {0, low + lowLineStep}), DBProductInfo::create(unit.productId),
                  lowIcon);
    placeFirstPurchaseBadge(sheet, unit, low + lowLineStep);
    OfferParts::addVIPGoal(DesignCanvas::within(sheet, {0, low}), unit, {iconAt, lowIcon}, words);
}

}  // namespace

void loadRewardInfo(DesignCanvas& sheet, const InAppUnit& unit, float bottom, float top) {
    addBackground(sheet, top);
    int cell = 0;
    for (const auto& reward : OfferParts::rewardsOf(unit)) {
        const int column = cell % 2, row = cell / 2;
        addTile(sheet,
                {gridLeft + gridStep * static_cast<float>(column),
                 top - tileDrop - gridRowStep * static_cast<float>(row)},
                reward);
        ++cell;
    }
    addLowLines(sheet, unit, bottom);
}

void loadRewardInfoHorizontal(DesignCanvas& sheet, const InAppUnit& unit, float bottom, float top) {
    addBackground(sheet, top, "legendary-pack-reward-panel-new.png");
    Sprite* box = sheet.picture(imagesInAppPath + "legendary-pack-reward-box.png",
                                {{rowMiddle, top - tileDrop - boxDrop}});
    box->setScale(boxWidth / box->size().width, boxHeight / box->size().height);
    const auto rewards = OfferParts::rewardsOf(unit);
    const float rowStep = boxWidth / std::max(1.f, static_cast<float>(rewards.size()));
    Vec2 at{rowMiddle - (boxWidth - rowStep) / 2, top - tileDrop};
    for (const auto& reward : rewards) {
        addTile(sheet, at, reward);
        at.x += rowStep;
    }
    addLowLines(sheet, unit, bottom);
}

void loadRewardInfoVertical(DesignCanvas& sheet, const InAppUnit& unit, float bottom, float top) {
    addBackground(sheet, top);
    const auto rewards = OfferParts::rewardsOf(unit);
    const bool hasDragon = unit.productId != -1;
    const auto count = static_cast<float>(rewards.size() + hasDragon + (unit.gems() > 0));
    const float room = top - headingRoom - bottom, step = std::min(largestStep, room / std::max(count, 1.f));
    const float iconWidth = std::min(largestIcon, step - 2);
    float y = bottom + (room + (count + 1) * step) / 2;
    const auto nextLine = [&] { return &DesignCanvas::within(sheet, {0, y -= step}); };

    if (hasDragon) addDragon(*nextLine(), DBProductInfo::create(unit.productId), iconWidth);
    for (const auto& [resource, amount] : rewards)
        addResource(*nextLine(), resource, amount, iconWidth, unit.isDoubled() ? besideFirstPurchase : words);
    placeFirstPurchaseBadge(sheet, unit, y);
    OfferParts::addVIPGoal(*nextLine(), unit, {iconAt, iconWidth}, words);
}

}  // namespace PackRewardList
