#include "game/store/VIPBenefitsPopUp.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/data/Resources.h"
#include "game/store/InAppController.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"
#include "game/store/VIPStatus.h"

namespace {

constexpr uint8_t dimOpacity = 204;
constexpr TextPlace heading{{-260, 125}, 30, {275, 0}, HAlign::left};
constexpr std::pair<const char*, TextPlace> benefits[] = {
    {"Get extra Battle rewards", {{-260, 66}, 22, {260, 74}, HAlign::left}},
    {"Get extra Battle Energy limit", {{-260, 0}, 22, {260, 74}, HAlign::left}}};
constexpr TextPlace goal{{-260, -115}, 24, {270, 120}, HAlign::left};
constexpr Color4B goalInk{255, 235, 125};

// The offer, and what stands on it.
constexpr Vec2 offerAt{145, -10}, priceAt{0, -140}, badgeAt{92, 128}, firstPurchaseAt{85, 28},
    bannerAt{65, 55};
constexpr Vec2 chipsAt{-88, 110}, starsAt{0, -92};
constexpr TextPlace gemsName{{0, -48}, 26, {200, 0}}, gemsAmount{{-14, -88}, 34, {110, 0}, HAlign::left};
constexpr PicturePlace gemsIcon{{-42, -88}, 44};

void loadBenefitsInfo(DesignCanvas& window) {
    window.text(localized("By activating VIP") + ":", heading);
    for (const auto& [benefit, place] : benefits) window.text("* " + localized(benefit) + ".", place);
    const DBVIPInfo* next = VIPStatus::nextLevel();
    if (!next) return;
    const int missing = next->vip_reach_points - VIPStatus::getVIPPoint();
    window.text(localized("Buy minimum %@ Gems  to active your 1st VIP", missing) + ".", goal)
        ->setTextColor(goalInk);
}

}  // namespace

bool VIPBenefitsPopUp::init(std::function<void()> bought) {
    if (!initWithSmallWindow()) return false;
    whenBought = std::move(bought);
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    loadSmallBackground(imagesVIPPath + "bg-vip-benefits.png");
    loadCrossButton();
    loadBarTitle("VIP Benefits");
    DesignCanvas& window = DesignCanvas::addTo(*this, panelSize.middle());
    loadBenefitsInfo(window);
    loadInAppOffer(window);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeVIPBenefits_Open", "0", "0", 1);
    return true;
}

void VIPBenefitsPopUp::loadInAppOffer(DesignCanvas& window) {
    const InAppUnit* drawn =
        InAppUnit::drawFrom(InAppUnit::loadInAppForList(TagManager::getVIPBenefitsInAppKeyList()));
    if (!drawn) return;
    const InAppUnit& unit = *drawn;
    ImageItem* button = window.button({.name = "buy", .picture = unit.picturePath, .at = offerAt},
                                      [this, &unit] { buy(unit); });
    DesignCanvas& card = DesignCanvas::within(*button, button->middle(), 1);
    if (unit.isKind("bucks")) {
        card.text(unit.displayName, gemsName);
        card.picture(pictureOf(ResourceId::bucks), gemsIcon);
        card.text(std::to_string(unit.gems()), gemsAmount);
    } else if (unit.isKind("chest")) {
        OfferParts::addRewardChips(card, unit, chipsAt);
    }
    OfferParts::addEvolutionBanner(card, unit, bannerAt);
    OfferParts::addDragonStars(card, unit.productId, starsAt);
    OfferParts::addPricePlate(card, unit, priceAt);
    OfferParts::addOfferBadge(card, unit, badgeAt);
    OfferParts::addFirstPurchaseBadge(card, unit, firstPurchaseAt);
}

void VIPBenefitsPopUp::buy(const InAppUnit& unit) {
    OfferParts::report("gaeVIPBenefits_clicked", unit);
    if (!InAppController::completePurchase(unit, {"VIPBenefits"})) return;
    OfferParts::report("gaeVIPBenefits_complete", unit);
    if (whenBought) whenBought();
    close();
}
