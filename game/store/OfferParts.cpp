#include "game/store/OfferParts.h"

#include "game/app/Constants.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Resources.h"
#include "game/data/RewardData.h"
#include "game/store/InAppUnit.h"
#include "game/ui/DragonCards.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/ResourceChip.h"

namespace OfferParts {
namespace {

struct PriceLayout {
    TextPlace alone, before, now;
};
// Local prices are longer, so the old one stands above the new one.
constexpr PriceLayout dollarPrices{{{0, 2}, 32, {190, 0}}, {{-54, 2}, 24, {80, 0}}, {{44, 2}, 32, {104, 0}}};
constexpr PriceLayout localPrices{{{0, 2}, 22, {190, 0}}, {{0, 13}, 16, {190, 0}}, {{0, -6}, 22, {190, 0}}};

constexpr float offerTurn = 30, firstPurchaseTurn = -15;
constexpr TextPlace offerNumber{{0, 10}, 28, {70, 0}}, offerWord{{0, -14}, 18, {62, 0}};
constexpr TextPlace firstPurchaseWords{{0, 16}, 16, {76, 38}}, firstPurchaseGems{{0, -17}, 24, {72, 0}};
constexpr float firstPurchaseWidth = 150;
constexpr Color4B firstPurchaseInk{255, 240, 90};

constexpr float chipStep = 38, starWidth = 35, starGap = 2;
constexpr PicturePlace chipIcon{{}, 38};
constexpr TextPlace chipAmount{{22, 0}, 22, {84, 0}, HAlign::left};

DesignCanvas& addSticker(DesignCanvas& card, Vec2 at, float turn, float width = 0) {
    DesignCanvas& sticker = DesignCanvas::within(card, at);
    sticker.setRotation(turn);
    sticker.picture(inAppPurchasePath + "offer.png", {{}, width});
    return sticker;
}

}  // namespace

void addPricePlate(DesignCanvas& card, const InAppUnit& unit, Vec2 at) {
    const PriceLayout& layout = unit.hasLocalPrice() ? localPrices : dollarPrices;
    DesignCanvas& plate = DesignCanvas::within(card, at);
    plate.picture(inAppPurchasePath + "price-bg.png");
    plate.text(unit.priceText(), unit.isDiscounted() ? layout.now : layout.alone);
    if (!unit.isDiscounted()) return;
    const Label* old = plate.text(unit.oldPriceText(), layout.before);
    plate.picture(inAppPurchasePath + "cross-price.png", {layout.before.at, old->textArea().width});
}

void addOfferBadge(DesignCanvas& card, const InAppUnit& unit, Vec2 at) {
    if (unit.offerPercentage() <= 0) return;
    DesignCanvas& badge = addSticker(card, at, offerTurn);
    badge.text(std::to_string(unit.offerPercentage()) + "%", offerNumber);
    badge.text(unit.isDiscounted() ? "OFF" : "Bonus", offerWord);
}

void addFirstPurchaseBadge(DesignCanvas& card, const InAppUnit& unit, Vec2 at) {
    if (!unit.isDoubled()) return;
    DesignCanvas& badge = addSticker(card, at, firstPurchaseTurn, firstPurchaseWidth);
    badge.text("First Purchase!", firstPurchaseWords)->setTextColor(firstPurchaseInk);
    badge.text("+" + std::to_string(unit.gems()), firstPurchaseGems);
}

void addEvolutionBanner(DesignCanvas& card, const InAppUnit& unit, Vec2 at) {
    if (Resources::getAmountResource(unit.rewardList, ResourceId::evolutionMaterial) > 0)
        card.picture(imagesInAppPath + "evo-banner.png", {at});
}

void addRewardChips(DesignCanvas& card, const InAppUnit& unit, Vec2 firstIcon) {
    Vec2 at = firstIcon;
    for (const auto& [resource, amount] : RewardData::resourceReward(unit.rewardList)) {
        if (amount < 1) continue;
        DesignCanvas& chip = DesignCanvas::within(card, at);
        chip.picture(ResourceChip::pictureOf(resource), chipIcon);
        chip.text(NumberTexts::getStringFromValue(amount), chipAmount);
        at.y -= chipStep;
    }
}

void addDragonStars(DesignCanvas& card, int productId, Vec2 at) {
    const int stars = DBProductInfo::create(productId).star;
    if (stars <= 0) return;
    Node* row = DragonCards::loadProductStar(stars, starWidth, starGap);
    const float first = row->children().front()->x(), last = row->children().back()->x();
    card.add(row, at - Vec2{(first + last) / 2, row->children().front()->y()});
}

}  // namespace OfferParts
