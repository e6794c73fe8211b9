#include "game/store/FirstPurchasePopUp.h"

#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"

bool FirstPurchasePopUp::init() {
    if (!initWindow(inAppPurchaseSpecialOfferPath + "bg-first-Purchase-default.png", "First Purchase!"))
        return false;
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
