#include "game/market/TodaysOfferPanel.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/market/TodaysOffer.h"
#include "game/store/OfferParts.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/ProductBody.h"
#include "game/ui/RewardQueue.h"

namespace {

// `singleRate` and `allRate` are percentages of the market's price. They are reduced by `rateStep` times the
// last digit of the dragon's id. `standInPrice` replaces a price that isn't a single amount.
constexpr int singleRate = 65, allRate = 60, rateStep = 4, standInPrice = 20;

constexpr float singleX = 129, singleY = 112, allY = -216;
// Layout of a single item, relative to the centre of its frame.
constexpr Vec2 singleFoot{0, 0}, singleOldPrice{0, -84}, singleButton{0, -138}, singleBadge{92, 150};
constexpr PicturePlace singleFood{{0, 76}, 170};
constexpr TextPlace singleName{{0, -38}, 25, {196, 0}};
constexpr float singleDragonScale = 0.82f;
// Layout of both items together, relative to the centre of their frame.
constexpr Vec2 allFoot{-162, -72}, allOldPrice{128, 10}, allButton{128, -50}, allBadge{212, 96};
constexpr PicturePlace allPlus{{-84, 22}, 36}, allFood{{-26, 26}, 96};
constexpr TextPlace allFoodAmount{{-36, -42}, 26, {84, 0}}, allText{{110, 64}, 30, {130, 0}};
constexpr float allDragonScale = 0.7f;

constexpr TextPlace oldPrice{{16, 0}, 30, {70, 0}}, saving{{0, 0}, 28, {62, 0}};
constexpr PicturePlace oldPriceIcon{{-36, 0}, 34}, savingBadge{{}, 84};

constexpr float strikeThickness = 0.45f;

int marketPrice(const DBProductInfo& kind) {
    const auto prices = ResourceList(kind.price);
    return prices.size() == 1 ? prices.front().second : standInPrice;
}

}  // namespace

bool TodaysOfferPanel::init() {
    const int id = TodaysOffer::productId();
    if (id == -1 || !initWindow(offerTodaysOfferPath + "bg_todays_offer.png", "Today's Offer")) return false;
    offerDragon = DBProductInfo::getProductInfo(id);
    const int base = marketPrice(offerDragon);
    const auto priceAt = [&](int rate) { return base * (rate - rateStep * (id % 10)) / 100; };
    const int food = base * application->currentUser->level * TagManager::conversionRateFoods();
    loadSingle({"buy-dragon", "BuyProduct", true, 0, base, priceAt(singleRate)}, -singleX);
    loadSingle({"buy-food", "BuyFood", false, food, base, priceAt(singleRate)}, singleX);
    loadBuyAllButton({"buy-all", "BuyAll", true, food, 2 * base, 2 * priceAt(allRate)});
    PLOMFirebaseManager::sendAnalyticsEvent("gaeTodaysOfferPanel_Open", "0", "0", 1);
    PLOMFirebaseManager::setCurrentScreen("TodaysOffer", "TodaysOfferPanel");
    return true;
}

void TodaysOfferPanel::loadSingle(const Deal& deal, float x) {
    DesignCanvas& frame = DesignCanvas::within(*canvas, {x, singleY});
    frame.picture(offerTodaysOfferPath + "todays_offer_item_frame.png");
    if (deal.hasDragon)
        addDragon(frame, singleFoot, singleDragonScale);
    else
        frame.picture(OfferParts::heapPicture(ResourceId::foods), singleFood);
    frame.text(deal.hasDragon ? offerDragon.name : getStringCommaFormated(deal.food), singleName);
    addPrices(frame, deal, singleOldPrice, singleButton, singleBadge);
}

void TodaysOfferPanel::loadBuyAllButton(const Deal& deal) {
    DesignCanvas& frame = DesignCanvas::within(*canvas, {0, allY});
    frame.picture(offerTodaysOfferPath + "todays_offer_frame.png");
    addDragon(frame, allFoot, allDragonScale);
    frame.picture(inAppPurchaseSpecialOfferPath + "iap-plus.png", allPlus);
    frame.picture(OfferParts::heapPicture(ResourceId::foods), allFood);
    frame.text(getStringCommaFormated(deal.food), allFoodAmount);
    frame.text("All", allText);
    addPrices(frame, deal, allOldPrice, allButton, allBadge);
}

void TodaysOfferPanel::addDragon(DesignCanvas& frame, Vec2 foot, float scale) const {
    ProductBody* dragon = ProductBody::create(offerDragon.productid, DragonAge::adult, false);
    if (!dragon) return;
    dragon->setScale(-scale, scale);
    dragon->startNewAnimation(DragonSequence::walking);
    dragon->stopAllPartsActions();
    dragon->showCloseUp();
    dragon->addShadow();
    frame.add(dragon, foot);
}

void TodaysOfferPanel::addPrices(DesignCanvas& frame, const Deal& deal, Vec2 oldPriceAt, Vec2 buttonAt,
                                 Vec2 badgeAt) {
    DesignCanvas& before = DesignCanvas::within(frame, oldPriceAt);
    before.picture(pictureOf(ResourceId::bucks), oldPriceIcon);
    before.text(std::to_string(deal.oldPrice), oldPrice);
    before.picture(inAppPurchasePath + "cross-price.png", {})->setScale(1, strikeThickness);

    DesignCanvas& badge = DesignCanvas::within(frame, badgeAt);
    badge.picture(offerPath + "save-back.png", savingBadge);
    const int saved = deal.oldPrice > 0 ? (deal.oldPrice - deal.price) * 100 / deal.oldPrice : 0;
    badge.text(std::to_string(saved) + "%", saving);

    addPriceButton(frame, {.name = deal.buttonName, .at = buttonAt, .scale = 1},
                   {ResourceId::bucks, deal.price}, [this, deal] { buy(deal); })
        ->run(forever(sequence(scaleTo(0.6f, 1.06f), scaleTo(0.5f, 1))));
}

void TodaysOfferPanel::buy(const Deal& deal) {
    const std::string action = deal.action;
    if (deal.hasDragon && deal.food > 0) application->adSourceTag = "todaysOfferPanel";
    if (!Trade::pay(ResourceId::bucks, deal.price, {"TodaysOffer_" + action, "0", "gaeBucksSpend"}, [&] {
            RewardQueue::Reward reward;
            if (deal.food > 0) reward.resources = {ResourceId::foods, deal.food};
            if (deal.hasDragon) {
                reward.dragons = {offerDragon.productid};
                TodaysOffer::finishTodaysOffer();
            }
            return RewardQueue::give(reward);
        }))
        return;
    PLOMFirebaseManager::sendAnalyticsEvent("gaeTodaysOfferPanel_" + action, "0", "0", deal.price);
    close();
}

void TodaysOfferPanel::crossCallBack(MenuItem* sender) {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeTodaysOfferPanel_Cross", "0", "0", 1);
    StorePanel::crossCallBack(sender);
}
