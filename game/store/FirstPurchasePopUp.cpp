#include "game/store/FirstPurchasePopUp.h"

#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/ui/DesignCanvas.h"

namespace {

constexpr uint8_t dimOpacity = 204;
constexpr TextPlace heading{{0, 215}, 58, {400, 0}};
constexpr Color4B headingInk{255, 220, 70};

}  // namespace

bool FirstPurchasePopUp::init() {
    if (!initWithSmallWindow()) return false;
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    loadSmallBackground(inAppPurchaseSpecialOfferPath + "bg-first-Purchase-default.png");
    DesignCanvas::addTo(*this, middle()).text("First Purchase!", heading)->setTextColor(headingInk);
    loadCrossButton();
    crossButton->add(Sprite::create(storePath + "cross-box.png"), crossButton->middle(), -1);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeFirstPurchasePopUp_Open", "0", "0", 1);
    return true;
}

void FirstPurchasePopUp::onTouchEnded(Touch* touch, Event* event) {
    StorePanel::onTouchEnded(touch, event);
    if (isClosed()) return;  // the touch was outside
    PLOMFirebaseManager::sendAnalyticsEvent("gaeFirstPurchasePopUp_Clicked", "0", "0", 1);
    playSound("resource-bucks-tap");
    loadStorePanel(Panel::gemStore);
    close();
}
