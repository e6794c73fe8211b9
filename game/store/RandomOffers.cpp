#include "game/store/RandomOffers.h"

#include "game/app/PLOMFirebaseManager.h"
#include "game/store/InAppUSDInfo.h"
#include "game/store/InAppUnit.h"
#include "game/store/StoreCards.h"

namespace {

constexpr const char *holderName = "random-offers", *packUnits = "pack5,pack7,pack8";
constexpr float cardX = 150;

void addOffer(DesignCanvas& pair, const char* name, const InAppUnit::List& units, float x) {
    InAppUnit* unit = InAppUnit::drawFrom(units);
    if (!unit) return;
    Node* card = StoreCards::forUnit(*unit, [unit] {
        PLOMFirebaseManager::sendAnalyticsEvent("gaeInAppTapped", "0", "0", 0);
        InAppUSDInfo::open(*unit, InAppUSDInfo::Opener::freeGems);
    });
    card->setName(name);
    pair.add(card, {x, 0})->setScale(1);
}

}  // namespace

void RandomOffers::add(DesignCanvas& canvas, Vec2 middle, float scale) {
    if (Node* earlier = canvas.childByName(holderName)) earlier->removeFromParent();
    DesignCanvas& pair = DesignCanvas::within(canvas, middle);
    pair.setName(holderName);
    pair.setScale(scale);
    addOffer(pair, "offer-pack", InAppUnit::loadInAppForList(packUnits), cardX);
    addOffer(pair, "offer-chest", InAppUnit::loadInAppOfKinds({"chest"}), -cardX);
}
