#include "game/store/OfferParts.h"

#include <algorithm>

#include "engine/scene/ClipNode.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Elements.h"
#include "game/data/Resources.h"
#include "game/store/InAppPanelMarket.h"
#include "game/store/InAppUnit.h"
#include "game/ui/DragonCards.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/ProductBody.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/VIPStatus.h"

namespace OfferParts {
namespace {

struct PriceLayout {
    TextPlace alone, before, now;
};
// Prices in local currencies are longer, so their old price is above the new one instead of beside it.
constexpr PriceLayout dollarPrices{{{0, 2}, 32, {190, 0}}, {{-54, 2}, 24, {80, 0}}, {{44, 2}, 32, {104, 0}}};
constexpr PriceLayout localPrices{{{0, 2}, 22, {190, 0}}, {{0, 13}, 16, {190, 0}}, {{0, -6}, 22, {190, 0}}};

constexpr int greatOffer = 25;  // percentage from which an offer is highlighted
constexpr float offerTurn = 30, firstPurchaseTurn = -15, smallOfferScale = 0.88f;
constexpr TextPlace offerNumber{{0, 10}, 28, {70, 0}}, offerWord{{0, -13}, 20, {73, 0}};
constexpr TextPlace firstPurchaseWords{{0, 15}, 17, {104, 56}}, firstPurchaseGems{{0, -23}, 26, {84, 0}};
constexpr float firstPurchaseWidth = 150;
constexpr Color4B firstPurchaseInk{255, 240, 90};

constexpr float starWidth = 35, starGap = 2;

constexpr float rowIconWidth = 28, rowGap = 4, rowAmountSize = 20, nameSize = 24;
constexpr Size nameStrip{232, 34};

constexpr TextPlace bestWords{{0, 3}, 20, {124, 0}};
constexpr TextPlace vipWord{{0, 12}, 36}, vipNumber{{0, -24}, 46};

constexpr float groundShare = 0.33f;  // share of a backdrop's height below the dragon's feet
constexpr float lightsHeight = 700, haloScale = 0.8f;
constexpr Vec2 haloPlace{0, 85};
constexpr uint8_t backLightOpacity = 70, frontLightOpacity = 170, haloOpacity = 170;

void addLights(Node& clip, int figure, const Rect& area, uint8_t opacity) {
    Skeleton* lights = PanelWidgets::loadSkeletonAnimation(figure, "b", "1");
    PanelWidgets::addBlendModeInSkeleton(lights);
    lights->setOpacity(opacity);
    lights->setScale(std::max(area.height, area.width) / lightsHeight);
    clip.add(lights, {area.x + area.width / 2, area.y});
}

void addBackdrop(Node& clip, const std::string& file, const Stage& stage) {
    const Rect& area = stage.area;
    Sprite* picture = Sprite::create(file);
    const Size whole = picture->size();
    const float scale = std::max(area.width / whole.width, area.height / whole.height);
    const float height = whole.height * scale;
    picture->setScale(scale);
    picture->setAnchor(0.5f, 0);
    const float bottom = std::min(area.y, std::max(stage.foot.y - groundShare * height, area.top() - height));
    clip.add(picture, {area.x + area.width / 2, bottom});
}

// Makes the dragon stand out from a landscape in the same colour.
void addHalo(Node& clip, const Stage& stage) {
    Sprite* halo = clip.add(Sprite::create(storeProductUpdatePath + "stage-rays.png"),
                            stage.foot + haloPlace * stage.dragonScale);
    halo->setScale(haloScale * stage.dragonScale);
    halo->setOpacity(haloOpacity);
}

DesignCanvas& addSticker(DesignCanvas& card, Vec2 at, float turn, float width = 0,
                         const char* picture = "offer.png") {
    DesignCanvas& sticker = DesignCanvas::within(card, at);
    sticker.setRotation(turn);
    sticker.picture(inAppPurchasePath + picture, {{}, width});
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
    const bool isGreat = unit.offerPercentage() >= greatOffer;
    DesignCanvas& badge = addSticker(card, at, offerTurn, 0, isGreat ? "offer.png" : "offer-small.png");
    if (!isGreat) badge.setScale(smallOfferScale);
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

void addDragonStars(DesignCanvas& card, int productId, Vec2 at) {
    const int stars = DBProductInfo::create(productId).star;
    if (stars <= 0) return;
    Node* row = DragonCards::loadProductStar(stars, starWidth, starGap);
    const float first = row->children().front()->x(), last = row->children().back()->x();
    card.add(row, at - Vec2{(first + last) / 2, row->children().front()->y()});
}

void addName(DesignCanvas& card, const InAppUnit& unit, Vec2 at) {
    card.add(PanelWidgets::createPlate(imagesInAppPath + "inapp-reward-info-bar.png", nameStrip), at);
    card.text(unit.displayName, {at + Vec2{0, 1}, nameSize, {nameStrip.width - nameStrip.height, 0}});
}

void addRewardRow(DesignCanvas& card, const InAppUnit& unit, Vec2 at, float width) {
    const auto rewards = rewardsOf(unit, false);
    if (rewards.empty()) return;
    const float step = width / static_cast<float>(rewards.size());
    Vec2 left = at - Vec2{width / 2, 0};
    for (const auto& [resource, amount] : rewards) {
        card.picture(ResourceChip::pictureOf(resource), {left + Vec2{rowIconWidth / 2, 0}, rowIconWidth});
        card.text(
            NumberTexts::getStringFromValue(amount),
            {left + Vec2{rowIconWidth, 0}, rowAmountSize, {step - rowIconWidth - rowGap, 0}, HAlign::left});
        left.x += step;
    }
}

void addSparks(Sprite& picture, InAppUnit& unit) {
    if (unit.checkAnimationId() == 0) return;
    const std::string number = std::to_string(unit.animationId);
    picture.add(Skeleton::create(skeletalAnimationInAppPath + number + "/" + number + "a.skel"), {})
        ->play("1", true);
}

void addBestBadge(DesignCanvas& card, const InAppUnit& unit, Vec2 at) {
    if (TagManager::getInAppBestValueSellerType() != 1) return;
    const bool isBestValue = InAppPanelMarket::isBestValueInAppUnit(unit.unitId);
    if (!isBestValue && !InAppPanelMarket::isBestSellInAppUnit(unit.unitId)) return;
    DesignCanvas& badge = DesignCanvas::within(card, at);
    badge.picture(inAppPurchasePath +
                  (isBestValue ? "best-value-packchest.png" : "best-seller-packchest.png"));
    badge.text(isBestValue ? "BEST VALUE" : "BEST SELLER", bestWords);
}

void addVIPGoal(DesignCanvas& card, const InAppUnit& unit, PicturePlace badge, const TextPlace& words) {
    if (unit.gems() <= 0) return;
    const int shownLevel = VIPStatus::vipLevelCalculate(unit.gems() + VIPStatus::getVIPPoint()) + 1;
    Sprite* shield = card.picture(imagesVIPPath + "vip-status-bar.png", badge);
    DesignCanvas& face = DesignCanvas::within(*shield, shield->middle());
    face.text("VIP", vipWord);
    face.text(std::to_string(shownLevel), vipNumber);
    card.text(localized("Reach VIP %@", shownLevel), words);
}

void addStage(DesignCanvas& card, const InAppUnit& unit, const Stage& stage) {
    Node& clip = *card.add(ClipNode::create(stage.area), {});
    const bool hasDragon = unit.productId != -1;
    int element = hasDragon ? DBProductInfo::create(unit.productId).element : 0;
    if (hasDragon && !Elements::isElement(element)) element = 1;
    const std::string landscape =
        inAppPurchaseBackgroundPath + "in-app-bg-element-id-" + std::to_string(element) + ".jpg";
    addBackdrop(clip, stage.backdrop.empty() ? landscape : stage.backdrop, stage);
    if (!hasDragon) return;
    addLights(clip, Elements::InAppProductBGIdForElementId(element), stage.area, backLightOpacity);
    if (ProductBody* dragon =
            stage.dragonScale > 0 ? ProductBody::create(unit.productId, DragonAge::adult, false) : nullptr) {
        dragon->setScale(-stage.dragonScale, stage.dragonScale);
        dragon->startNewAnimation(stage.sequence);
        dragon->showCloseUp();
        dragon->addShadow();
        addHalo(clip, stage);
        clip.add(dragon, stage.foot);
    }
    addLights(clip, Elements::InAppProductGlowIdForElementId(element), stage.area, frontLightOpacity);
}

std::vector<std::pair<int, int>> rewardsOf(const InAppUnit& unit, bool allowsDoubling) {
    ResourceList rewards = unit.grantedList(allowsDoubling);
    std::erase_if(rewards, [](const auto& reward) { return reward.second < 1; });
    return rewards;
}

std::string heapPicture(int resource) {
    constexpr const char* heaps[] = {"coins", "foods", "bucks", "evo"};
    if (resource < ResourceId::coins || resource > ResourceId::evolutionMaterial)
        return imagesInAppPath + "inapp-info-products-back.png";
    return imagesInAppPath + "inapp-reward-" + heaps[resource - ResourceId::coins] + ".png";
}

std::string nameInCapitals(int resource) {
    constexpr const char* names[] = {"COINS", "FOOD", "GEMS", "EVO"};
    if (resource < ResourceId::coins || resource > ResourceId::evolutionMaterial) return "";
    return localized(names[resource - ResourceId::coins]);
}

std::string amountInCapitals(int resource, const std::string& amount) {
    constexpr const char* words[] = {"%@ COINS", "%@ FOOD", "%@ GEMS", "%@ EVO"};
    if (resource < ResourceId::coins || resource > ResourceId::evolutionMaterial) return amount;
    return localized(words[resource - ResourceId::coins], amount);
}

void report(const std::string& event, const InAppUnit& unit) {
    PLOMFirebaseManager::sendAnalyticsEvent(event, unit.unitId, unit.unitId, 1);
}

}  // namespace OfferParts
