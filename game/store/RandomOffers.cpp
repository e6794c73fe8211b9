#include "game/store/RandomOffers.h"

#include "game/ads/AdHelpers.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/store/InAppUSDInfo.h"
#include "game/store/InAppUnit.h"
#include "game/store/StoreCards.h"

namespace {

constexpr const char* packUnits = "pack5,pack7,pack8";
constexpr float cardX = 88, cardScale = 0.58f, captionSize = 42, captionDrop = 22;

void addOffer(DesignCanvas& canvas, const char* name, const InAppUnit::List& units, Vec2 at) {
    InAppUnit* unit = InAppUnit::randomOf(units);
    if (!unit) return;
    Node* card = StoreCards::forUnit(*unit, [unit] {
        PLOMFirebaseManager::sendAnalyticsEvent("gaeInAppTapped", "0", "0", 0);
        AdHelpers::showInFront(InAppUSDInfo::create(unit, InAppUSDInfo::Opener::freeGems),
                               InAppUSDInfo::hudZ);
    });
    card->setName(name);
    PanelWidgets::addButtonLowerText(card, "Get", captionSize, {0, -card->size().height / 2 - captionDrop});
    canvas.add(card, at)->setScale(cardScale);
}

}  // namespace

void RandomOffers::add(DesignCanvas& canvas, Vec2 middle) {
    if (!TagManager::isStoreOpen()) return;
    addOffer(canvas, "offer-pack", InAppUnit::loadInAppForList(packUnits), middle + Vec2{cardX, 0});
    addOffer(canvas, "offer-chest", InAppUnit::loadInAppOfKinds({"chest"}), middle - Vec2{cardX, 0});
}
