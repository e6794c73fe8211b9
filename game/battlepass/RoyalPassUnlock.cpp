#include "game/battlepass/RoyalPassUnlock.h"

#include "engine/core/Clock.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/battlepass/RoyalPassMainPanel.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/store/InAppController.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/ProductBody.h"

namespace {

constexpr Vec2 cardAt{0, 178}, starsAt{0, 302}, dragonFoot{0, 66};
constexpr float dragonScale = 0.98f;
constexpr TextPlace exclusiveWords{{0, 30}, 26, {300, 0}}, promise{{0, -34}, 23, {500, 76}};

// The total amounts of the premium rewards, and the contents of each cell.
constexpr std::pair<int, Vec2> totals[] = {
    {PassReward::coins, {-164, -144}}, {PassReward::food, {0, -144}}, {PassReward::gems, {164, -144}}};
constexpr PicturePlace totalIcon{{0, 18}, 92};
constexpr TextPlace totalAmount{{0, -40}, 26, {124, 0}};

constexpr Vec2 buyAt{0, -288};
constexpr TextPlace buyWords{{0, -227}, 20, {230, 0}};
constexpr float priceSize = 40;
constexpr TextPlace timeLeft{{0, -345}, 22, {500, 0}};

std::string picturePath(std::string_view name) {
    return challengeRoyalPassUnlockPath + name;
}

void loadExclusiveDragon(DesignCanvas& window, int productId) {
    window.picture(picturePath("bg-exclusive.png"), {cardAt});
    if (ProductBody* dragon = ProductBody::create(productId, DragonAge::legendary, false)) {
        window.add(dragon, dragonFoot)->setScale(-dragonScale, dragonScale);
        dragon->showCloseUp();
        dragon->addShadow();
        dragon->startNewAnimation(DragonSequence::standing);
    }
    OfferParts::addDragonStars(window, productId, starsAt);
    window.picture(picturePath("bg-exclusive-text.png"), {exclusiveWords.at});
    window.text(localized("EXCLUSIVE %@", GameApplication::sharedApplication()->gameKind), exclusiveWords);
    window.text("UNLOCK THESE PREMIUM\nREWARDS AND MORE", promise);
}

void loadRewardInfo(DesignCanvas& window, const RoyalPassSeason& season) {
    for (const auto& [type, at] : totals) {
        DesignCanvas& cell = DesignCanvas::within(window, at);
        cell.picture(picturePath("bg-reward-base.png"));
        cell.picture(PassParts::rewardPicture({type}, PassTrack::premium), totalIcon);
        cell.text(NumberTexts::getStringCommaFormated(season.getTotalReward(type)), totalAmount);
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
    const auto expiry = [](int seconds) {
        return localized("Expires in: %@", RoyalPassManager::getFullTimeString(seconds));
    };
    window.text(CountdownLabel::create(timeLeft.size, expiry), timeLeft)
        ->runUntil(WallClock::now() + RoyalPassManager::sharedManager()->seasonTimeLeft, [this] { close(); });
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
                   .titleSize = priceSize,
                   .at = buyAt},
                  [this, unit] { inAppCallBack(*unit); });
}

void RoyalPassUnlock::inAppCallBack(InAppUnit unit) {
    PassParts::report("Rpass_premiumBtnClicked");
    if (!RoyalPassManager::isPassForSale()) return close();
    unit.unitId = application->royalPassUnitId;  // `unit` is a stand-in if the catalogue lacks the pass
    if (!InAppController::completePurchase(unit, {})) return;
    close();
    if (RoyalPassMainPanel* panel = RoyalPassMainPanel::sharedManager()) panel->showRewards();
    PassParts::report("Rpass_PremiumPurchaseCompleted");
}
