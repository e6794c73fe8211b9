#include "game/battlepass/RoyalPassUnlock.h"

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/battlepass/RoyalPassMainPanel.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/store/InAppController.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"

namespace {

constexpr Vec2 cardAt{-135, 62}, starsAt{-135, 192};
constexpr PicturePlace dragon{{-135, 62}, 210};
constexpr TextPlace exclusiveWords{{-135, -84}, 20, {240, 48}}, promise{{-135, -175}, 22, {260, 90}};

constexpr std::pair<int, Vec2> totals[] = {
    {PassReward::coins, {78, 160}}, {PassReward::food, {206, 160}}, {PassReward::gems, {142, 5}}};
constexpr PicturePlace totalPlate{{}, 118}, totalIcon{{0, 16}, 92}, totalBand{{0, -52}, 118};
constexpr TextPlace totalAmount{{0, -51}, 22, {100, 0}};

constexpr Vec2 buyAt{142, -180};
constexpr TextPlace buyWords{{142, -124}, 18, {205, 0}};

std::string picturePath(std::string_view name) {
    return challengeRoyalPassUnlockPath + name;
}

void loadExclusiveDragon(DesignCanvas& window, int productId) {
    window.picture(picturePath("bg-exclusive.png"), {cardAt});
    window.picture(PassParts::dragonPicture(productId), dragon);
    OfferParts::addDragonStars(window, productId, starsAt);
    window.picture(picturePath("bg-exclusive-text.png"), {exclusiveWords.at});
    window.text(localized("EXCLUSIVE %@", GameApplication::sharedApplication()->gameKind), exclusiveWords);
    window.text("UNLOCK THESE PREMIUM\nREWARDS AND MORE", promise);
}

void loadRewardInfo(DesignCanvas& window, const RoyalPassSeason& season) {
    for (const auto& [type, at] : totals) {
        DesignCanvas& cell = DesignCanvas::within(window, at);
        cell.picture(picturePath("bg-reward-base.png"), totalPlate);
        cell.picture(PassParts::rewardPicture({type}, PassTrack::premium), totalIcon);
        cell.picture(picturePath("bg-reward-text.png"), totalBand);
        cell.text(std::to_string(season.getTotalReward(type)), totalAmount);
    }
}

}  // namespace

RoyalPassUnlock* RoyalPassUnlock::create() {
    return RoyalPassManager::isPassForSale() ? make<RoyalPassUnlock>() : nullptr;
}

bool RoyalPassUnlock::init() {
    if (!initWithSmallWindow()) return false;
    DesignCanvas& window = loadWindow(picturePath("bg-royal-pass-unlock.png"), "SUPREME PASS");
    const RoyalPassSeason& season = *RoyalPassManager::sharedManager();
    loadExclusiveDragon(window, season.rewardProductId);
    loadRewardInfo(window, season);
    loadInAppButton(window);
    return true;
}

void RoyalPassUnlock::loadInAppButton(DesignCanvas& window) {
    const InAppUnit* unit = InAppUnit::createInAppUnitNormal(application->royalPassUnitId);
    if (!unit) return;
    window.picture(picturePath("bg-inapp-value.png"), {buyWords.at});
    window.text("GET SUPREME PASS", buyWords);
    window.button({.name = "buy",
                   .picture = picturePath("btn-get-premium.png"),
                   .title = unit->priceText(),
                   .at = buyAt},
                  [this, unit] { inAppCallBack(*unit); });
}

void RoyalPassUnlock::inAppCallBack(InAppUnit unit) {
    PassParts::report("Rpass_premiumBtnClicked");
    close();
    unit.unitId = application->royalPassUnitId;  // also where another unit stands in for it in the catalogue
    if (!RoyalPassManager::isPassForSale() || !InAppController::completePurchase(unit, {})) return;
    if (RoyalPassMainPanel* panel = RoyalPassMainPanel::sharedManager()) panel->refresh();
    PassParts::report("Rpass_PremiumPurchaseCompleted");
}
