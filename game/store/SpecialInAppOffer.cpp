#include "game/store/SpecialInAppOffer.h"

#include "game/app/Constants.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"
#include "game/store/SpecialInAppOfferManager.h"
#include "game/ui/CountdownLabel.h"

namespace {

constexpr TextPlace expiresIn{{0, 268}, 30, {460, 0}}, timeLeft{{18, 218}, 30, {150, 0}};
constexpr Vec2 clockAt{0, 218}, plusAt{-18, 14}, starsAt{98, -170};

}  // namespace

bool SpecialInAppOffer::init() {
    SpecialInAppOfferManager* manager = SpecialInAppOfferManager::sharedManager();
    if (!manager->getInAppOffer()) manager->setOfferString();
    const InAppUnit* unit = manager->getInAppOffer();
    if (!initOffer(unit, "Special Offer!", inAppPurchaseSpecialOfferPath + "bg-limited-offer-iap.jpg"))
        return false;
    if (unit->productId != -1) canvas->picture(inAppPurchaseSpecialOfferPath + "iap-plus.png", {plusAt});
    OfferParts::addDragonStars(*canvas, unit->productId, starsAt);
    canvas->text("This Deal Expires In", expiresIn);
    canvas->picture(inAppPurchaseSpecialOfferPath + "clock-time-back.png", {clockAt});
    canvas->text(CountdownLabel::create(timeLeft.size, getClockTimeString), timeLeft)
        ->runUntil(manager->endTime());
    return true;
}

std::string SpecialInAppOffer::nameOf(int resource) const {
    switch (resource) {
        case ResourceId::coins:
            return "Coins";
        case ResourceId::foods:
            return "Food";
        case ResourceId::bucks:
            return "Gems";
        default:
            return SingleOfferWindow::nameOf(resource);
    }
}

void SpecialInAppOffer::markBought() {
    Trade::afterCommit([] { SpecialInAppOfferManager::sharedManager()->endOffer(); });
}
